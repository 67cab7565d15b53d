/*
 * Serves a single HTML page at /sandbox and the font it uses. Style and script are inlined, and
 * the lists are written out at each request from bank.customers, bank.messages and faults.rules,
 * so a reload shows the present state. Small helpers turn the records into HTML strings, which
 * addPage joins into the page. The ready-made faults travel as JSON inside their buttons.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import type { Bank } from '../bank.ts';
import type { Faults, Rule } from '../faults.ts';
import type { Card, Customer, Message } from '../records.ts';

/**
 * Read once, when the module loads, so an edit to the stylesheet or the script shows only after a
 * restart. Both are pasted into the page as they are: a closing style or script tag inside them
 * would end the element early.
 */
const style = readFileSync(join(import.meta.dirname, 'page.css'), 'utf8');
const script = readFileSync(join(import.meta.dirname, 'page.js'), 'utf8');
/**
 * Only the path is looked up here, by Node's package resolution; the bytes are read at each
 * request for the font.
 */
const font = createRequire(import.meta.url).resolve(
  '@fontsource-variable/montserrat/files/montserrat-latin-wght-normal.woff2',
);

/** Refuses a sign-in, for a reason that no demo customer gives. */
const connectFault = (error: string): Rule => ({
  path: '/admin/user/connect/token',
  status: 400,
  body: { error },
});

/**
 * The key is the button's text, the value the rule that the button carries. A path stands for
 * whatever begins with it, as the form's label says, so "/" is the widest choice, while the
 * sign-in rules name one address.
 */
const faultsAtHand: Record<string, Rule> = {
  'The next request never arrives': { path: '/', drop: 'request' },
  'The next answer gets lost': { path: '/', drop: 'answer' },
  'The next answer gets lost, and the browser asks again': { path: '/', drop: 'line' },
  'The next five answers take 5 s': { path: '/', delayMs: 5000, times: 5 },
  'The next five answers are errors': { path: '/', status: 500, times: 5 },
  'The next start finds maintenance': { path: '/config', body: { MAINTENANCE: true } },
  'The bank keeps the next customer out': connectFault('16'),
  'The next sign-in is not possible now': connectFault('17'),
  'The session can’t be renewed': { path: '/admin/user/refresh/token', status: 400 },
};

/** The sandbox for people: who can sign in, what their phones receive, and switches for faults. */
export function addPage(server: FastifyInstance, bank: Bank, faults: Faults): void {
  server.get('/sandbox/font.woff2', (_request, reply) => reply.type('font/woff2').send(readFileSync(font)));
  server.get('/sandbox', (_request, reply) =>
    reply.type('text/html').send(`<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Sandbox bank</title>
  <link rel="icon" href="/icon.svg" />
  <style>${style}</style>
  <header>
    <h1>
      <svg viewBox="3 5 26 22" aria-hidden="true">
        <path fill="#523178" d="M3 5h26l-4.8 7H3zM7.8 20H29v7H3z" />
        <path fill="#FFB81C" d="M13.2 12h11L18.8 20h-11z" />
      </svg>
      <span>Riraz <b>Zelmar</b></span>
    </h1>
    <nav>
      Open the app:
      <a href="/">browser</a>
      <a href="/?phone=android">Android</a>
      <a href="/?phone=ios">iPhone</a>
    </nav>
  </header>
  <main>
    <section>
      <h2>Customers</h2>
      <ul class="sheet">${bank.customers.map(customerRow).join('')}</ul>
    </section>
    <section>
      <h2>Phone</h2>
      <ul class="sheet" id="inbox" aria-live="polite">${inbox(bank.messages)}</ul>
    </section>
    <section>
      <h2>Faults</h2>
      <div class="sheet">
        <div class="choices">${Object.entries(faultsAtHand).map(faultButton).join('')}</div>
        <form id="rule">
          <label class="wide">Path begins with <input name="path" value="/" required /></label>
          <label>Method <select name="method"><option value="">any<option>GET<option>POST</select></label>
          <label>Times <input name="times" type="number" min="1" value="1" /></label>
          <label>Delay, ms <input name="delayMs" type="number" min="0" /></label>
          <label>Status <input name="status" type="number" min="200" max="599" /></label>
          <label class="wide">Body, as JSON <input name="body" /></label>
          <label>Cut <select name="drop"><option value="">nothing<option>request<option>answer<option>line</select></label>
          <button>Add</button>
        </form>
        <ul id="rules" aria-label="Faults to come" aria-live="polite">${faults.rules
          .filter(({ times }) => times > 0)
          .map(ruleRow)
          .join('')}</ul>
      </div>
      <button id="reset">Reset the bank</button>
    </section>
  </main>
  <script>${script}</script>
</html>`),
  );
}

