import { refuse, type Api, type CustomerCall } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { Errands } from './errands.ts';
import type { Card, Customer } from './records.ts';

type Service = 'cashWithdrawals' | 'purchasesAbroad' | 'internetPurchases';

interface RestrictionFlag {
  label: string;
  value: boolean;
}

interface CardBody {
  sessionId: string;
}

interface ChangeBody extends CardBody {
  restrictions: RestrictionFlag[];
  cardActive: boolean;
}

interface ValidationBody {
  keyGuid: string;
  authWidgetToken: string;
}

/** Waits for its holder's approval, which is good for the services and for the card itself, each once. */
interface Change {
  card: Card;
  restrictions: RestrictionFlag[];
  cardActive: boolean;
  token: string;
  applied: Set<'restrictions' | 'temporary-blocking'>;
}

const PATH = '/product/creditcardoperation';
/** What the authorization widget calls a change of a card. */
const OPERATION = 'ONOFFC';
const APPLIED = 200;

/** The services of a card by their names when they are read, and in the answer to a change. */
const services: { field: Service; label: string; resultLabel: string }[] = [
  { field: 'cashWithdrawals', label: 'LINEA_ACTIVA', resultLabel: 'LINEA_ACTIVA' },
  { field: 'purchasesAbroad', label: 'COMPRAS_EXTRANJERO_ACTIVO', resultLabel: 'COMPRAS_EXTRANJERO' },
  { field: 'internetPurchases', label: 'COMPRAS_INTERNET_ACTIVO', resultLabel: 'COMPRAS_INTERNET' },
];

/** Switches cards, and what they may be used for, off and on. */
export function addCardControlEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  const changes = new Errands<Change>(bank);

  api.post<CardBody>(`${PATH}/restrictions/retrieve`, (call) => {
    const card = findCard(call);
    return services.map(({ field, label }) => ({ label, value: card[field] }));
  });

  api.post<CardBody>(`${PATH}/temporary-blocking/retrieve`, (call) => ({ value: !findCard(call).blocked }));

  api.post<ChangeBody>(`${PATH}/restrictions/update`, (call) =>
    applyRestrictions(findCard(call), call.body.restrictions),
  );

  api.post<ChangeBody>(`${PATH}/temporary-blocking/update`, (call) =>
    applyBlock(findCard(call), call.body.cardActive),
  );

  api.post<ChangeBody>(`${PATH}/on-off/get-widget-token`, (call) => {
    const { restrictions, cardActive } = call.body;
    const token = authorizations.issue(call.customer, OPERATION).access_token;
    const change = { card: findCard(call), restrictions, cardActive, token, applied: new Set<never>() };
    return { code: 0, accessToken: token, cacheKey: changes.start(call.customer, change) };
  });

  const approve = (
    customer: Customer,
    { keyGuid, authWidgetToken }: ValidationBody,
    part: 'restrictions' | 'temporary-blocking',
  ): Change => {
    const change = changes.find(customer, keyGuid);
    if (change.token !== authWidgetToken || change.applied.has(part))
      throw refuse(3, 'La operación no está autorizada.');
    authorizations.check(customer, OPERATION, authWidgetToken);
    change.applied.add(part);
    return change;
  };

  api.post<ValidationBody>(
    `${PATH}/on-off/restrictions/update/validate-widget-token`,
    ({ customer, body }) => {
      const { card, restrictions } = approve(customer, body, 'restrictions');
      return applyRestrictions(card, restrictions);
    },
  );

  api.post<ValidationBody>(
    `${PATH}/on-off/temporary-blocking/update/validate-widget-token`,
    ({ customer, body }) => {
      const { card, cardActive } = approve(customer, body, 'temporary-blocking');
      return applyBlock(card, cardActive);
    },
  );
}

function findCard({ customer, body }: CustomerCall<CardBody>): Card {
  const card = customer.cards.find(({ number }) => number === body.sessionId);
  if (!card) throw refuse(3, 'La tarjeta no existe');
  return card;
}

function applyRestrictions(card: Card, restrictions: RestrictionFlag[]): object {
  for (const { field, label } of services) {
    card[field] = restrictions.find((one) => one.label === label)?.value ?? card[field];
  }
  const restrictionsResult = Object.fromEntries(services.map(({ resultLabel }) => [resultLabel, true]));
  return { code: APPLIED, restrictionsResult };
}

function applyBlock(card: Card, cardActive: boolean): object {
  card.blocked = !cardActive;
  return { code: APPLIED };
}
