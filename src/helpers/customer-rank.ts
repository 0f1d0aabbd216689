import type { CustomerRank } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';

/** Used if the settings name no default or free rank. */
const FALLBACK_RANK_CODE = 'base';

/** Returns the code of the rank whose prices guests see. */
export const defaultRankCode = (): string =>
  SystemSettingService.getVendorSpecificSettings('frontend.customer_rank_settings')?.default ||
  FALLBACK_RANK_CODE;

/** Returns the code of the rank that new customers get without paying. */
export const freeTierRankCode = (): string =>
  SystemSettingService.getVendorSpecificSettings('frontend.customer_rank_settings')?.free ||
  FALLBACK_RANK_CODE;

export const isPaidRank = (rank?: Pick<CustomerRank, 'code'> | null): rank is CustomerRank =>
  Boolean(rank && rank.code !== freeTierRankCode());

/** Returns the code of the customer's rank, or of the default rank if the customer has none. */
export function useCustomerRankCode(): string {
  const code = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation.currentCustomerRank?.code);
  return code || defaultRankCode();
}
