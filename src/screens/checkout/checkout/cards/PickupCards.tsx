/*
 * Renders the two pick-up cards of the checkout: the store and the take-away time. Both are driven
 * by props and report presses and selections through callbacks. Each separates a list that is
 * still loading from one that has nothing to offer, so that the customer sees an error only when
 * waiting won't help. A failed load of the stores is shown with a retry button below the store.
 */
import { PressableView } from '@/components/buttons/pressable-view';
import { FormInput } from '@/components/forms/form-input';
import { Text } from '@/components/layout/text';
import { StoreAddress } from '@/components/stores/store-address';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Store } from '@/core/records';
import { checkoutStyles as styles } from '../styles';
import type { RetryableFailure } from '../use-option-list';
import type { usePickupTime } from '../use-pickup-time';
import { Card, CardFailure, InlineError } from './Card';

interface ShipmentPickupStoreProps {
  pickupStore?: Store;
  /**
   * Defaults to true, so a read-only card has to pass `false` explicitly.
   */
  editable?: boolean;
  required: boolean;
  diningMode?: string | null;
  isLoading?: boolean;
  loadFailure?: RetryableFailure;
  onPressPickupStore?: () => void;
}

/**
 * Shows the store if there is one, and otherwise an input that opens the store selection. The
 * input reports that no store is available only if it's read-only, nothing is loading and no load
 * has failed. While it's editable, the customer can still choose, and after a failure
 * `CardFailure` already explains the problem.
 */
export function ShipmentPickupStore(props: ShipmentPickupStoreProps) {
  const {
    pickupStore,
    editable = true,
    required,
    diningMode,
    isLoading,
    loadFailure,
    onPressPickupStore,
  } = props;
  // For example, `dine_in` looks up the key ending in `dineIn`. A null or empty mode uses
  // `default`, and a mode without a translation of its own falls back to the same text through
  // `defaultValue`.
  const title = t(`screens.checkout.pickupStoreLocation.${camelCase(diningMode || 'default')}`, {
    defaultValue: t('screens.checkout.pickupStoreLocation.default'),
  });
  // Used for the visible link and for the pressable overlay. The link is hidden from screen
  // readers, so they announce the label just once.
  const editLabel = t('screens.checkout.pickupStore.edit');
  return (
    <Card title={title}>
      {pickupStore ? (
        <>
          <Text style={styles().name}>{pickupStore.name}</Text>
          <StoreAddress store={pickupStore} />
          {editable && (
            <>
              <Text aria-hidden style={styles().editLink}>
                {editLabel}
              </Text>
              <PressableView
                aria-label={editLabel}
                style={styles().pressOverlay}
                onPress={onPressPickupStore}
              />
            </>
          )}
        </>
      ) : (
        <FormInput
          label={t('screens.checkout.pickupStore.label')}
          placeholder={t('screens.checkout.pickupStore.placeholder')}
          textIcon="IconDropdown"
          isFieldRequired={required}
          isEditable={editable}
          errors={
            editable || isLoading || loadFailure
              ? undefined
              : t('screens.checkout.pickupStoreLocationNotAvailable')
          }
          onInputBoxPress={onPressPickupStore}
        />
      )}
      {loadFailure && <CardFailure {...loadFailure} />}
    </Card>
  );
}

/**
 * Leaves out `isPickupTimeMissing`, which the card doesn't read.
 */
export type TakeAwayProps = Omit<ReturnType<typeof usePickupTime>, 'isPickupTimeMissing'>;

export function TakeAwayTimeCard(props: TakeAwayProps) {
  const label = t('screens.checkout.takeAwayTime.label');
  // While the times load, an empty list is no error yet: the code below then shows the field,
  // locked because it has no options. After loading, `isStoreClosed` selects the text.
  if (!props.availableTakeAwayTimes.length && !props.areTakeAwayTimesLoading) {
    return (
      <Card title={label}>
        <InlineError>
          {t(`screens.checkout.${props.isStoreClosed ? 'takeAwayClosed' : 'takeAwayNotAvailable'}`)}
        </InlineError>
      </Card>
    );
  }
  // The field is also locked during checkout and while the pick-up time is busy, so the customer
  // can't change the time in the middle of either.
  return (
    <Card>
      <FormInput
        inputType="selector"
        label={label}
        placeholder={t('screens.checkout.takeAwayTime.placeholder')}
        list={props.availableTakeAwayTimes}
        value={props.pickupTime}
        // Leave the automatic selection to `usePickupTime`, which doesn't repeat it after a failure.
        enableAutoSelect={false}
        isFieldRequired={props.checkoutRequireTakeAwayTime}
        isEditable={
          props.availableTakeAwayTimes.length > 0 && !props.checkoutInProgress && !props.isPickupTimeBusy
        }
        onChange={props.onSelectPickupTime}
      />
    </Card>
  );
}
