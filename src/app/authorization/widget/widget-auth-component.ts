import {
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  type OnInit,
  output,
  viewChild,
} from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { DigitalAuthConstants } from '@app/core/constants/digital-auth-constants';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import type { WidgetTransactionInfo } from '@app/core/constants/widget-transaction-info';
import { DeviceService } from '@app/core/data/device-service';
import { UserService } from '@app/core/data/user-service';
import { Environment } from '@app/core/environment/environment';
import { getDeviceOS, getDeviceType } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { KelvoOnPhone } from '../kelvo-service';
import { loadAuthorizationWidget, type WidgetResult } from './authorization-widget';
import { type OperationState, OwnOperations } from './own-operations';
import { encryptTransactionDataV2, type WidgetTransactionDataRow } from './transaction-data';

/**
 * The provider's widget, in which the customer approves an operation. It starts once, with the inputs that it finds
 * then: show it anew for another token. Pages use it through `AuthorizationComponent`.
 */
@Component({
  selector: 'app-widget-auth',
  hostDirectives: [PrivateDirective],
  host: { '(click)': 'onClick($event)' },
  imports: [ZelmarLoaderComponent],
  template: `
    <div id="element" #container></div>
    <app-zelmar-loader size="big" />
  `,
  styles: `
    app-zelmar-loader {
      margin: var(--space-6) auto;
    }
    /* Until the provider draws its widget. */
    #element:not(:empty) + app-zelmar-loader {
      display: none;
    }
  `,
})
export class WidgetAuthComponent implements OnInit {
  private readonly user = inject(UserService);
  private readonly device = inject(DeviceService);
  private readonly storage = inject(StorageService);
  private readonly operations = inject(OwnOperations);
  private readonly destroyRef = inject(DestroyRef);

  readonly token = input.required<string>();
  readonly kelvoOnPhone = input.required<Promise<KelvoOnPhone>>();
  readonly transactionInfo = input.required<WidgetTransactionInfo>();
  /** Asked once, at the start: the rows often carry the moment. */
  readonly transactionData = input.required<() => WidgetTransactionDataRow[]>();
  /** Signs the rows, so that nobody can change what the customer sees. */
  readonly encryptData = input(false);

  readonly methodValidity = output<{ data: WidgetResult }>();
  /** The text, in capitals, of a button that the customer presses in the widget. */
  readonly buttonPressed = output<string>();

  private readonly container = viewChild.required<ElementRef<HTMLElement>>('container');
  private settle: (state: OperationState) => void = () => undefined;

  constructor() {
    this.destroyRef.onDestroy(() => this.settle('abandoned'));
  }

  async ngOnInit(): Promise<void> {
    try {
      const [widget, data] = await Promise.all([loadAuthorizationWidget(), this.describeStart()]);
      if (this.destroyRef.destroyed) return;
      widget.load(
        {
          header: btoa(JSON.stringify({ alg: 'HS256', typ: 'JWT' })),
          data: btoa(escapeWideCharacters(JSON.stringify({ widgetConfig: { data } }))),
          signature: Environment.WIDGET_SIGNATURE,
          callback: (result) => this.report(result),
        },
        this.container().nativeElement,
      );
    } catch (failure) {
      console.error('The authorization widget did not start', failure);
      this.report({ status: 'FAILED', message: '' });
    }
  }

  /** The widget never says which method the customer chose: only the texts of its buttons do. */
  protected onClick({ target }: Event): void {
    const button = (target as Element).closest('.MuiButtonBase-root, .MuiGrid-root');
    const text = button?.textContent.trim().toUpperCase();
    if (text) this.buttonPressed.emit(text);
  }

  private report(data: WidgetResult): void {
    if (this.destroyRef.destroyed) return;
    const { status, message } = data;
    if (status === WidgetResultCode.success && message === WidgetStatus.authorized) this.settle('approved');
    this.methodValidity.emit({ data });
  }

  private async describeStart(): Promise<object> {
    const { appId, userType, country, channel } = DigitalAuthConstants.DEFAULT_WIDGET_CONFIG_DATA;
    const { operation, transactionType, transactionName, subTypeTransaction } = this.transactionInfo();
    const rows = this.transactionData()();
    this.settle = this.operations.begin(rows);
    const [{ documentType, documentNumber }, kelvo, { ip }, transactionData] = await Promise.all([
      this.user.getUserInformation(),
      this.kelvoOnPhone(),
      this.device.getIP(),
      this.encryptData() ? encryptTransactionDataV2(rows, Environment.JWT_SECRET_WID_AUTH_V3) : rows,
      this.storage.set(DigitalAuthConstants.TRANSACTION_TYPE_KEY, transactionType),
    ]);
    return {
      appId,
      clientId: Environment.WIDGET_CLIENT_ID,
      authToken: this.token(),
      ...kelvo,
      userId: documentNumber,
      documentType,
      documentNumber,
      ip,
      userType,
      userAgent: navigator.userAgent,
      os: getDeviceOS(),
      country,
      channel,
      operation,
      transactionType,
      transactionName,
      subTypeTransaction,
      transactionData,
      localizacion: 'localizacion',
      deviceType: getDeviceType(),
      evento: 'InicioAutenticacion',
      labelButton: 'Transferir',
    };
  }
}

/** The provider reads one byte for each character. */
function escapeWideCharacters(json: string): string {
  return json.replace(/[^\0-\xff]/g, (one) => `\\u${one.charCodeAt(0).toString(16).padStart(4, '0')}`);
}
