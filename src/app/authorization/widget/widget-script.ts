/** A script that takes longer counts as lost. */
const LIMIT_MS = 30_000;
/** Some scripts publish their widget only a moment after they have loaded. */
const POLL_MS = 500;

const loaded = new Map<string, Promise<unknown>>();

/**
 * Loads a provider's script once for the run of the app, and answers the global object that it publishes. After a
 * failure the next call loads it anew.
 */
export function loadWidgetScript<Widget>(url: string, globalName: string): Promise<Widget> {
  let script = loaded.get(url) as Promise<Widget> | undefined;
  if (!script) {
    script = load<Widget>(url, globalName);
    loaded.set(url, script);
    script.catch(() => loaded.delete(url));
  }
  return script;
}

function load<Widget>(url: string, globalName: string): Promise<Widget> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    const stop = () => {
      clearInterval(poll);
      clearTimeout(limit);
    };
    const look = () => {
      const widget = (window as unknown as Record<string, Widget | undefined>)[globalName];
      if (!widget) return;
      stop();
      resolve(widget);
    };
    const fail = () => {
      stop();
      script.remove();
      reject(new Error(`The widget of ${url} could not be loaded`));
    };
    const poll = setInterval(look, POLL_MS);
    const limit = setTimeout(fail, LIMIT_MS);
    script.src = url;
    script.onload = look;
    script.onerror = fail;
    document.head.append(script);
  });
}
