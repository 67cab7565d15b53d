import { Component, computed, inject, input, linkedSignal, type OnInit, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular';
import { AppConstants } from '@app/core/constants/app-constants';
import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { entriesLike } from '@app/core/utils/shapes';
import { BusyDirective } from '@app/shared/button/busy-directive';
import { FieldComponent } from '@app/shared/fields/field-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { type FeedbackOption, type FeedbackQuestion, KwantaService } from '../kwanta-service';

export type SaveFeedback = (answer: FeedbackOption, comment: string) => Promise<unknown>;
/** Nothing when the customer has closed the survey. */
export type FeedbackOutcome = 'sent' | 'failed' | undefined;

/** Among the answers, the one that asks for the customer's own words. */
const OTHER = 4;

/** The bank's question with its answers. `LoanFeedbackService` opens it. */
@Component({
  selector: 'app-feedback',
  imports: [BusyDirective, FieldComponent, ZelmarLoaderComponent],
  templateUrl: './feedback-component.html',
  styleUrls: ['../../../shared/modal/titled-modal.scss', './feedback-component.scss'],
})
export class FeedbackComponent implements OnInit {
  private readonly kwanta = inject(KwantaService);
  private readonly sheet = inject(IonModalToken);

  readonly save = input.required<SaveFeedback>();
  /** How long a comment may be. */
  readonly maxLength = input.required<number>();

  protected readonly callCentre = {
    link: `tel:${AppConstants.CALL_CENTRE_NUMBER}`,
    text: AppConstants.CALL_CENTRE_NUMBER_TEXT,
  };
  protected readonly question = signal<FeedbackQuestion | undefined>(undefined);
  protected readonly answer = signal<FeedbackOption | undefined>(undefined);
  protected readonly showComments = computed(() => Number(this.answer()?.value) === OTHER);
  /** Belongs to the answer that asks for it. */
  protected readonly comment = linkedSignal({
    source: this.answer,
    computation: (): string | undefined => undefined,
  });
  protected readonly commentError = computed(() => {
    const comment = this.comment();
    if (comment === undefined) return '';
    if (!comment.trim()) return 'Por favor escribe el motivo';
    return comment.length > this.maxLength() ? `El máximo es ${this.maxLength()} caracteres` : '';
  });
  protected readonly canSend = computed(
    () => !!this.answer() && (!this.showComments() || (!!this.comment() && !this.commentError())),
  );
  protected readonly validating = signal(false);

  async ngOnInit(): Promise<void> {
    const qualificationCode = CashLoanConstants.FEEDBACK_QUALIFICATION_CODE;
    const found = await this.kwanta.FeedbackList({ qualificationCode }).catch(() => undefined);
    const [question] = entriesLike<FeedbackQuestion>(found?.questions, { title: '', options: [] });
    if (question) this.question.set(question);
    else this.close('failed');
  }

  protected async send(event: Event): Promise<void> {
    event.preventDefault();
    if (!this.canSend()) return;
    this.validating.set(true);
    await this.save()(this.answer()!, this.comment() ?? '').then(
      () => this.close('sent'),
      () => this.close('failed'),
    );
  }

  protected close(outcome?: FeedbackOutcome): void {
    void this.sheet.dismiss(outcome);
  }
}
