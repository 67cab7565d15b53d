import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { OtpConstants } from '@app/core/constants/otp-constants';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { UserProfile } from '@app/core/data/user-profile';
import { UserService } from '@app/core/data/user-service';
import type { Refusal } from '@app/core/http/refusal';
import { watchPresence } from '@app/core/utils/presence';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ExecutionService } from '@app/shared/execution/execution-service';
import { type CodeDelivery, CodeEntryComponent } from '@app/shared/fields/code-entry-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { HideTextPipe } from '@app/shared/text/hide-text-pipe';
import { ReschedulingCodes } from './rescheduling-codes';
import { ReschedulingDialogService } from './rescheduling-dialog-service';
import {
  type CodeChannel,
  type ReschedulingReceipt,
  ReschedulingService,
  type SimulatedPlan,
} from './rescheduling-service';

const { MASKED_PHONE_DIGITS, OTP_LENGTH } = OtpConstants;

interface Channel {
  type: CodeChannel;
  icon: string;
  label: string;
  contact: string;
  title: string;
  subtitle: string;
}

/** Sends a code where the customer wants it. With the right one, the plan begins. */
@Component({
  selector: 'app-select-otp',
  imports: [BusyDirective, CodeEntryComponent, GenericBottomSheetControlComponent, PrivateDirective],
  templateUrl: './select-otp-component.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './select-otp-component.scss'],
})
export class SelectOtpComponent {
  protected readonly dialogs = inject(ReschedulingDialogService);
  private readonly execution = inject(ExecutionService);
  private readonly navigation = inject(NavController);
  private readonly rescheduling = inject(ReschedulingService);
  private readonly isPresent = watchPresence();

  readonly plan = input.required<SimulatedPlan>();
  /** Whether the customer accepts the plan's conditions. Until then only "Cancelar" works. */
  readonly accepted = input.required<boolean>();

  protected readonly atWork = this.execution.atWork;
  protected readonly channels = findChannels(inject(UserService).userInformation());
  protected readonly isIdle = computed(() => !!this.channels.length && !this.accepted());
  protected readonly channel = signal<Channel | undefined>(undefined);
  protected readonly code = signal('');
  protected readonly isComplete = computed(() => this.code().length === OTP_LENGTH);
  /** Why the last code was refused, or could not be sent. */
  protected readonly smsCheckMessage = signal('');
  protected readonly delivery = signal<CodeDelivery>('none');
  private readonly method = viewChild<ElementRef<HTMLElement>>('method');

  constructor() {
    // Phones have them behind the buttons: the channels once the plan is accepted, then the boxes for the code.
    afterRenderEffect(() => {
      this.channel();
      if (!this.accepted()) return;
      this.method()?.nativeElement.scrollIntoView(AppConstants.SCROLL_INTO_VIEW_OPTIONS);
    });
  }

  protected choose(channel: Channel | undefined): void {
    this.channel.set(channel);
    this.code.set('');
    this.delivery.set('none');
    if (channel) void this.sendOTP(channel);
  }

  protected async sendOTP(channel: Channel): Promise<void> {
    this.smsCheckMessage.set('');
    this.delivery.set('sending');
    const { reschedulingKey } = this.plan();
    const answer = await this.rescheduling.sendOTP({ actionTypeOTP: channel.type, reschedulingKey });
    if (channel !== this.channel()) return;
    const isSent = answer.code === 0;
    this.delivery.set(isSent ? 'fresh' : 'none');
    if (!isSent && this.isPresent()) await this.showRefusal(answer);
  }

  protected async reschedule(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.isComplete()) return;
    const plan = this.plan();
    const { reschedulingKey, email } = plan;
    await this.execution.carryOut({
      doubt: 'rescheduling',
      call: () => this.rescheduling.validateOTP({ reschedulingKey, pin: this.code(), email }),
      isAnswer: (answer) => typeof answer?.code === 'number',
      finish: (answer) =>
        answer.code === 0 ? this.openReceipt(fillReceipt(plan, answer)) : this.showRefusal(answer),
    });
  }

  private async showRefusal(refusal: Refusal): Promise<void> {
    if (refusal.code === ReschedulingCodes.OUT_OF_HOURS) {
      await this.dialogs.tellRefusal('code', refusal.code);
      return;
    }
    const message = this.dialogs.explainCodeRefusal(refusal);
    if (this.delivery() === 'fresh') this.delivery.set('old');
    this.code.set('');
    this.smsCheckMessage.set(message);
    // The customer has left the page while the bank made up its mind.
    if (!this.isPresent()) await this.dialogs.tell(message);
  }

  private async openReceipt(state: ReschedulingReceipt): Promise<void> {
    const page = `/${HomeRoutes.RESCHEDULING}/${RouteConstants.VOUCHER}`;
    await this.navigation.navigateRoot(page, { state, replaceUrl: true });
  }
}

/** What the bank leaves out is as the customer has accepted it. */
function fillReceipt(plan: SimulatedPlan, answer: Partial<ReschedulingReceipt>): ReschedulingReceipt {
  const told = Object.fromEntries(Object.entries(answer).filter(([, value]) => value !== null));
  const { email, debtAmount, card } = plan;
  return { transactionDate: '', ...plan, ...told, email, debtAmount, card };
}

function findChannels({ mobileNumber = '', email = '' }: Partial<UserProfile> = {}): Channel[] {
  const channels: Channel[] = [
    {
      type: 'sms',
      icon: 'i-smartphone',
      label: 'Vía SMS al:',
      contact: new HideTextPipe().transform(mobileNumber, MASKED_PHONE_DIGITS).trim(),
      title: 'Ingresa el código enviado a tu celular',
      subtitle: 'Te enviamos un SMS con un código de 6 dígitos al número',
    },
    {
      type: 'email',
      icon: 'i-mail',
      label: 'Vía Email al:',
      contact: email.trim(),
      title: 'Ingresa el código enviado a tu correo',
      subtitle: 'Hemos enviado un correo con un código de 6 dígitos a',
    },
  ];
  return channels.filter(({ contact }) => contact);
}
