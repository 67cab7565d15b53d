export interface ChannelFunctionality {
  shortName: string;
  /** True while only chosen customers may use the feature. */
  testState: boolean;
}

/**
 * Whether a feature is open to a customer. `permissions` lists, joined by commas, the features for which the
 * customer is an exception: let into one under test, or kept out of a released one.
 */
export function getUserPermission(
  functionalities: ChannelFunctionality[] | null | undefined,
  permissions: string | null | undefined,
  shortName: string,
): boolean {
  if (!functionalities) return false;
  const feature = functionalities.find((one) => one.shortName === shortName);
  if (typeof permissions !== 'string') return !!feature && !feature.testState;
  return !feature || feature.testState === permissions.split(',').includes(shortName);
}
