const post = (call, body = {}) =>
  fetch(`/sandbox/${call}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  }).then(update);

for (const button of document.querySelectorAll('[data-rule]')) {
  button.onclick = () => post('rules', JSON.parse(button.dataset.rule));
}

document.querySelector('#rules').onclick = ({ target: { dataset } }) => {
  if (dataset.remove) fetch(`/sandbox/rules/${dataset.remove}`, { method: 'DELETE' }).then(update);
};

document.querySelector('#reset').onclick = () => post('reset');

const form = document.querySelector('#rule');
form.onsubmit = (event) => {
  event.preventDefault();
  const { body, times, delayMs, status, ...texts } = Object.fromEntries(
    [...new FormData(form)].filter(([, value]) => value !== ''),
  );
  const rule = { ...texts };
  for (const [name, number] of Object.entries({ times, delayMs, status })) {
    if (number) rule[name] = Number(number);
  }
  try {
    if (body) rule.body = JSON.parse(body);
    form.elements.body.setCustomValidity('');
  } catch {
    form.elements.body.setCustomValidity('This is no JSON');
    form.reportValidity();
    return;
  }
  post('rules', rule);
};
form.oninput = () => form.elements.body.setCustomValidity('');

// The server writes the page; only what changes by itself is taken from it again.
async function update() {
  const text = await fetch('/sandbox').then((answer) => answer.text());
  const fresh = new DOMParser().parseFromString(text, 'text/html');
  for (const id of ['inbox', 'rules']) {
    const shown = document.getElementById(id);
    const now = fresh.getElementById(id);
    if (shown.innerHTML !== now.innerHTML) shown.innerHTML = now.innerHTML;
  }
}
setInterval(() => document.hidden || update().catch(() => {}), 1000);
