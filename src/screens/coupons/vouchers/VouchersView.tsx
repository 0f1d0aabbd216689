/*
 * Renders vouchers as one continuous list, with a sort button above it and either wide cards or a
 * two-column grid. Sorting happens in the request, so the view keeps the order of the items and
 * only splits them into rows. It holds no state and reports presses through callbacks.
 */
import { useMemo } from 'react';
import { ActivityIndicator } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { CouponCard } from '@/components/coupons/CouponCard';
import { formatDateRange } from '@/components/coupons/coupon-dates';
import { CouponTokenGridItem } from '@/components/coupons/coupon-grid-card/CouponTokenGridItem';
import {
  getOwnedCouponsEmptyState,
  PagedCouponList,
} from '@/components/coupons/coupon-section-list/PagedCouponList';
import { hasTransferAction } from '@/components/coupons/coupon-token-item/describe-token';
import { Text } from '@/components/layout/text';
import type { PagedList } from '@/components/lists/paged-list';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { CouponToken } from '@/core/records';
import { convertItemsToSectionList } from '@/helpers/lists';
import styles from './styles';

export interface VouchersViewProps {
  list: PagedList<CouponToken>;
  schemaType: string;
  twoColumns: boolean;
  sortLabel: string;
  onPressSort: () => void;
  onPressItem: (token: CouponToken) => void;
  onPressEmptyScreenCta: () => void;
}

export function VouchersView({ list, twoColumns, onPressItem, ...props }: VouchersViewProps) {
  const { items } = list;
  // Every voucher gets the same title, so all of them land in one section and the chosen order
  // isn't broken up by headings. With two columns, five vouchers make rows of 2, 2 and 1.
  const sections = useMemo(
    () => convertItemsToSectionList({ items, numColumns: twoColumns ? 2 : 1, sectionTitle: () => '' }),
    [items, twoColumns],
  );
  // The sort button appears only once there are items, since an empty list has nothing to sort.
  // The empty state depends on the schema type and offers a button that leads to ordering.
  // `twoColumns` selects the item component here and the row size above, and the two must stay in
  // step.
  return (
    <PagedCouponList<CouponToken>
      list={list}
      section={sections}
      spinner="never"
      header={
        items.length ? (
          <SortButton label={props.sortLabel} loading={list.reloading} onPress={props.onPressSort} />
        ) : null
      }
      empty={getOwnedCouponsEmptyState(props.schemaType, props.onPressEmptyScreenCta)}
      renderItem={({ item }) =>
        twoColumns ? (
          <CouponTokenGridItem {...item} type="couponToken" onPress={() => onPressItem(item)} />
        ) : (
          <VoucherItem token={item} onPress={() => onPressItem(item)} />
        )
      }
    />
  );
}

/**
 * Shows the current order and opens the dialog to change it. During a reload a spinner takes the
 * place of the arrow, but the button can still be pressed, so the order can be changed again
 * before the list has arrived.
 */
function SortButton({ label, loading, onPress }: { label: string; loading: boolean; onPress: () => void }) {
  return (
    <PressableView
      role="button"
      aria-haspopup="dialog"
      activeOpacity={0.5}
      onPress={onPress}
      style={styles().sortButton}
    >
      <Text style={styles().sortButtonText}>{t('screens.vouchers.sortBy.label', { value: label })}</Text>
      {loading ? (
        <ActivityIndicator size="small" accessibilityLabel={t('ui.accessibility.loading')} />
      ) : (
        <Icon name="IconDropdown" />
      )}
    </PressableView>
  );
}

/**
 * The single-column counterpart of the grid item. The period is read from the token's own
 * `startAt` and `expiresAt`, and the transferable mark depends on whether the token has a transfer
 * action, not on the coupon's flag.
 */
function VoucherItem({ token, onPress }: { token: CouponToken; onPress: () => void }) {
  return (
    <CouponCard
      coupon={token.coupon}
      hasDivider
      period={{
        title: t('screens.couponTokens.item.validityPeriod'),
        value: formatDateRange(token.startAt, token.expiresAt),
      }}
      note={token.statusLabel}
      state={{ isTransferable: hasTransferAction(token) }}
      onPress={onPress}
    />
  );
}
