import { inject, Service } from '@angular/core';
import { Environment } from '@app/core/environment/environment';
import { HttpService } from '@app/core/http/http-service';

const ANSWER_LIMIT_MS = 10_000;

@Service()
export class HealthCheckService {
  private readonly http = inject(HttpService);

  /** Rejects while the bank is not up. */
  async check(): Promise<void> {
    const { ENV, PRODUCTION_HEALTH_URL } = Environment;
    const timeout = ANSWER_LIMIT_MS;
    if (ENV === 'production') await this.http.get(PRODUCTION_HEALTH_URL, { responseType: 'text', timeout });
    else await this.http.get('/user/health', { timeout });
  }
}
