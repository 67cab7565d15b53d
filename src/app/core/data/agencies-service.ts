import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';
import type { GeoPosition } from '@app/core/utils/distances';
import { PdfService } from './pdf-service';

/** A branch of the bank. */
export interface Agency extends GeoPosition {
  name: string;
  address: string;
}

@Service()
export class AgenciesService {
  private readonly http = inject(HttpService);
  private readonly pdf = inject(PdfService);

  async getAgencies(): Promise<Agency[]> {
    const agencies = await this.http.get<Agency[]>('/hbk/managementapp/parameter/listagencylocation');
    if (!Array.isArray(agencies)) throw new Error('The answer holds no branches');
    // One that stands nowhere would also spoil the order of the others.
    return agencies
      .map((agency) => ({
        ...agency,
        latitude: Number(agency?.latitude),
        longitude: Number(agency?.longitude),
      }))
      .filter(({ name, latitude, longitude }) => name && latitude && longitude);
  }

  /** The address of the list of KasNet's agents. */
  getKasnetAgencies(): Promise<string> {
    return this.pdf.getPdf('CPKS');
  }
}