function customerRow(customer: Customer): string {
  const { names, lastName, documentType, documentNumber, password, status, cards } = customer;
  // Counts what the customer holds and skips empty lists: two cards and one loan give "2 cards, 1
  // loan". Cutting the last letter makes the singular, which works because these four words end in
  // a plain s.
  const belongings = (['cards', 'accounts', 'loans', 'offers'] as const)
    .filter((kind) => customer[kind].length)
    .map((kind) => `${customer[kind].length} ${customer[kind].length > 1 ? kind : kind.slice(0, -1)}`);
  return `<li>
    <h3>${escape(`${names} ${lastName}`)} ${status === 'blocked' ? '<em>blocked</em>' : ''}</h3>
    <p>${belongings.join(', ') || 'no products'}</p>
    <dl>
      <div><dt>${documentType === 'C' ? 'DNI' : 'Carné Extranjería'}</dt><dd>${documentNumber}</dd></div>
      <div><dt>Password</dt><dd>${password || 'none yet'}</dd></div>
    </dl>
    ${cards.map(cardRow).join('')}
  </li>`;
}

/** Whoever has no password yet creates one with these. */
function cardRow({ number, pin }: Card): string {
  return `<dl>
    <div><dt>Card</dt><dd>${number}</dd></div>
    <div><dt>PIN</dt><dd>${pin}</dd></div>
  </dl>`;
}

function inbox(messages: Message[]): string {
  if (!messages.length) return '<li class="empty">SMS, e-mails and pushes appear here.</li>';
  // toReversed makes a copy, so the last message is shown first while the bank's own array keeps
  // its order.
  return messages
    .toReversed()
    .map(
      ({ kind, to, text, code, at }) => `<li>
        <h3>${{ sms: 'SMS', email: 'E-mail', push: 'Push' }[kind]} to ${escape(to)}</h3>
        <time>${new Date(at).toLocaleTimeString('en-GB')}</time>
        <p>${escape(text)}</p>
        ${code ? `<strong>${code}</strong>` : ''}
      </li>`,
    )
    .join('');
}

/**
 * The rule sits in a double-quoted attribute, so the quotes of its JSON must be escaped; the
 * browser decodes them again when a script reads the attribute.
 */
function faultButton([name, rule]: [string, Rule]): string {
  return `<button data-rule="${escape(JSON.stringify(rule))}">${name}</button>`;
}

/**
 * Sets id and times apart, so that the JSON shows only the rest of the rule. The id goes on the
 * button to tell which rule to take back.
 */
function ruleRow({ id, times, ...rule }: Faults['rules'][number]): string {
  return `<li>
    <span>${times} × ${escape(JSON.stringify(rule))}</span>
    <button data-remove="${id}">Take back</button>
  </li>`;
}

/**
 * Writes the four characters as numeric references, such as 60 for "<". One pass covers them all,
 * so the ampersand of a reference is not escaped again. Apostrophes stay as they are: attributes
 * filled from here need double quotes.
 */
function escape(text: string): string {
  return text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
}
