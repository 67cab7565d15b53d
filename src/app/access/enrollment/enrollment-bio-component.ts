import { Component, type ElementRef, inject, input, type OnInit, output, viewChild } from '@angular/core';
import { loadOnboardingWidget } from '@app/authorization/widget/onboarding-widget';
import { Environment } from '@app/core/environment/environment';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import type { Applicant } from './applicant';
import { EnrollmentScreen } from './enrollment-screen';
import { EnrollmentService } from './enrollment-service';

interface FaceResult {
  code?: string | number;
}

const HEADER = btoa(JSON.stringify({ alg: 'HS256', typ: 'JWT' }));

/** Lets the onboarding provider look at the applicant's face. Its widget draws itself, and answers once. */
@Component({
  selector: 'app-enrollment-bio',
  imports: [ZelmarLoaderComponent],
  template: `
    <div id="contenedor" #container></div>
    <app-zelmar-loader size="big" />
  `,
  styles: `
    :host {
      display: contents;
    }
    #contenedor:not(:empty) + app-zelmar-loader {
      display: none;
    }
  `,
})
export class EnrollmentBioComponent implements OnInit {
  private readonly enrollment = inject(EnrollmentService);
  private readonly screen = new EnrollmentScreen();

  readonly applicant = input.required<Applicant>();
  readonly passed = output<void>();
  readonly otherMethod = output<void>();

  private readonly container = viewChild.required<ElementRef<HTMLElement>>('container');

  async ngOnInit(): Promise<void> {
    try {
      const code = String((await this.checkFace()).code);
      if (['00', '0'].includes(code)) return this.passed.emit();
      this.enrollment.biometriaEnrollFailureMonitor(this.applicant(), code).catch(() => undefined);
    } catch (failure) {
      await this.screen.tellOfFailure(failure);
    }
    this.otherMethod.emit();
  }

  private async checkFace(): Promise<FaceResult> {
    const [widget, data] = await this.screen.wait(
      Promise.all([loadOnboardingWidget(), this.enrollment.checkUserBiometriaEnroll(this.applicant())]),
    );
    const signature = Environment.ONBOARDING_JWT_KEY;
    return this.screen.wait(
      new Promise((callback) =>
        widget.load(
          { widgetConfig: { header: HEADER, data, signature, callback } },
          this.container().nativeElement,
        ),
      ),
    );
  }
}
