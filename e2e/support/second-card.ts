import type { Sandbox } from './sandbox.ts';

/** Gives Ana Lucía another card, which home lists after her own. */
export async function addSecondCard(sandbox: Sandbox): Promise<void> {
  const accounts = ['4551708211236457', '4551700000002222'].map((number) => ({
    productType: 'TC',
    subProductCode: '21',
    currencySymbol: 'S/',
    products: [
      { partyRelationshipType: 'TI', cardNumber: number, cardNumberPayment: number, keyCard: number },
    ],
  }));
  await sandbox.rule({ path: '/productshbk/product/active/v2/consolidate', body: { accounts }, times: 99 });
}
