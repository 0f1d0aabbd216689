import type { CustomerRank } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';

/** The rank code to use if the settings don't define the default or the free rank. */
const FALLBACK_RANK_CODE = 'base';

/** Returns the code of the customer rank whose prices guests see. */
export const getDefaultRankCode = (): string =>
  SystemSettingService.getVendorSpecificSettings('frontend.customer_rank_settings')?.default ||
  FALLBACK_RANK_CODE;

/** Returns the code of the customer rank that new members get for free. */
export const getFreeTierRankCode = (): string =>
  SystemSettingService.getVendorSpecificSettings('frontend.customer_rank_settings')?.free ||
  FALLBACK_RANK_CODE;

export const isPaidRank = (rank?: Pick<CustomerRank, 'code'> | null): rank is CustomerRank =>
  Boolean(rank && rank.code !== getFreeTierRankCode());

/** Returns the customer's rank code, or the default rank code if the customer has no rank. */
export function useCustomerRankCode(): string {
  const code = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation.currentCustomerRank?.code);
  return code || getDefaultRankCode();
}
