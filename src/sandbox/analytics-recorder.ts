// In place of the analytics vendor: the console and the journeys read the app's events in `dataLayer`.
const dataLayer = (window.dataLayer ??= []);
window.gtag = (...command) => void dataLayer.push(command);
