import { useMemo, useState } from 'react';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { dayjs } from '@/core/dates';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, Store } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { alertErrorMessage } from '@/helpers/errors';
import { isStoreOpen } from '@/helpers/opening-hours';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { requires, uses } from './checkout-rules';
import {
  hasPassed,
  heldOption,
  isSameInstant,
  type TakeAwayOption,
  takeAwayOptions,
  withChoice,
} from './take-away-times';
import { type CartWrites, useAutomaticWrite } from './use-cart-writes';

/** What was chosen for the latest cart, since it outlives this screen. */
let latest: { cartId?: string; picked: TakeAwayOption[] } = { picked: [] };

/** The take-away times of the pickup store, and the one that the cart holds. */
export function usePickupTime(
  writes: CartWrites,
  { orderMethod, pickupStore }: { orderMethod: OrderMethod; pickupStore?: Store },
) {
  const { cart, shipment, chosen } = writes;
  const isAccepted = uses(shipment, 'take_away_time');
  const isRequired = orderMethod.checkoutRequireTakeAwayTime === true || requires(shipment, 'take_away_time');
  const { diningMode, takeAwayTime } = cart.meta ?? {};
  const [time, renewClock] = useMinuteClock(isAccepted);
  const now = useMemo(() => dayjs(time), [time]);

  const isOpen = Boolean(pickupStore && isStoreOpen(pickupStore));
  const offered = useMemo(
    () => (pickupStore && isOpen ? takeAwayOptions(pickupStore, diningMode, now) : []),
    [pickupStore, isOpen, diningMode, now],
  );

  // The cart holds only an instant, which does not tell "Now" from a time that has passed.
  const [picked, setPicked] = useState(() => {
    if (latest.cartId === cart.id) return latest.picked;
    return takeAwayTime ? [heldOption(takeAwayTime, pickupStore)] : [];
  });
  const [hasFailed, setFailed] = useState(false);
  const choice = [...picked, ...offered].find(({ value }) => isSameInstant(value, chosen.takeAwayTime));
  const { options, selected } = withChoice(offered, choice, now);
  const isPickupTimeBusy = writes.cartUpdateLoadings.includes('pickupTime');

  function pick(option: TakeAwayOption) {
    const pickupTime = option.value;
    latest = { cartId: cart.id, picked: [option, ...picked] };
    setPicked(latest.picked);
    void writes.write('pickupTime', ({ cartId }) => CheckoutService.setPickupTime({ cartId, pickupTime }), {
      choice: { takeAwayTime: pickupTime },
      onFailure(failure) {
        // Set before the write ends, or a render in between would send a newer "Now" by itself.
        setFailed(true);
        alertErrorMessage(failure);
      },
    });
  }

  const only = offered.length === 1 ? offered[0] : undefined;
  const isDue = !takeAwayTime || (diningMode === 'dine_in' && selected !== only);
  const automatic = isAccepted && isDue && !hasFailed ? only : undefined;
  useAutomaticWrite(writes, automatic?.value, () => automatic && pick(automatic));

  return {
    checkoutAcceptTakeAwayTime: isAccepted,
    checkoutRequireTakeAwayTime: isRequired,
    checkoutInProgress: cart.state === 'checkout_in_progress',
    availableTakeAwayTimes: options,
    pickupTime: selected?.value,
    isPickupTimeBusy,
    isStoreClosed: !isOpen,
    onSelectPickupTime(value?: string) {
      if (isPickupTimeBusy) return;
      const option = options.find((one) => one.value === value);
      if (option) pick(option);
      else
        void writes.write('pickupTime', ({ cartId }) =>
          CheckoutService.setPickupTime({ cartId, pickupTime: null }),
        );
    },
    /** Judged by the clock of this moment, since the list may be up to a minute old. */
    isPickupTimeMissing({ meta }: Cart) {
      const held = meta?.takeAwayTime;
      const isPast = isAccepted && held && !selected?.isImmediate && hasPassed(held, dayjs(serverNow()));
      if (isPast) renewClock();
      // Whoever eats in has no field for the time, so Place Order is the way to try again.
      if (diningMode === 'dine_in') setFailed(false);
      return Boolean(isPast || (isRequired && !(selected && isSameInstant(held, takeAwayTime))));
    },
  };
}
