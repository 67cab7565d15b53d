import { Component, computed, inject, resource } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { isPlatform } from '@ionic/angular';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, fromEvent } from 'rxjs';
import { AppConstants } from '@app/core/constants/app-constants';
import { Environment } from '@app/core/environment/environment';
import { awaitPosition } from '@app/core/phone/location';
import { getDistanceFromLatLonInKm } from '@app/core/utils/distances';
import { navigationState } from '@app/core/utils/navigation-state';
import { watchPresence } from '@app/core/utils/presence';
import { GlobalHeaderComponent } from '@app/shared/header/global-header-component';
import { MapComponent, type MapPin } from '../map/map-component';
import type { Branch } from './branch';

const CLOSEST_ZOOM = 16;

/** A branch on the map, beside whoever looks for it. */
@Component({
  selector: 'app-branch-office-map',
  imports: [GlobalHeaderComponent, IonContent, MapComponent],
  templateUrl: './branch-office-map-page.html',
  styleUrls: ['../map/map-page.scss', './branch-office-map-page.scss'],
})
export class BranchOfficeMapPage {
  protected readonly branch = navigationState<Branch>()!;

  private readonly visitor = resource({ loader: async () => (await awaitPosition()) ?? null });
  protected readonly center = computed(() =>
    this.visitor.hasValue() ? (this.visitor.value() ?? this.branch) : undefined,
  );
  /** The branch stays in sight, however far it is. */
  protected readonly zoom = computed(() => {
    const distance = getDistanceFromLatLonInKm(this.center() ?? this.branch, this.branch);
    return Math.min(CLOSEST_ZOOM, Math.floor(Math.log2(23_000 / distance)));
  });
  protected readonly pins = computed<MapPin[]>(() => {
    const { name } = this.branch;
    const branch = { position: this.branch, title: name, icon: 'assets/icons/pin-branch.png' };
    const visitor = this.visitor.value();
    return visitor ? [branch, { position: visitor, title: 'Tu ubicación' }] : [branch];
  });

  constructor() {
    if (isPlatform('desktop')) this.leaveWhenWidened();
  }

  /** Hands the branch over to the phone's own maps. */
  protected openDirectionsInApp(): void {
    const base = isPlatform('ios') ? Environment.APPLE_MAPS_URL : Environment.GOOGLE_MAPS_URL;
    const { latitude, longitude } = this.branch;
    window.open(`${base}/?q=${latitude},${longitude}`, AppConstants.TARGET_SYSTEM, 'noopener');
  }

  /** A window made as wide as a desktop's starts over. A phone that is turned keeps its map. */
  private leaveWhenWidened(): void {
    const navigation = inject(NavController);
    const isShown = watchPresence();
    fromEvent<MediaQueryListEvent>(matchMedia(`(min-width: ${AppConstants.Breakpoints.TABLET}px)`), 'change')
      .pipe(
        filter(({ matches }) => matches && isShown()),
        takeUntilDestroyed(),
      )
      .subscribe(() => void navigation.navigateRoot('/login'));
  }
}
