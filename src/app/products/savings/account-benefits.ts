import { AccountCodes } from '@app/core/constants/account-codes';
import type { PassiveAccount } from '@app/core/data/passive-account';
import { isCurrent } from '@app/core/utils/dates';
import {
  BenefitListCts,
  BenefitListNimbrel,
  BenefitListPlus,
  BenefitListSalaryMax,
  BenefitListSimple,
  type SavingsBenefit,
} from './savings-benefit-lists';

const byProduct: Partial<Record<string, readonly SavingsBenefit[]>> = {
  [AccountCodes.NIMBREL]: BenefitListNimbrel,
  [AccountCodes.SALARY_BANK]: BenefitListSalaryMax,
  [AccountCodes.ZELMAR_MAX]: BenefitListSalaryMax,
};

const byKind: Partial<Record<string, readonly SavingsBenefit[]>> = {
  PLUS: BenefitListPlus,
  SIMPLE: BenefitListSimple,
  CTS: BenefitListCts,
};

export function benefitsOf({ productType, benefits }: PassiveAccount): readonly SavingsBenefit[] {
  const list = byProduct[productType] ?? byKind[benefits] ?? [];
  return list.filter((benefit) => isCurrent(benefit));
}
