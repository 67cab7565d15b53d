import { Component, computed, inject, output, signal } from '@angular/core';
import { AppConstants } from '@app/core/constants/app-constants';
import type { LoanOffer } from '@app/core/data/loan-offer';
import { RuoffersService } from '@app/core/data/ruoffers-service';
import { watchPresence } from '@app/core/utils/presence';
import { entriesLike } from '@app/core/utils/shapes';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { GenericBottomSheetControlComponent } from '@app/shared/step-flow/generic-bottom-sheet-control-component';
import { ReschedulingCodes } from './rescheduling-codes';
import { ReschedulingDialogService } from './rescheduling-dialog-service';
import {
  type ReschedulableDebt,
  type ReschedulingOption,
  type ReschedulingQuestion,
  type ReschedulingQuestionnaire,
  type ReschedulingQuotaOption,
  ReschedulingService,
} from './rescheduling-service';

const QUESTIONS = 2;
const offerCodes: readonly string[] = AppConstants.PRODUCT_CODES_RESCHEDULING;

/** Asks why the customer wants to pay later, and finds out over how many months the bank lets them. */
@Component({
  selector: 'app-reprogramming-questions',
  imports: [BusyDirective, GenericBottomSheetControlComponent, ZelmarLoaderComponent],
  templateUrl: './reprogramming-questions-component.html',
  styleUrls: ['../../shared/step-flow/step-form.scss', './reprogramming-questions-component.scss'],
})
export class ReprogrammingQuestionsComponent {
  protected readonly dialogs = inject(ReschedulingDialogService);
  private readonly isShown = watchPresence();
  private readonly offers = inject(RuoffersService);
  private readonly rescheduling = inject(ReschedulingService);

  readonly questionsValidation = output<ReschedulableDebt>();

  private offer?: LoanOffer;
  protected readonly questionnaire = signal<ReschedulingQuestionnaire | undefined>(undefined);
  /** In the order of the questions. */
  protected readonly answers = signal<readonly ReschedulingOption[]>([]);
  protected readonly isComplete = computed(
    () => this.answers().filter((answer) => answer).length === QUESTIONS,
  );
  protected readonly consulting = signal(false);

  constructor() {
    void this.load();
  }

  protected answer(question: number, option: ReschedulingOption): void {
    this.answers.update((answers) => Object.assign([...answers], { [question]: option }));
  }

  protected async consult(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.isComplete()) return;
    const { id, questions } = this.questionnaire()!;
    const qualificationResponse = this.answers().map(({ optionId, value }, question) => ({
      questionId: questions[question].questionId,
      optionId,
      optionValue: value,
      optionDetailDescription: '' as const,
    }));
    this.consulting.set(true);
    const answer = await this.rescheduling.getReschedulingConsult({
      customerOfferReference: this.offer!.codeCampaign,
      qualificationData: { qualificationId: id, qualificationResponse },
    });
    if (!this.isShown()) return;
    this.consulting.set(false);
    const { code, reschedulingKey = '', debtAmount = 0 } = answer;
    const quotas = entriesLike<ReschedulingQuotaOption>(answer.quotas, {});
    if (code !== 0) await this.dialogs.tellRefusal('consult', code);
    else if (!quotas.length) await this.dialogs.tellRefusal('consult', ReschedulingCodes.NO_FACILITY);
    else this.questionsValidation.emit({ reschedulingKey, debtAmount, quotas, card: this.offer!.cardNumber });
  }

  private async load(): Promise<void> {
    if (!this.findOffer()) await this.offers.refreshRuoOffers();
    this.offer = this.findOffer();
    const customerOfferReference = this.offer?.codeCampaign;
    const answer = customerOfferReference
      ? await this.rescheduling.getReschedulingQuestions({ customerOfferReference })
      : {};
    if (!this.isShown()) return;
    const questions = entriesLike<ReschedulingQuestion>(answer.questions, { title: '', options: [] });
    if (questions.length) this.questionnaire.set({ id: answer.id ?? '', questions });
    else await this.dialogs.tellRefusal('questions', answer.code);
  }

  private findOffer(): LoanOffer | undefined {
    return this.offers.getRuoOffers().find(({ codeProduct }) => offerCodes.includes(codeProduct));
  }
}
