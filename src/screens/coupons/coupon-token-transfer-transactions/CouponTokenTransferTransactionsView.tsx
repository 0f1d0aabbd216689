/*
 * Shows coupon transfers as cards in sections titled by transfer date. The loaded items are turned
 * into sections, which the shared paged list renders together with the loading and empty states.
 */
import { useMemo } from 'react';
import { CouponCard } from '@/components/coupons/CouponCard';
import { PagedCouponList } from '@/components/coupons/coupon-section-list/PagedCouponList';
import type { PagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import type { CouponTokenTransferTransaction as Transfer } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { convertItemsToSectionList } from '@/helpers/lists';

export interface CouponTokenTransferTransactionsViewProps {
  list: PagedList<Transfer>;
  type: string;
  onPressGoToCoupons: () => void;
}

const KEY_PREFIX = 'screens.couponTokenTransferTransactions';

/**
 * The title has no time of day, so transfers on the same date get the same title.
 */
const getSectionTitle = ({ transferAt }: Transfer) => formatDate(transferAt, 'l');

/**
 * For a `type` other than 'default', `buttons` becomes false and the empty screen has no button to
 * the coupons.
 */
export function CouponTokenTransferTransactionsView({
  list,
  type,
  onPressGoToCoupons,
}: CouponTokenTransferTransactionsViewProps) {
  // Depends on the items alone, so other changes to `list`, such as its status, don't rebuild the
  // sections.
  const sections = useMemo(
    () => convertItemsToSectionList({ items: list.items, sectionTitle: getSectionTitle }),
    [list.items],
  );
  return (
    <PagedCouponList<Transfer>
      list={list}
      section={sections}
      empty={{
        title: t(`${KEY_PREFIX}.emptyScreen.title`),
        buttons: type === 'default' && [
          { title: t(`${KEY_PREFIX}.emptyScreen.button`), onPress: onPressGoToCoupons },
        ],
      }}
      renderItem={({ item }) => <CouponTokenTransferTransactionItem {...item} />}
    />
  );
}

/**
 * A transfer with neither key falls back to 'transferAtLabel'. If its token is missing, the card
 * receives an undefined coupon.
 */
function CouponTokenTransferTransactionItem(transfer: Transfer) {
  // The response contains either `userTo` or `userFrom`, depending on the direction of the transfer. Check
  // for the key, because its value may be null.
  const labelKey =
    'userTo' in transfer
      ? 'transferInLabel'
      : 'userFrom' in transfer
        ? 'transferOutLabel'
        : 'transferAtLabel';
  return (
    <CouponCard
      coupon={transfer.couponToken?.coupon}
      excerptLines={5}
      hasDivider
      period={{ title: t(`${KEY_PREFIX}.item.${labelKey}`), value: formatDate(transfer.transferAt, 'LL') }}
    />
  );
}
