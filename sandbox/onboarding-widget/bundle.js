// What the onboarding provider loads into the bank's pages.
(() => {
  const folder = document.currentScript.src.replace(/\/bundle\.js.*/, '');
  const NO_ANSWER = '99';

  /** Here nobody has to hold a face before a camera: what the provider says of it comes at once. */
  async function load({ widgetConfig: { data, callback } }) {
    const answer = await fetch(`${folder}/face`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ data }),
    })
      .then((response) => (response.ok ? response.json() : undefined))
      .catch(() => undefined);
    callback(answer ?? { code: NO_ANSWER });
  }

  window.WidgetJultra = { widget: { load } };
})();
