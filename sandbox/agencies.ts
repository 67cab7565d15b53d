import type { Api } from './api.ts';

const AGENCIES = [
  ['Centro', 'Jr. de la Unión 462, Cercado', -12.0478, -77.0331],
  ['San Isidro', 'Av. Rivera Navarrete 815, San Isidro', -12.0949, -77.0268],
  ['Miraflores', 'Av. José Larco 670, Miraflores', -12.1243, -77.0297],
  ['San Miguel', 'Av. La Marina 2355, San Miguel', -12.0773, -77.0835],
  ['Surco', 'Av. Caminos del Inca 1290, Santiago de Surco', -12.1262, -76.9829],
  ['Los Olivos', 'Av. Alfredo Mendiola 3698, Los Olivos', -11.9916, -77.0624],
  ['Arequipa', 'Calle Mercaderes 212, Arequipa', -16.3981, -71.5357],
] as const;

export function addAgencyEndpoints(api: Api): void {
  api.open.get('/hbk/managementapp/parameter/listagencylocation', () =>
    AGENCIES.map(([name, address, latitude, longitude]) => ({ name, address, latitude, longitude })),
  );
}
