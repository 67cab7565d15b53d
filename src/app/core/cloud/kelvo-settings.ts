export interface KelvoFaqItem {
  order: number;
  question: string;
  answer: string;
}

export interface KelvoStepItem {
  order: number;
  step: string;
}

/** A switch of the authenticator that the bank turns from outside. */
export interface KelvoInitiative {
  featureKey: string;
  enabled: boolean;
  title?: string;
}

interface KelvoPolicy {
  version: number;
  terms: string;
}

interface UnrollAlert {
  title: string;
  message: string;
  buttonPrimaryText: string;
  icon: string;
}

/** The document in which the bank configures the authenticator. */
export interface KelvoConfig {
  faq?: KelvoFaqItem[] | null;
  politics?: KelvoPolicy[] | null;
  qrKelvo?: { version: number; qrUrl: string }[] | null;
  steps?: KelvoStepItem[] | null;
  /** Warns a customer who is about to remove the authenticator. */
  unrollAlert?: UnrollAlert;
  initiatives?: KelvoInitiative[];
  /** `maxIntents`: wrong PINs that are allowed. */
  invalidKelvoConfiguration?: { maxIntents: number };
}

export interface KelvoSettings {
  faq: KelvoFaqItem[] | null;
  steps: KelvoStepItem[];
  politic: KelvoPolicy | null;
  unrollAlert: UnrollAlert | null;
  enrollQR: { qrUrl: string } | null;
  initiatives: KelvoInitiative[] | null;
  invalidKelvoConfiguration: { maxIntents: number } | null;
}

export function readKelvoSettings(config: KelvoConfig): KelvoSettings {
  return {
    faq: config.faq ? inOrder(config.faq) : null,
    steps: inOrder(config.steps),
    politic: latest(config.politics),
    unrollAlert: config.unrollAlert ?? null,
    enrollQR: latest(config.qrKelvo),
    initiatives: config.initiatives ?? null,
    invalidKelvoConfiguration: config.invalidKelvoConfiguration ?? null,
  };
}

function inOrder<T extends { order: number }>(list?: T[] | null): T[] {
  return (list ?? []).toSorted((a, b) => a.order - b.order);
}

function latest<T extends { version: number }>(list?: T[] | null): T | null {
  return (list ?? []).toSorted((a, b) => b.version - a.version)[0] ?? null;
}
