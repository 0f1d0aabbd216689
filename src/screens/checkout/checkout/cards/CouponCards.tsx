/*
 * Shows the coupon section of the checkout: promo codes, other coupons and reminders of cart
 * discounts. `CouponCards` receives the result of `useCoupons` as its props and feeds the two
 * lists through the same `AppliedCoupons` component, with different texts and add handlers but a
 * shared remove handler. Nothing is stored here, so each press goes back to the hook's callbacks,
 * and the changed lists come in as new props.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { CouponTokenItem } from '@/components/coupons/coupon-token-item/CouponTokenItem';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { CouponToken } from '@/core/records';
import { subscribeToTheme } from '@/theme/theme-subscription';
import { checkoutStyles as styles } from '../styles';
import type { AppliedCoupon, DiscountReminder, useCoupons } from '../use-coupons';
import { Card, CardTitle } from './Card';
import { CheckoutCoupon } from './CheckoutCoupon';

/**
 * Derived from the hook, so its result can be spread into `CouponCards`. A field renamed in
 * `useCoupons` also changes the props here.
 */
export type CouponProps = ReturnType<typeof useCoupons>;

interface AppliedCouponsProps {
  title: string;
  addLabel: string;
  coupons: AppliedCoupon[];
  onAdd: () => void;
  onRemove: (couponToken: CouponToken) => void;
}

/**
 * Has two layouts. Without coupons, the whole card is the add button. Otherwise, a header with an
 * add icon stands above a card that lists the coupons. Entries without a `couponToken` are
 * skipped, because `CheckoutCoupon` requires one.
 */
function AppliedCoupons({ title, addLabel, coupons, onAdd, onRemove }: AppliedCouponsProps) {
  if (!coupons.length) {
    return (
      <PressableView activeOpacity={0.5} style={styles().card} onPress={() => onAdd()}>
        <Text style={styles().addText}>{addLabel}</Text>
      </PressableView>
    );
  }
  // The add icon has no text of its own, so `addLabel` becomes its accessibility label.
  return (
    <>
      <View style={styles().cardHeader}>
        <Text role="heading" aria-level={2} style={styles().cardHeaderTitle}>
          {title}
        </Text>
        <PressableView aria-label={addLabel} activeOpacity={0.5} hitSlop={16} onPress={() => onAdd()}>
          <Icon name="IconAdd" style={styles().addIcon} />
        </PressableView>
      </View>
      <Card style={styles().noPadding}>
        {coupons.map(
          ({ id, couponToken, errors }) =>
            couponToken && (
              <CheckoutCoupon key={id} couponToken={couponToken} errors={errors} onRemove={onRemove} />
            ),
        )}
      </Card>
    </>
  );
}

interface CartDiscountReminderProps {
  couponToken: DiscountReminder;
  onPressItem: (couponToken: CouponToken) => void;
}

/**
 * `onPressItem` receives the token as an argument, so the parent can pass one function for the
 * whole list. A new inline function per item would defeat `memo`.
 */
const CartDiscountReminderView = memo(function CartDiscountReminderView({
  couponToken,
  onPressItem,
}: CartDiscountReminderProps) {
  // The props after the spread win over token fields of the same name. Keep `type` and `onPress`
  // below it, or a field of the token could replace them.
  return (
    <View style={styles().reminder}>
      <CouponTokenItem
        {...couponToken}
        type="couponToken"
        descriptionHtml={couponToken.cartDiscount?.description}
        onPress={() => onPressItem(couponToken)}
      />
    </View>
  );
});

/**
 * The reminders may be undefined, and the default then hides their card. The other lists have no
 * default and must be arrays, because `AppliedCoupons` reads their length.
 */
export const CouponCards = memo(function CouponCards({ cartDiscountReminders = [], ...props }: CouponProps) {
  // `memo` skips renders while the props stay equal, so a theme change wouldn't arrive through the
  // parent. The component subscribes to the theme itself.
  subscribeToTheme();
  return (
    <>
      <AppliedCoupons
        title={t('screens.checkout.coupons.promoCodeTitle')}
        addLabel={t('screens.checkout.coupons.button.addPromoCode')}
        coupons={props.promoCodes}
        onAdd={props.onPressAddPromoCode}
        onRemove={props.onPressRemoveCoupon}
      />
      <AppliedCoupons
        title={t('screens.checkout.coupons.couponsTitle')}
        addLabel={t('screens.checkout.coupons.button.useCoupons')}
        coupons={props.coupons}
        onAdd={props.onPressUseCoupons}
        onRemove={props.onPressRemoveCoupon}
      />
      {cartDiscountReminders.length > 0 && (
        <Card style={[styles().noPadding, styles().transparent]}>
          <View style={styles().reminderHeader}>
            <CardTitle>{t('screens.checkout.cartDiscountReminders.title')}</CardTitle>
            <Text style={styles().text}>{t('screens.checkout.cartDiscountReminders.content')}</Text>
          </View>
          {cartDiscountReminders.map((token) => (
            <CartDiscountReminderView
              key={token.id}
              couponToken={token}
              onPressItem={props.onPressDiscountReminder}
            />
          ))}
        </Card>
      )}
    </>
  );
});
