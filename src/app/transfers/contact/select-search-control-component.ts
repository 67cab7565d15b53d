import {
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  linkedSignal,
  model,
  output,
  signal,
} from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { TakeOffAccentMark } from '@app/core/utils/texts';

export interface SelectItem {
  code: string;
  name: string;
  /** What the list shows and the search looks through. */
  shortName: string;
}

let count = 0;

/** Picks from a long list by typing part of a name. The first entry stands until the customer picks another. */
@Component({
  selector: 'app-select-search-control',
  templateUrl: './select-search-control-component.html',
  styleUrl: './select-search-control-component.scss',
  host: { '(focusout)': 'leave($event)', '(keydown)': 'move($event)' },
})
export class SelectSearchControlComponent implements FormValueControl<SelectItem | null> {
  private readonly host: HTMLElement = inject(ElementRef).nativeElement;

  readonly dataList = input.required<readonly SelectItem[]>();
  /** Null while the customer searches. */
  readonly value = model<SelectItem | null>(null);
  readonly disabled = input(false);
  readonly touch = output<void>();

  protected readonly listId = `options-${count++}`;
  protected readonly open = signal(false);
  /** Where the arrow keys stand in the open list. */
  protected readonly active = signal(0);
  protected readonly text = linkedSignal<SelectItem | null, string>({
    source: this.value,
    computation: (item, previous) => item?.shortName ?? previous?.value ?? '',
  });
  /** The whole list with the choice in front, or what matches the search. */
  protected readonly shown = computed(() => {
    const chosen = this.value();
    if (chosen) return [chosen, ...this.dataList().filter(({ code }) => code !== chosen.code)];
    const plain = (text: string) => TakeOffAccentMark(text).toUpperCase();
    const search = plain(this.text().trim());
    return this.dataList().filter(({ shortName }) => plain(shortName).includes(search));
  });

  constructor() {
    const firstPick = effect(() => {
      const [first] = this.dataList();
      if (!first) return;
      if (!this.value()) this.value.set(first);
      firstPick.destroy();
    });
  }

  protected search(text: string): void {
    this.value.set(null);
    this.text.set(text);
    this.show();
  }

  protected show(): void {
    this.active.set(0);
    this.open.set(true);
  }

  protected pick(item: SelectItem): void {
    this.value.set(item);
    this.open.set(false);
  }

  protected move(event: KeyboardEvent): void {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (step && !this.open()) this.show();
    else if (step) this.step(step);
    else if (event.key === 'Enter' && this.open() && this.shown().length)
      this.pick(this.shown()[this.active()]);
    else if (event.key === 'Escape' && this.open()) this.open.set(false);
    else return;
    event.preventDefault();
    event.stopPropagation();
  }

  private step(by: number): void {
    this.active.update((at) => Math.max(Math.min(at + by, this.shown().length - 1), 0));
    document.getElementById(`${this.listId}-${this.active()}`)?.scrollIntoView({ block: 'nearest' });
  }

  protected leave({ relatedTarget }: FocusEvent): void {
    if (this.host.contains(relatedTarget as Node | null)) return;
    this.open.set(false);
    this.touch.emit();
  }
}
