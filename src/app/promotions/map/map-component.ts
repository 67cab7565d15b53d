import {
  Component,
  effect,
  type ElementRef,
  input,
  output,
  resource,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import type { GeoPosition } from '@app/core/utils/distances';
import { ZelmarLoaderComponent } from '@app/shared/loader/zelmar-loader-component';
import { RetryComponent } from '@app/shared/retry/retry-component';
import { type GoogleMaps, type GoogleMarker, loadMaps, toLatLng } from './google-maps';

export interface MapPin {
  position: GeoPosition;
  /** Names the pin to whoever can't see the map. */
  title: string;
  /** Address of a picture of 29 × 36 pixels; the provider has one of its own. */
  icon?: string;
}

/** A map with pins. What stands inside the element lies over its lower edge. */
@Component({
  selector: 'app-map',
  imports: [RetryComponent, ZelmarLoaderComponent],
  template: `
    <div #ground class="ground"></div>
    @if (provider.error()) {
      <app-retry class="cover" what="el mapa" (retry)="provider.reload()" />
    } @else if (!map()) {
      <app-zelmar-loader class="cover" size="big" />
    }
    <ng-content />
  `,
  styleUrl: './map-component.scss',
  // What lies over the map belongs to the page.
  encapsulation: ViewEncapsulation.None,
})
export class MapComponent {
  /** The map waits for it, and stays there. */
  readonly center = input<GeoPosition>();
  readonly zoom = input(15);
  /** Pins may change their picture and others may follow, but none goes. */
  readonly pins = input.required<readonly MapPin[]>();
  readonly drawn = output<{ provider: GoogleMaps; map: object }>();
  /** Tells the pin's place in `pins`. */
  readonly pinClick = output<number>();

  private readonly ground = viewChild.required<ElementRef<HTMLElement>>('ground');
  protected readonly provider = resource({ loader: loadMaps });
  protected readonly map = signal<object | undefined>(undefined);
  private readonly markers: { marker: GoogleMarker; icon?: string }[] = [];

  constructor() {
    effect(() => {
      const center = this.center();
      if (this.map() || !center || !this.provider.hasValue()) return;
      const provider = this.provider.value();
      const options = { center: toLatLng(center), zoom: this.zoom(), disableDefaultUI: true };
      const map = new provider.Map(this.ground().nativeElement, options);
      this.map.set(map);
      this.drawn.emit({ provider, map });
    });
    effect(() => {
      const map = this.map();
      if (map) this.pins().forEach((pin, index) => this.place(pin, index, map));
    });
  }

  private place({ position, title, icon }: MapPin, index: number, map: object): void {
    const { Marker, Size } = this.provider.value()!;
    const picture = icon && { icon: { url: icon, scaledSize: new Size(29, 36) } };
    const held = this.markers[index];
    if (!held) {
      const marker = new Marker({ map, position: toLatLng(position), title, ...picture });
      marker.addListener('click', () => this.pinClick.emit(index));
      this.markers.push({ marker, icon });
    } else if (picture && icon !== held.icon) {
      held.marker.setIcon(picture.icon);
      held.icon = icon;
    }
  }
}
