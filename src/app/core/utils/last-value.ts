import { linkedSignal, type Resource, type Signal } from '@angular/core';

/** What was read last stays in sight while it is read again, and when that fails. */
export function lastValue<T>(resource: Resource<T | undefined>): Signal<T | undefined> {
  return linkedSignal<T | undefined, T | undefined>({
    source: () => (resource.hasValue() ? resource.value() : undefined),
    computation: (value, previous) => value ?? previous?.value,
  });
}
