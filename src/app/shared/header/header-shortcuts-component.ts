import { Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import type { HeaderShortcut } from '@app/core/cloud/config-defaults';
import type { StartConfiguration } from '@app/core/cloud/start-configuration';
import { UiConstants } from '@app/core/constants/ui-constants';
import { getAppVersion } from '@app/core/phone/app-store';
import { isNative } from '@app/core/phone/platform';
import { StorageService } from '@app/core/phone/storage-service';
import { StorageKeys } from '@app/core/session/session-keys';
import { shortcutsToShow } from './header-shortcuts';

/** The icons that the bank places in the header of phones. */
@Component({
  selector: 'app-header-shortcuts',
  imports: [RouterLink],
  template: `
    @for (shortcut of shortcuts(); track shortcut) {
      @switch (shortcut.navigateType) {
        @case (NavigateType.INTERNAL) {
          <a
            class="icon-button {{ shortcut.icon }}"
            [attr.aria-label]="shortcut.title"
            [routerLink]="'/' + shortcut.navigateTo"
          ></a>
        }
        @case (NavigateType.EXTERNAL) {
          <a
            class="icon-button {{ shortcut.icon }}"
            [attr.aria-label]="shortcut.title"
            [href]="shortcut.navigateTo"
          ></a>
        }
      }
    }
  `,
  styles: `
    :host {
      display: flex;
    }
  `,
})
export class HeaderShortcutsComponent {
  private readonly storage = inject(StorageService);

  protected readonly NavigateType = UiConstants.NavigateType;
  protected readonly shortcuts = signal<HeaderShortcut[]>([]);

  constructor() {
    void this.load();
  }

  private async load(): Promise<void> {
    const [stored, version, nfcAccepted] = await Promise.all([
      this.storage.get<StartConfiguration['headerHome']>('headerHome'),
      isNative() ? getAppVersion().catch(() => undefined) : undefined,
      this.storage.get<boolean>(StorageKeys.NFC_ACCEPTED),
    ]);
    this.shortcuts.set(shortcutsToShow(stored, version, nfcAccepted));
  }
}
