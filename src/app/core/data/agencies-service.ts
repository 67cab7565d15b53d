import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';
import type { GeoPosition } from '@app/core/utils/distances';
import type { ParameterValue } from './parameter-value';

/** A branch of the bank. */
export interface Agency extends GeoPosition {
  name: string;
  address: string;
}

@Service()
export class AgenciesService {
  private readonly http = inject(HttpService);

  async getAgencies(): Promise<Agency[]> {
    const agencies = await this.http.get<Agency[]>(
      `${Environment.BASE_BACKEND_WORKER}/hbk/managementapp/parameter/listagencylocation`,
    );
    if (!Array.isArray(agencies)) throw new Error('The answer holds no branches');
    return agencies
      .filter((agency) => !!agency?.name)
      .map((agency) => ({
        ...agency,
        latitude: Number(agency.latitude),
        longitude: Number(agency.longitude),
      }));
  }

  /** Its value is the address of the agent network's own locator. */
  getKasnetAgencies(): Promise<ParameterValue> {
    return this.http.get(`${Environment.BASE_BACKEND_WORKER}/parameterhbk/CPKS`);
  }
}
