import { randomInt, randomUUID } from 'node:crypto';
import type { Api } from './api.ts';
import type { Authorizations } from './authorizations.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { writeDay } from './debts.ts';
import { Errands } from './errands.ts';
import { createPdf } from './pdf.ts';
import { maskMobile } from './profile.ts';
import type { Customer } from './records.ts';

/** A customer about to spend points, and the codes sent to confirm it. */
interface Visit {
  code?: string;
  codes: number;
}

interface RedemptionBody {
  sessionId: string;
  sku: string;
  /** The widget's token, or the code that came by SMS. */
  authWidgetToken: string;
  pin: string;
}

const PATH = '/benefits/customer';
/** Names of the two operations to the authorization widget. */
const REDEMPTION = 'ZELMAROLTREA';
const CODE_VIEW = 'CONSULTAGIFTCARD';
const MAX_CODES = 3;
const WRONG_CODE = { code: 711, message: 'Código incorrecto, debes solicitar uno nuevo' };

/** Points become vouchers, which the customer's cloud documents keep. */
export function addRedemptionEndpoints(api: Api, bank: Bank, authorizations: Authorizations): void {
  const visits = new Errands<Visit>(bank);

  api.post(`${PATH}/accountuserdata`, ({ customer }) => ({
    mail: customer.email,
    mobileNumber: maskMobile(customer.mobile),
    idSession: visits.start(customer, { codes: 0 }),
  }));

  for (const [path, operation] of [
    ['redeempoints', REDEMPTION],
    ['viewgc', CODE_VIEW],
  ]) {
    api.post<{ sessionId: string }>(`${PATH}/${path}getwidgettoken`, ({ customer, body }) => {
      visits.find(customer, body.sessionId);
      return {
        code: 0,
        acccessToken: authorizations.issue(customer, operation).access_token,
        sessionKey: body.sessionId,
      };
    });
  }

  api.post<RedemptionBody>(`${PATH}/redeempointsvalidatewidgettoken`, ({ customer, body }) => {
    authorizations.spend(customer, REDEMPTION, body.authWidgetToken);
    return redeem(bank, customer, body.sku);
  });

  api.post<{ authWidgetToken: string }>(`${PATH}/viewgcvalidatewidgettoken`, ({ customer, body }) => {
    authorizations.spend(customer, CODE_VIEW, body.authWidgetToken);
    return { code: '0' };
  });

  api.post<{ sessionId: string }>(`${PATH}/sendOTP`, ({ customer, body }) => {
    const visit = visits.find(customer, body.sessionId);
    visit.codes += 1;
    const counts = { countNumber: visit.codes, maxNumberAttemps: MAX_CODES };
    if (visit.codes > MAX_CODES) return { code: 16, message: 'Superaste los códigos permitidos', ...counts };
    visit.code = sendCode(bank, customer);
    return { code: 1, ...counts };
  });

  api.post<RedemptionBody>(`${PATH}/validateOTPRedeem`, ({ customer, body }) => {
    const { pin, sessionId, sku } = body;
    if (!pin || visits.find(customer, sessionId).code !== pin) return WRONG_CODE;
    visits.finish(customer, sessionId);
    return redeem(bank, customer, sku);
  });

  api.post<{ expirationDate: string; amountVoucher: string; valuedCode: string }>(
    `${PATH}/getVoucherCencosudPdf`,
    ({ body }) => ({
      code: 0,
      base64String: createPdf([
        'RIRAZ ZELMAR',
        `Vale de ${body.amountVoucher}`,
        '',
        `Código: ${body.valuedCode}`,
        `Válido hasta: ${body.expirationDate}`,
      ]).toString('base64'),
    }),
  );
}

function redeem(
  { documents }: Bank,
  { documentType, documentNumber, points }: Customer,
  sku: string,
): object {
  const product = documents.find(`products/${sku}`);
  const [unused] = documents.select({
    collection: 'productCodes',
    where: [
      { field: 'productRef', comparison: '==', value: sku },
      { field: 'technicalExpirationDate', comparison: '>', value: new Date() },
    ],
  });
  if (!product || (!unused && !product['isLatamActive']))
    return { code: '6', status: 'no-stock', message: 'El producto se agotó' };
  if (!points || points.available < product['points'])
    return { code: '708', message: 'Tus puntos no alcanzan para este producto' };
  points.available -= product['points'];
  if (unused) documents.remove(`productCodes/${unused.id}`);

  const today = new Date();
  const expires = new Date(today.getFullYear() + 1, today.getMonth(), today.getDate());
  const code = `775${randomInt(1e9, 1e10)}`;
  const password = String(randomInt(1000, 10_000));
  const { category, fullName, image, value, successMessage } = product;
  documents.set(`productTransactions/${randomUUID()}`, {
    userId: `${documentType}-${documentNumber}`,
    sku,
    category,
    fullName,
    image,
    value,
    successMessage,
    points: product['points'],
    status: 'completed',
    yearRedeem: today.getFullYear(),
    createdAt: today,
    updatedAt: today,
    expirationDate: expires,
    code,
    password,
    cvv: String(randomInt(100, 1000)),
  });
  return {
    code: '0',
    giftCode: code,
    password,
    createdAt: writeDay(today),
    expirationDate: writeDay(expires),
  };
}
