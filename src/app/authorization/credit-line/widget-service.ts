import { inject, Service } from '@angular/core';
import { HttpService } from '@app/core/http/http-service';

const INCREASE_LIMIT_MS = 15_000;

/** The credit-line increase that a campaign offers, authorized in the widget. */
@Service()
export class WidgetService {
  private readonly http = inject(HttpService);

  /** The token record comes as JSON inside a JSON text. */
  async getWidgetToken(): Promise<{ access_token: string }> {
    return JSON.parse(await this.http.get<string>('/parameterhbk/get-widget-token'));
  }

  sendIncrease<Answer>(increase: object): Promise<Answer> {
    return this.http.post('/creditlinehbk/increase', increase, { timeout: INCREASE_LIMIT_MS });
  }
}
