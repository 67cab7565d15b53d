// What the card processor loads into the bank's pages: a form of its own, so that no card number passes through the app.
(() => {
  // The script's own address up to ".js", without any query, to which createToken adds "/token".
  // It must be read while the script first runs, because document.currentScript is null in later
  // callbacks.
  const folder = document.currentScript.src.replace(/\.js.*/, '');

  const kinds = {
    'card-number': { code: 'invalid_number', message: 'El número de tarjeta es inválido', digits: 16 },
    'card-expiry': { code: 'invalid_expiry', message: 'La fecha de expiración es inválida', digits: 4 },
    'card-cvc': { code: 'invalid_cvc', message: 'El código de seguridad es inválido', digits: 3 },
  };
  const BIN_DIGITS = 6;

  let configuration = {};

  class Field {
    #handlers = { change: [], bin: [] };
    /**
     * The last card prefix reported, so that typing the remaining digits does not report it again.
     */
    #bin = '';

    constructor(kind, { style, placeholder }, container) {
      // Copies code, message and digits onto the field, where the errors getter and #read look for
      // them.
      Object.assign(this, kinds[kind], { kind });
      this.input = Object.assign(document.createElement('input'), {
        className: 'payment-form',
        placeholder,
        inputMode: 'numeric',
        autocomplete: 'off',
      });
      Object.assign(this.input.style, style.base);
      this.input.addEventListener('input', () => this.#read());
      // The browser fires "change" when an edited input is left, so errors appear then and not
      // while the customer is still typing.
      this.input.addEventListener('change', () => this.#report('change', this.errors));
      container.replaceChildren(this.input);
    }

    on(event, handler) {
      // Only "change" and "bin" have a list; any other event name throws here.
      this.#handlers[event].push(handler);
    }

    get value() {
      return this.input.value.replace(/\D/g, '');
    }

    get errors() {
      const { code, message, kind, digits, value } = this;
      const isRight = value.length === digits && (kind !== 'card-expiry' || isAhead(value));
      return isRight ? [] : [{ code, message }];
    }

    /**
     * Regroups the digits at each keystroke: "45517012" becomes "4551 7012", and "1227" becomes
     * "12/27". The lookaheads add a separator only when a digit follows, so none is left hanging
     * at the end. The empty report clears earlier errors.
     */
    #read() {
      const digits = this.value.slice(0, this.digits);
      this.input.value =
        this.kind === 'card-number'
          ? digits.replace(/.{4}(?=.)/g, '$& ')
          : this.kind === 'card-expiry'
            ? digits.replace(/^..(?=.)/, '$&/')
            : digits;
      this.#report('change', []);
      const bin = digits.slice(0, BIN_DIGITS);
      if (this.kind !== 'card-number' || bin.length < BIN_DIGITS || bin === this.#bin) return;
      this.#bin = bin;
      this.#report('bin', bin);
    }

    #report(event, what) {
      this.#handlers[event].forEach((handler) => handler(what));
    }
  }

  /** Takes a card's month and year: MMYY. */
  function isAhead(expiry) {
    const [month, year] = [Number(expiry.slice(0, 2)), 2000 + Number(expiry.slice(2))];
    // Date counts months from 0, so the card's month from 1 to 12 lands on the first day of the
    // next one: "1227" gives 1 January 2028, and the card holds through December.
    return month >= 1 && month <= 12 && new Date(year, month) > new Date();
  }

  window.payform = {
    setConfiguration(values) {
      configuration = values;
    },

    async createElement(kind, options, elementId) {
      return new Field(kind, options, document.getElementById(elementId));
    },

    async createToken(elements, { name, lastName }) {
      // createElement returns promises, and Promise.all accepts those as well as finished fields.
      const fields = await Promise.all(elements);
      if (!name || !lastName || fields.some(({ errors }) => errors.length)) {
        throw 'Completa los datos de tu tarjeta.';
      }
      // The request carries the session key alone; the card's digits stay in the fields.
      const answer = await fetch(`${folder}/token`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ sessionKey: configuration.sessionkey }),
      });
      if (!answer.ok) throw 'La sesión de pago no es válida.';
      return answer.json();
    },
  };
})();
