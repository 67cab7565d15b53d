import { afterNextRender, Directive, ElementRef, inject } from '@angular/core';

const read = new WeakSet<CSSStyleSheet>();

/** Draws a control as if it had the focus, which only one on a page can have. */
@Directive({ selector: '[kitFocused]' })
export class FocusedDirective {
  constructor() {
    const host: HTMLElement = inject(ElementRef).nativeElement;
    afterNextRender(() => {
      const control = host.querySelector('input, select') ?? host;
      control.classList.add('kit-focused');
      control.dispatchEvent(new Event('focus'));
      for (const sheet of document.styleSheets) {
        if (!read.has(sheet)) repeatFocusRules(sheet);
        read.add(sheet);
      }
    });
  }
}

/** Every rule about the focus holds for the class too. */
function repeatFocusRules(parent: CSSStyleSheet | CSSGroupingRule): void {
  for (let i = parent.cssRules.length - 1; i >= 0; i--) {
    const rule = parent.cssRules[i];
    if (rule instanceof CSSStyleRule) {
      if (!rule.selectorText.includes(':focus')) continue;
      const repeated = rule.cssText
        .replaceAll(':focus-within', ':has(.kit-focused)')
        .replace(/:focus(-visible)?/g, '.kit-focused');
      parent.insertRule(repeated, i + 1);
    } else if (rule instanceof CSSGroupingRule) repeatFocusRules(rule);
  }
}
