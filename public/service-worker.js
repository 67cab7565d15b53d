// Angular's worker answers for a dead connection with status 504. A call to the bank must fail as what it is: whoever
// moved money has to know that the answer got lost. So the worker only sees what makes up the page.
self.addEventListener('fetch', (event) => {
  if (!event.request.destination) event.stopImmediatePropagation();
});

importScripts('ngsw-worker.js');
