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

const TEXTS = 'screens.couponTokenTransferTransactions';

const sectionTitle = ({ transferAt }: Transfer) => formatDate(transferAt, 'l');

export function CouponTokenTransferTransactionsView({
  list,
  type,
  onPressGoToCoupons,
}: CouponTokenTransferTransactionsViewProps) {
  const sections = useMemo(
    () => convertItemsToSectionList({ items: list.items, sectionTitle }),
    [list.items],
  );
  return (
    <PagedCouponList<Transfer>
      list={list}
      section={sections}
      empty={{
        title: t(`${TEXTS}.emptyScreen.title`),
        buttons: type === 'default' && [
          { title: t(`${TEXTS}.emptyScreen.button`), onPress: onPressGoToCoupons },
        ],
      }}
      renderItem={({ item }) => <CouponTokenTransferTransactionItem {...item} />}
    />
  );
}

function CouponTokenTransferTransactionItem(transfer: Transfer) {
  // The side that the server names tells the direction, whatever its value.
  const label =
    'userTo' in transfer
      ? 'transferInLabel'
      : 'userFrom' in transfer
        ? 'transferOutLabel'
        : 'transferAtLabel';
  return (
    <CouponCard
      coupon={transfer.couponToken?.coupon}
      excerptLines={5}
      isDivided
      period={{ title: t(`${TEXTS}.item.${label}`), value: formatDate(transfer.transferAt, 'LL') }}
    />
  );
}
