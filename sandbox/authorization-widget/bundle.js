// What the authorization provider loads into the bank's pages.
(() => {
  const folder = document.currentScript.src.replace(/\/bundle\.js.*/, '');

  const style = `
    .authorization-widget { display: grid; grid-template-columns: 100%; gap: 16px; text-align: left; }
    .authorization-widget dl { margin: 0; padding: 8px 16px; border-radius: 10px; background: #f3eef8; }
    .authorization-widget dl div { display: flex; justify-content: space-between; gap: 16px; padding: 6px 0; }
    .authorization-widget dt { color: #666; }
    .authorization-widget dd { margin: 0; font-weight: 600; text-align: right; overflow-wrap: anywhere; }
    .authorization-widget h3 { margin: 0; font-size: 1em; font-weight: 600; }
    .authorization-widget .tiles, .authorization-widget .ways-out { display: flex; flex-wrap: wrap; gap: 8px; }
    .authorization-widget .tiles > div { flex: 1; }
    .authorization-widget button { min-height: 44px; padding: 0 12px; border: 0; background: none; color: #523178;
      font: inherit; font-weight: 600; text-align: center; cursor: pointer; }
    .authorization-widget .tiles button { width: 100%; min-height: 64px; border: 1px solid #dccfea;
      border-radius: 10px; background: #fff; color: #2a1b3d; }
    .authorization-widget .tiles button[aria-pressed='true'] { border-color: #523178; box-shadow: 0 0 0 1px #523178; }
    .authorization-widget form { display: grid; gap: 12px; }
    .authorization-widget [hidden] { display: none; }
    .authorization-widget label { display: grid; gap: 6px; font-size: 13px; font-weight: 600; }
    .authorization-widget input { box-sizing: border-box; width: 100%; height: 52px; padding: 0 14px;
      border: 1px solid #8c8796; border-radius: 4px; background: #fff; font: 500 16px/24px inherit; }
    .authorization-widget .approve button { width: 100%; min-height: 48px; border-radius: 4px; background: #523178;
      color: #fff; }
    .authorization-widget .ways-out { justify-content: center; }
    .authorization-widget .widget-auth-error-text-otp { margin: 0; color: #b3352d; font-size: 13px; }
  `;

  /** Rows that are for the bank alone. */
  const hidden = ['flow', 'userId', 'deviceType', 'amount'];

  const formats = {
    S: (value) => value,
    N: (value) => value,
    D: (value) =>
      new Date(value).toLocaleString('es-PE', {
        dateStyle: 'short',
        timeStyle: 'short',
        timeZone: 'America/Lima',
      }),
    P: (value) => `${Number(value).toFixed(2)}%`,
    PEN: (value) => `S/ ${Number(value).toLocaleString('en-US', { minimumFractionDigits: 2 })}`,
  };

  const CANCELLED = '408';
  const REJECTED = '409';
  const EXPIRED = '410';
  const WRONG_CODE = '422';

  async function call(path, body) {
    const answer = await fetch(`${folder}/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(answer.status);
    return answer.json();
  }

  function create(tag, properties = {}, ...children) {
    const element = Object.assign(document.createElement(tag), properties);
    element.append(...children);
    return element;
  }

  function createRow({ key, value }) {
    const [format, label] = key.includes('.') ? key.split('.') : ['S', key];
    if (hidden.includes(key) || !formats[format]) return [];
    const text = String(formats[format](value ?? ''));
    return [create('div', {}, create('dt', {}, label), create('dd', {}, text))];
  }

  /** Every label stands in a button in a cell. */
  function createButton(label, click) {
    const button = create('button', { type: click ? 'button' : 'submit', className: 'MuiButtonBase-root' });
    button.append(create('span', {}, label));
    if (click) button.addEventListener('click', () => click(button));
    return create('div', { className: 'MuiGrid-root' }, button);
  }

  async function load({ data, callback }, container) {
    let token, rows, mobile, offersKelvo;
    try {
      ({ token, rows, mobile, offersKelvo } = await call('start', { data }));
    } catch (failure) {
      return callback({ status: 'FAILED', message: 'WIDAUT-NO-INICIADO', code: failure.message });
    }

    const report = (status, message, details, code) => callback({ status, message, details, code });
    let ended = false;
    const end = (status, message, code) => async () => {
      ended = true;
      await call('end', { token }).catch(() => undefined);
      report(status, message, {}, code);
    };

    const code = create('input', { inputMode: 'numeric', autocomplete: 'one-time-code', maxLength: 6 });
    const error = create('p', { role: 'alert' });
    const waiting = create('p', { role: 'status', hidden: true }, 'Autoriza la operación en tu celular');
    const explain = (text) => {
      error.className = text ? 'widget-auth-error-text-otp' : '';
      error.textContent = text;
    };
    const approve = async (proof) => {
      explain('');
      waiting.hidden = !!proof.code;
      try {
        report('OK', 'AUTENTICACION_APROBADA', await call('approve', { token, ...proof }));
      } catch (failure) {
        if (ended) return undefined;
        waiting.hidden = true;
        if (failure.message === REJECTED) return report('ERROR', 'AUTENTICACION_RECHAZADA', {}, REJECTED);
        if (failure.message === EXPIRED) return report('TIMEOUT', 'TIEMPO_AGOTADO', {}, EXPIRED);
        return explain(failure.message === WRONG_CODE ? 'El código es incorrecto' : 'Inténtalo otra vez');
      }
    };
    const form = create(
      'form',
      { hidden: true },
      create('p', { style: 'margin: 0' }, `Enviamos un código al celular ${mobile}`),
      create('label', {}, 'Código', code),
      create('div', { className: 'approve' }, createButton('Transferir')),
    );
    form.addEventListener('submit', (event) => {
      event.preventDefault();
      void approve({ code: code.value });
    });

    const sendCode = async (tile) => {
      explain('');
      try {
        await call('code', { token });
        tile.ariaPressed = 'true';
        form.hidden = false;
        code.focus();
      } catch {
        explain('No pudimos enviar el código. Inténtalo otra vez');
      }
    };

    container.replaceChildren(
      create('style', {}, style),
      create(
        'section',
        { className: 'authorization-widget MuiPaper-root' },
        create('dl', {}, ...rows.flatMap(createRow)),
        create('h3', {}, 'Elige cómo autorizar tu operación'),
        create(
          'div',
          { className: 'tiles' },
          createButton('SMS', sendCode),
          createButton('KELVO', () => approve({})),
        ),
        waiting,
        error,
        form,
        create(
          'div',
          { className: 'ways-out' },
          ...(offersKelvo
            ? [createButton('Activar Token Digital', () => report('OK', 'ACTIVAR_KELVO', {}))]
            : []),
          createButton('Rechazar', end('ERROR', 'AUTENTICACION_RECHAZADA', REJECTED)),
          createButton('Cancelar', end('ERROR', 'OPERACION_CANCELADA', CANCELLED)),
          createButton('Expirar', end('TIMEOUT', 'TIEMPO_AGOTADO', EXPIRED)),
        ),
      ),
    );
    report('OK', 'WIDAUT-INICIADO', {});
  }

  window.authWidget = { widget: { load } };
})();
