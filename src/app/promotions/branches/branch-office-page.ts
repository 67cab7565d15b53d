import { Component, computed, inject, resource } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { AuthService } from '@app/core/auth/auth-service';
import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import { AgenciesService, type Agency } from '@app/core/data/agencies-service';
import { awaitPosition, getPosition, isPositionAllowed } from '@app/core/phone/location';
import { getCurrentDistance } from '@app/core/utils/distances';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import type { Branch } from './branch';

/** The bank's branches for customers and strangers, the closest first. */
@Component({
  selector: 'app-branch-office',
  imports: [GlobalHeaderComponent, IonContent, RetryComponent, RouterLink, ZelmarLoaderComponent],
  templateUrl: './branch-office-page.html',
  styleUrl: './branch-office-page.scss',
})
export class BranchOfficePage {
  private readonly service = inject(AgenciesService);
  private readonly navigation = inject(NavController);

  /** Nothing lies behind the first page that the app opens. */
  private readonly isFirstPage = !inject(Router).currentNavigation()?.previousNavigation;
  private readonly signedIn = inject(AuthService).isAuthenticated();
  /** Leads to the map, which comes back here. */
  protected readonly map = [
    `/${this.signedIn ? HomeRoutes.ZELMAR_AGENCIES_MAP : RouteConstants.ZELMAR_AGENCIES_MAP}`,
    { from: 'agencies' },
  ];
  private readonly search = getPosition({ offersSwitch: true });
  private readonly position = resource({ loader: () => this.search });
  protected readonly agencies = resource({ loader: () => this.loadAgencies() });
  protected readonly branches = computed(() => this.sortBranches());
  /** To the closest branch: the figure and its unit. */
  protected readonly distance = computed(() => this.branches().closest?.distance?.split(' ') ?? []);

  protected goBack(): void {
    if (this.isFirstPage) void this.navigation.navigateBack(this.signedIn ? '/home' : '/login');
    else this.navigation.back();
  }

  private async loadAgencies(): Promise<Agency[]> {
    const [agencies] = await Promise.all([this.service.getAgencies(), this.waitForPosition()]);
    return agencies;
  }

  /** Not for the customer's permission: once that is given, the closest branch comes to the top. */
  private async waitForPosition(): Promise<void> {
    if (await isPositionAllowed()) await awaitPosition(this.search);
  }

  private sortBranches(): { closest?: Branch; others: Branch[] } {
    const agencies = this.agencies.hasValue() ? this.agencies.value() : [];
    const position = this.position.value();
    if (!position) return { others: agencies };
    const [closest, ...others] = agencies
      .map((agency) => ({ ...agency, ...getCurrentDistance(position, agency) }))
      .sort((one, other) => one.value - other.value);
    return { closest, others };
  }
}
