/** A record that outlives the app, like everything that a phone stores. */
export function keep<T extends object>(name: string, initial: T): T {
  const key = `phone.${name}`;
  const save = (record: object) => localStorage.setItem(key, JSON.stringify(record));
  const kept: T = { ...initial, ...JSON.parse(localStorage.getItem(key) ?? '{}') };
  save(kept);
  return new Proxy(kept, {
    set: (record, property, value) => {
      Reflect.set(record, property, value);
      save(record);
      return true;
    },
    deleteProperty: (record, property) => {
      Reflect.deleteProperty(record, property);
      save(record);
      return true;
    },
  });
}
