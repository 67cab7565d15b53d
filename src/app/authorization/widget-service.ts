import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';

const INCREASE_LIMIT_MS = 15_000;

/** The credit-line increase that a campaign offers, authorized in the widget. */
@Service()
export class WidgetService {
  private readonly http = inject(HttpService);

  /** The token record comes as JSON inside a JSON text. */
  async getWidgetToken(): Promise<{ access_token: string }> {
    const url = `${Environment.BASE_BACKEND_WORKER}/parameterhbk/get-widget-token`;
    return JSON.parse(await this.http.get<string>(url));
  }

  sendIncrease<Answer>(increase: object): Promise<Answer> {
    const url = `${Environment.BASE_BACKEND_WORKER}/creditlinehbk/increase`;
    return this.http.post(url, increase, { timeout: INCREASE_LIMIT_MS });
  }
}
