import { computed, inject, Service } from '@angular/core';
import { HomeButtons } from '@app/core/constants/menu-constants';
import { HttpService } from '@app/core/http/http-service';
import { entriesLike } from '@app/core/utils/shapes';
import { SharedRequest } from './shared-request';

/** A function of the bank, such as "6" for payments, and what belongs to it: "6.3", "6.3.1". */
export interface MenuOption {
  code: string;
  /** False when this customer may not see it. */
  isVisible?: boolean;
  enable?: boolean;
  subMenus?: MenuOption[];
}

/** What the bank lets the signed-in customer see and do. */
@Service()
export class MenuOptionsService {
  private readonly http = inject(HttpService);
  private readonly options = new SharedRequest<MenuOption[]>();

  /** Quick access without the buttons that the bank hides from the customer: one for each time it names their code. */
  readonly homeButtons = computed(() => {
    const buttons = [...HomeButtons];
    for (const { code, isVisible } of this.options.answer() ?? []) {
      const hidden = isVisible === false ? buttons.findIndex((one) => one.activationCode === code) : -1;
      if (hidden >= 0) buttons.splice(hidden, 1);
    }
    return buttons;
  });

  checkMenuOptions(): Promise<MenuOption[]> {
    return this.options.get(async () => {
      const options = await this.http.query('/admin/user/menu-options/authorization', {});
      if (!Array.isArray(options)) throw new Error('The answer holds no menu options');
      return readOptions(options);
    });
  }

  /** Whether the customer may use the function with this code, such as "6.3.1". */
  async isEnabled(code: string): Promise<boolean> {
    const find = (options: MenuOption[]): boolean =>
      options.some((one) => (one.code === code ? one.enable === true : find(one.subMenus ?? [])));
    return find(await this.checkMenuOptions());
  }
}

function readOptions(list: unknown): MenuOption[] {
  return entriesLike<MenuOption>(list, { code: '' }).map((option) => ({
    ...option,
    subMenus: readOptions(option.subMenus),
  }));
}
