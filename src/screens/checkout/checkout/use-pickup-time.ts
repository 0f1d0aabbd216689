import { useMemo, useState } from 'react';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { dayjs } from '@/core/dates';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, Store } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { alertErrorMessage } from '@/helpers/errors';
import { areOpeningHoursOutdated, isStoreOpen } from '@/helpers/opening-hours';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { requiresField, usesField } from './checkout-rules';
import {
  createSavedOption,
  getTakeAwayOptions,
  hasPassed,
  isSameInstant,
  restoreSelection,
  type TakeAwayOption,
} from './take-away-times';
import { type CheckoutCart, useAutomaticUpdate } from './use-checkout-cart';

/**
 * The times at which the customer selected "Now". The cart only stores a timestamp, which doesn't show whether
 * "Now" was selected. Kept outside the component, so that "Now" stays selected when the customer returns to the
 * checkout.
 */
const immediateTimes: string[] = [];

/** Manages the cart's take-away time. */
export function usePickupTime(
  checkoutCart: CheckoutCart,
  { orderMethod, pickupStore }: { orderMethod: OrderMethod; pickupStore?: Store },
) {
  const { cart, shipment, selection } = checkoutCart;
  const usesTakeAwayTime = usesField(shipment, 'take_away_time');
  const requiresTakeAwayTime =
    orderMethod.checkoutRequireTakeAwayTime === true || requiresField(shipment, 'take_away_time');
  const { diningMode, takeAwayTime } = cart.meta ?? {};
  const [time, updateClock] = useMinuteClock(usesTakeAwayTime);
  const now = useMemo(() => dayjs(time), [time]);

  const isPickupStoreOpen = Boolean(pickupStore && isStoreOpen(pickupStore));
  const availableOptions = useMemo(
    () => (pickupStore && isPickupStoreOpen ? getTakeAwayOptions(pickupStore, diningMode, now) : []),
    [pickupStore, isPickupStoreOpen, diningMode, now],
  );

  const selectedTime = selection.takeAwayTime;
  const savedOption = selectedTime
    ? {
        ...createSavedOption(selectedTime, pickupStore),
        isImmediate: immediateTimes.some((immediateTime) => isSameInstant(immediateTime, selectedTime)),
      }
    : undefined;
  const { options, selected } = restoreSelection(availableOptions, savedOption, now);
  const [hasFailed, setFailed] = useState(false);
  const isPickupTimeBusy = checkoutCart.cartUpdateLoadings.includes('pickupTime');

  function selectOption({ value: pickupTime, isImmediate }: TakeAwayOption) {
    if (isImmediate) immediateTimes.push(pickupTime);
    void checkoutCart.updateCart(
      'pickupTime',
      ({ cartId }) => CheckoutService.setPickupTime({ cartId, pickupTime }),
      {
        selection: { takeAwayTime: pickupTime },
        onFailure(failure) {
          // Set this before the update ends. Otherwise, the next render would repeat the automatic selection
          // with a newer "Now".
          setFailed(true);
          alertErrorMessage(failure);
        },
      },
    );
  }

  const onlyOption = availableOptions.length === 1 ? availableOptions[0] : undefined;
  const needsSelection = !takeAwayTime || (diningMode === 'dine_in' && selected !== onlyOption);
  const automaticOption = usesTakeAwayTime && needsSelection && !hasFailed ? onlyOption : undefined;
  useAutomaticUpdate(
    checkoutCart,
    automaticOption?.value,
    () => automaticOption && selectOption(automaticOption),
  );

  return {
    checkoutAcceptTakeAwayTime: usesTakeAwayTime,
    checkoutRequireTakeAwayTime: requiresTakeAwayTime,
    checkoutInProgress: cart.state === 'checkout_in_progress',
    availableTakeAwayTimes: options,
    /** Whether the available times are unknown until today's opening hours have loaded. */
    areTakeAwayTimesLoading: areOpeningHoursOutdated(),
    pickupTime: selected?.value,
    isPickupTimeBusy,
    isStoreClosed: !isPickupStoreOpen,
    onSelectPickupTime(value?: string) {
      if (isPickupTimeBusy) return;
      const option = options.find((item) => item.value === value);
      if (option) selectOption(option);
      else
        void checkoutCart.updateCart('pickupTime', ({ cartId }) =>
          CheckoutService.setPickupTime({ cartId, pickupTime: null }),
        );
    },
    /**
     * Returns whether the customer has to select a time. Checks the current time, because the listed options
     * may be up to a minute old.
     */
    isPickupTimeMissing({ meta }: Cart) {
      const savedTime = meta?.takeAwayTime;
      const hasTimePassed =
        usesTakeAwayTime && savedTime && !selected?.isImmediate && hasPassed(savedTime, dayjs(serverNow()));
      if (hasTimePassed) updateClock();
      // Allow another automatic selection for dine-in customers, who have no field to select the time.
      if (diningMode === 'dine_in') setFailed(false);
      return Boolean(
        hasTimePassed || (requiresTakeAwayTime && !(selected && isSameInstant(savedTime, takeAwayTime))),
      );
    },
  };
}
