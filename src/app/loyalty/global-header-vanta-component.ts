import { Component, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { RouteConstants } from '@app/core/constants/route-constants';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';

/** Top of the pages behind the points dashboard. Several ways lead to each, so its arrow leads back the same way. */
@Component({
  selector: 'app-global-header-vanta',
  host: { '[attr.title]': 'null' },
  imports: [GlobalHeaderComponent],
  template: `<app-global-header [title]="title()" customBackEvent (backButtonClick)="goBack()" />`,
})
export class GlobalHeaderVantaComponent {
  private readonly navigation = inject(NavController);
  private readonly route = inject(ActivatedRoute);

  /** Only phones show it. */
  readonly title = input.required<string>();

  protected goBack(): void {
    if (this.route.snapshot.paramMap.get('from') === RouteConstants.LOGIN) {
      void this.navigation.navigateBack(`/${RouteConstants.HOME}`);
    } else {
      this.navigation.back();
    }
  }
}
