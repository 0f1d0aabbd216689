import type { CustomerRank } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { useAppSelector } from '@/core/store';

/** The default rank when the server names none. */
const DEFAULT_RANK = 'base';

/** The rank whose prices are shown to guests. */
export const defaultRankCode = (): string =>
  SystemSettingService.getVendorSpecificSettings('frontend.customer_rank_settings')?.default || DEFAULT_RANK;

/** The rank that a new customer gets without paying. */
export const freeTierRankCode = (): string =>
  SystemSettingService.getVendorSpecificSettings('frontend.customer_rank_settings')?.free || DEFAULT_RANK;

export const isPaidRank = (rank?: Pick<CustomerRank, 'code'> | null): rank is CustomerRank =>
  Boolean(rank && rank.code !== freeTierRankCode());

/** The code of the customer's rank. */
export function useCustomerRankCode(): string {
  const code = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation.currentCustomerRank?.code);
  return code || defaultRankCode();
}
