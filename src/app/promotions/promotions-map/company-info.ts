import type { GooglePlace } from '../map/google-maps';
import type { Promotion } from '../promotion';

/** Where a promotion can be had. */
export interface CompanyInfo {
  name: string;
  address: string;
}

export function describePromotion({ list, location }: Promotion): CompanyInfo {
  return { name: list.title || 'Sin nombre', address: location?.address || 'Sin dirección' };
}

export function describePlace({ name, vicinity }: GooglePlace): CompanyInfo {
  // The provider knows no better address than the city.
  const isOnlyCity = vicinity === 'Lima' || vicinity === 'Perú';
  return { name: name || 'Sin nombre', address: isOnlyCity ? 'Lima, Perú' : vicinity || 'Sin dirección' };
}
