import { inject, Service } from '@angular/core';
import type { AuthorizationMethod } from '@app/authorization/authorization';
import { HttpService } from '@app/core/http/http-service';
import { CARD_RESTRICTIONS, type CardState, switchItem, CARD_STATUS_ITEM } from './card-restriction';

export interface CardOperationRequest {
  /** The card's key. */
  sessionId: string;
  /** The card's last four digits. */
  cardNumber: string;
  userId: string;
}

export interface RestrictionFlag {
  label: string;
  value: boolean;
  description?: string;
}

/** The card's state before and after the change. Each endpoint expects them its own way round. */
export interface PastValues {
  temporaryBlock: boolean;
  temporaryBlockPresent: boolean;
}

interface RestrictionsUpdateRequest extends CardOperationRequest {
  restrictions: RestrictionFlag[];
  isCardBlockChanged: boolean;
  pastValues: PastValues;
}

interface TemporaryBlockUpdateRequest extends CardOperationRequest {
  cardActive: boolean;
}

interface OnOffWidgetTokenResponse {
  code: number | string;
  accessToken: string;
  /** Names the change that waits for the customer's approval. */
  cacheKey: string;
}

export interface OnOffValidateRequest {
  keyGuid: string;
  authWidgetToken: string;
  uuidTransaction: string;
  transferAuthorizationMethod: AuthorizationMethod;
  stateWidget: 'OK';
}

export interface TemporaryBlockResult {
  /** 200 when it was applied. */
  code: number;
}

export interface RestrictionsResult {
  /** 200 when all were applied, 425 when only some were. */
  code: number;
  /** By `label_save`. What is missing was applied. */
  restrictionsResult?: Partial<Record<string, boolean>>;
}

const PATH = '/product/creditcardoperation';

/** What the bank holds of a card's use, and how it is changed. */
@Service()
export class OnOffRestrictionService {
  private readonly http = inject(HttpService);

  /** Whether the card and its services may be used. Fails when the bank leaves anything out. */
  async getCardState(request: CardOperationRequest): Promise<CardState> {
    const [card, services] = await Promise.all([
      this.getTemporaryBlockInfo(request),
      this.getRestrictionList(request),
    ]);
    const flags = [{ label: CARD_STATUS_ITEM.label, value: card?.value }, ...services];
    const state = Object.fromEntries(flags.map(({ label, value }) => [label, value])) as CardState;
    if ([CARD_STATUS_ITEM, ...CARD_RESTRICTIONS].some(({ label }) => typeof state[label] !== 'boolean'))
      throw new Error('The state of the card is incomplete');
    return switchItem(state, CARD_STATUS_ITEM, state.ESTADO_TARJETA);
  }

  getRestrictionList(body: CardOperationRequest): Promise<RestrictionFlag[]> {
    return this.http.query(`${PATH}/restrictions/retrieve`, body);
  }

  getTemporaryBlockInfo(body: CardOperationRequest): Promise<{ value: boolean }> {
    return this.http.query(`${PATH}/temporary-blocking/retrieve`, body);
  }

  updateRestrictions(body: RestrictionsUpdateRequest): Promise<RestrictionsResult> {
    return this.http.post(`${PATH}/restrictions/update`, body);
  }

  updateTemporaryBlock(body: TemporaryBlockUpdateRequest): Promise<TemporaryBlockResult> {
    return this.http.post(`${PATH}/temporary-blocking/update`, body);
  }

  getWidgetToken(
    body: RestrictionsUpdateRequest & TemporaryBlockUpdateRequest,
  ): Promise<OnOffWidgetTokenResponse> {
    return this.http.post(`${PATH}/on-off/get-widget-token`, body);
  }

  validateRestrictionWidgetToken(body: OnOffValidateRequest): Promise<RestrictionsResult> {
    return this.http.post(`${PATH}/on-off/restrictions/update/validate-widget-token`, body);
  }

  validateTemporaryBlockWidgetToken(body: OnOffValidateRequest): Promise<TemporaryBlockResult> {
    return this.http.post(`${PATH}/on-off/temporary-blocking/update/validate-widget-token`, body);
  }
}
