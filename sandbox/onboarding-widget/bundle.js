// What the onboarding provider loads into the bank's pages.
(() => {
  const folder = document.currentScript.src.replace(/\/bundle\.js.*/, '');
  const NO_ANSWER = { code: '99', evento: 'UnhandledError' };

  /**
   * Here nobody has to hold a face before a camera: what the provider says comes at once. A signed token is a step in the
   * activation of Kelvo, any other one a face to look at.
   */
  async function load({ widgetConfig: { data, callback } }) {
    const [, claims] = data.split('.');
    const path = claims ? `step/${JSON.parse(decode(claims)).event}` : 'face';
    const answer = await fetch(`${folder}/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ data }),
    })
      .then((response) => (response.ok ? response.json() : undefined))
      .catch(() => undefined);
    callback(answer ?? NO_ANSWER);
  }

  function decode(base64Url) {
    return atob(base64Url.replaceAll('-', '+').replaceAll('_', '/'));
  }

  window.WidgetJultra = { widget: { load } };
})();
