import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import { getDistanceFromLatLonInKm, type GeoPosition } from '@app/core/utils/distances';
import type { ParameterValue } from './parameter-value';

export interface Agency extends GeoPosition {
  name: string;
  address: string;
}

export interface AgencyLocation extends Agency {
  /** In kilometres. */
  distance: number;
}

/** Stands in for a customer whose position is unknown. */
export const AgencyLocationDefaults: GeoPosition = { latitude: -12.0463731, longitude: -77.042754 };

@Service()
export class AgenciesService {
  private readonly http = inject(HttpService);

  getAgencies(): Promise<Agency[]> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/hbk/managementapp/parameter/listagencylocation`);
  }

  /** Its value is the address of the agent network's own locator. */
  getKasnetAgencies(): Promise<ParameterValue> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/parameterhbk/CPKS`);
  }
}

/** Tells how far each branch is, and leaves them in their order. */
export function getNearestAgency(agencies: Agency[], position: GeoPosition): AgencyLocation[] {
  return agencies.map((agency) => ({ ...agency, distance: getDistanceFromLatLonInKm(agency, position) }));
}
