import { TestBed } from '@angular/core/testing';
import { CloudStore } from '@app/core/cloud/cloud-store';
import { keepInSession, SessionKeys } from '@app/core/session/session-keys';
import { Documents } from '../../../sandbox/documents';
import { PromotionService } from './promotion-service';

it('a promotion becomes a personal one of the customer once', async () => {
  const documents = new Documents();
  const cloud = {
    query: async (query: never) => documents.select(query),
    set: async (path: string, data: object) => documents.set(path, data),
  };
  const store = { call: (run: (backend: typeof cloud) => unknown) => run(cloud) };
  TestBed.configureTestingModule({ providers: [{ provide: CloudStore, useValue: store }] });
  keepInSession(SessionKeys.USER_INFO, '{"documentType":"C","documentNumber":"1"}');
  documents.set('promotionDnis/1', { userId: 'C-2', promotionId: 'aniversario' });

  const promotions = TestBed.inject(PromotionService);
  await promotions.setPromotionDni('aniversario');
  await promotions.setPromotionDni('aniversario');
  sessionStorage.clear();
  const noted = documents
    .select({ collection: 'promotionDnis', where: [] })
    .map(({ data }) => data['userId']);
  expect(noted).toEqual(['C-2', 'C-1']);
});
