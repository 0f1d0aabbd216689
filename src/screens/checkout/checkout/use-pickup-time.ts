import { useMemo, useState } from 'react';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { dayjs } from '@/core/dates';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, Store } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { alertErrorMessage } from '@/helpers/errors';
import { isStoreOpen } from '@/helpers/opening-hours';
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
import { type CartWrites, useAutomaticWrite } from './use-cart-writes';

/** The times that the customer selected for the last cart, kept for when the screen opens again. */
let lastSelection: { cartId?: string; pickedOptions: TakeAwayOption[] } = { pickedOptions: [] };

/** Manages the take-away time of the cart. */
export function usePickupTime(
  writes: CartWrites,
  { orderMethod, pickupStore }: { orderMethod: OrderMethod; pickupStore?: Store },
) {
  const { cart, shipment, selection } = writes;
  const isAccepted = usesField(shipment, 'take_away_time');
  const isRequired =
    orderMethod.checkoutRequireTakeAwayTime === true || requiresField(shipment, 'take_away_time');
  const { diningMode, takeAwayTime } = cart.meta ?? {};
  const [time, updateClock] = useMinuteClock(isAccepted);
  const now = useMemo(() => dayjs(time), [time]);

  const isPickupStoreOpen = Boolean(pickupStore && isStoreOpen(pickupStore));
  const availableOptions = useMemo(
    () => (pickupStore && isPickupStoreOpen ? getTakeAwayOptions(pickupStore, diningMode, now) : []),
    [pickupStore, isPickupStoreOpen, diningMode, now],
  );

  // Remember the selected options, since the cart's timestamp doesn't distinguish "Now" from a past time.
  const [pickedOptions, setPickedOptions] = useState(() => {
    if (lastSelection.cartId === cart.id) return lastSelection.pickedOptions;
    return takeAwayTime ? [createSavedOption(takeAwayTime, pickupStore)] : [];
  });
  const [hasFailed, setFailed] = useState(false);
  const pickedOption = [...pickedOptions, ...availableOptions].find(({ value }) =>
    isSameInstant(value, selection.takeAwayTime),
  );
  const { options, selected } = restoreSelection(availableOptions, pickedOption, now);
  const isPickupTimeBusy = writes.cartUpdateLoadings.includes('pickupTime');

  function selectOption(option: TakeAwayOption) {
    const pickupTime = option.value;
    lastSelection = { cartId: cart.id, pickedOptions: [option, ...pickedOptions] };
    setPickedOptions(lastSelection.pickedOptions);
    void writes.write('pickupTime', ({ cartId }) => CheckoutService.setPickupTime({ cartId, pickupTime }), {
      selection: { takeAwayTime: pickupTime },
      onFailure(failure) {
        // Set this before the update ends, or the next render would automatically save a newer "Now".
        setFailed(true);
        alertErrorMessage(failure);
      },
    });
  }

  const onlyOption = availableOptions.length === 1 ? availableOptions[0] : undefined;
  const needsSelection = !takeAwayTime || (diningMode === 'dine_in' && selected !== onlyOption);
  const automaticOption = isAccepted && needsSelection && !hasFailed ? onlyOption : undefined;
  useAutomaticWrite(writes, automaticOption?.value, () => automaticOption && selectOption(automaticOption));

  return {
    checkoutAcceptTakeAwayTime: isAccepted,
    checkoutRequireTakeAwayTime: isRequired,
    checkoutInProgress: cart.state === 'checkout_in_progress',
    availableTakeAwayTimes: options,
    pickupTime: selected?.value,
    isPickupTimeBusy,
    isStoreClosed: !isPickupStoreOpen,
    onSelectPickupTime(value?: string) {
      if (isPickupTimeBusy) return;
      const option = options.find((item) => item.value === value);
      if (option) selectOption(option);
      else
        void writes.write('pickupTime', ({ cartId }) =>
          CheckoutService.setPickupTime({ cartId, pickupTime: null }),
        );
    },
    /** Compares with the current time, since the list of options may be up to a minute old. */
    isPickupTimeMissing({ meta }: Cart) {
      const savedTime = meta?.takeAwayTime;
      const hasTimePassed =
        isAccepted && savedTime && !selected?.isImmediate && hasPassed(savedTime, dayjs(serverNow()));
      if (hasTimePassed) updateClock();
      // Allow another automatic selection for dine-in customers, who have no field to select the time.
      if (diningMode === 'dine_in') setFailed(false);
      return Boolean(hasTimePassed || (isRequired && !(selected && isSameInstant(savedTime, takeAwayTime))));
    },
  };
}
