import Fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { addAgencyEndpoints } from './agencies.ts';
import { Api } from './api.ts';
import { Applicants } from './applicants.ts';
import { addAuthenticatorEndpoints } from './authenticator.ts';
import { addAuthorizationWidget } from './authorization-widget/widget.ts';
import { Authorizations } from './authorizations.ts';
import { Bank } from './bank.ts';
import { addCardControlEndpoints } from './card-control.ts';
import { addCardDataEndpoints } from './card-data.ts';
import { addCardEndpoints } from './cards.ts';
import { addCloudEndpoints } from './cloud.ts';
import { addConsole } from './console.ts';
import { addCreditLineEndpoints } from './credit-line.ts';
import { addDepositEndpoints } from './deposits.ts';
import { addEnrollmentEndpoints } from './enrollment.ts';
import { Faults } from './faults.ts';
import { KelvoPhones } from './kelvo-phones.ts';
import { KelvoRequests } from './kelvo-requests.ts';
import { addInterbankEndpoints } from './interbank.ts';
import { addKwantaEndpoints } from './kwanta.ts';
import { addLoanEndpoints } from './loans.ts';
import { addMapScript } from './map/map.ts';
import { addOfferEndpoints } from './offers.ts';
import { addOpeningEndpoints } from './openings.ts';
import { addParameterEndpoints } from './parameters.ts';
import { addPage } from './page/page.ts';
import { decryptPayload } from './payload.ts';
import { Processor } from './payment-form/processor.ts';
import { addPaymentEndpoints } from './payments.ts';
import { addPointsEndpoints } from './points.ts';
import { addProfileEndpoints } from './profile.ts';
import { assignPromotionCodes } from './promotion-codes.ts';
import { addPushEndpoints, OpenPhones } from './push.ts';
import { addRedemptionEndpoints } from './redemptions.ts';
import { addReschedulingEndpoints } from './rescheduling.ts';
import { addSavingsEndpoints } from './savings.ts';
import { addSessionEndpoints, Sessions } from './sessions.ts';
import { addSite } from './site.ts';
import { addTiramoEndpoints } from './tiramo.ts';
import { addTransferEndpoints } from './transfers.ts';

/** A whole bank in one process, for running and testing the app. Its data lives in memory. */
export async function createSandbox(appFolder: string): Promise<FastifyInstance> {
  const server = Fastify({ forceCloseConnections: true, routerOptions: { ignoreTrailingSlash: true } });
  // All that anybody sends here is JSON, also when curl calls it a form.
  server.removeAllContentTypeParsers();
  server.addContentTypeParser<string>('*', { parseAs: 'string' }, (request, text, done) => {
    try {
      const json = request.url.startsWith('/api/') ? decryptPayload(text) : text;
      done(null, json && JSON.parse(json));
    } catch {
      const message = 'The body can not be read. An app from before the last start needs a reload.';
      done(Object.assign(new Error(message), { statusCode: 400 }));
    }
  });
  server.setErrorHandler<FastifyError>((failure, _request, reply) => {
    // A mistake of the sandbox's own, for whoever runs it.
    if ((failure.statusCode ?? 500) >= 500) console.error(failure);
    return reply.send(failure);
  });

  const bank = new Bank();
  const faults = new Faults(server, bank);
  const sessions = new Sessions(bank);
  const api = new Api(server, bank, (token) => sessions.findCustomer(token));
  const authorizations = new Authorizations(bank);
  const applicants = new Applicants(bank);
  const openPhones = new OpenPhones();
  const kelvoPhones = new KelvoPhones(bank);
  const kelvoRequests = new KelvoRequests(bank, kelvoPhones, openPhones);

  addConsole(server, bank, faults);
  addPage(server, bank, faults);
  addSessionEndpoints(api, sessions);
  addParameterEndpoints(api, server);
  addProfileEndpoints(api);
  addEnrollmentEndpoints(api, bank, applicants);
  addCardEndpoints(api);
  addTiramoEndpoints(api);
  addCardDataEndpoints(api, bank, authorizations);
  addCardControlEndpoints(api, bank, authorizations);
  addSavingsEndpoints(api);
  addDepositEndpoints(api);
  addPointsEndpoints(api);
  addRedemptionEndpoints(api, bank, authorizations);
  addOfferEndpoints(api);
  addCreditLineEndpoints(api, bank, authorizations);
  addReschedulingEndpoints(api, bank);
  addPaymentEndpoints(api, bank, new Processor(server, bank));
  addTransferEndpoints(api, bank, authorizations);
  addInterbankEndpoints(api, bank, authorizations);
  addOpeningEndpoints(api, bank, authorizations);
  addLoanEndpoints(api, bank, authorizations);
  addKwantaEndpoints(api, bank);
  addAgencyEndpoints(api);
  addAuthenticatorEndpoints(api, server, applicants, kelvoPhones, kelvoRequests);
  addAuthorizationWidget(server, bank, authorizations, kelvoRequests);
  addMapScript(server);
  addCloudEndpoints(server, bank, (token) => sessions.findCloudCustomer(token));
  assignPromotionCodes(bank);
  addPushEndpoints(server, bank, openPhones);
  await addSite(server, appFolder);
  return server;
}
