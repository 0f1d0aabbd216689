/*
 * Renders the choice of the delivery type and of the delivery method, with the date and time slot
 * fields nested under the selected courier. The options, the selections and the callbacks come
 * from `useDeliveryOptions` as props, and a choice takes effect only when the hook passes back a
 * new selection. The shipment decides through `usesField` and `requiresField` which fields appear
 * and which are mandatory. The one thing kept locally is the measured height of the courier list.
 */
import { memo, useRef } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Skeleton } from '@/components/feedback/skeleton';
import { FormInput } from '@/components/forms/form-input';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { CartShipment, DeliveryAddress } from '@/core/records';
import { subscribeToTheme } from '@/theme/theme-subscription';
import { requiresField, usesField } from '../checkout-rules';
import { checkoutStyles as styles } from '../styles';
import type { useDeliveryOptions } from '../use-delivery-options';
import { Card, CardFailure, InlineError } from './Card';

export type DeliveryProps = ReturnType<typeof useDeliveryOptions>;

interface RadioRowProps {
  name?: string | null;
  summary?: string | null;
  selected: boolean;
  onPress: () => void;
}

/**
 * The whole row is the radio button for screen readers and for touch: the role, the checked state
 * and the press handler sit on the outer view, and the inner `RadioButton` just draws the state.
 */
function RadioRow({ name, summary, selected, onPress }: RadioRowProps) {
  return (
    <PressableView
      role="radio"
      aria-checked={selected}
      activeOpacity={0.5}
      style={styles().radioRow}
      onPress={onPress}
    >
      <RadioButton selected={selected} />
      <View style={styles().grow}>
        <Text style={styles().name}>{name}</Text>
        {summary ? <Text style={styles().text}>{summary}</Text> : null}
      </View>
    </PressableView>
  );
}

/**
 * Limited to the three props that the card reads. If the parent passes just these, a change in the
 * couriers or dates doesn't render this card again.
 */
type DeliveryTypeCardProps = Pick<
  DeliveryProps,
  'availableDeliveryTypes' | 'shipmentDeliveryTypeCode' | 'onPressDeliveryType'
>;

export const DeliveryTypeCard = memo(function DeliveryTypeCard(props: DeliveryTypeCardProps) {
  // Needed because of `memo`: with equal props, a render of the parent doesn't reach this
  // component, so it follows the theme by itself.
  subscribeToTheme();
  // Used twice, as the card's heading and as the name of the radio group for screen readers.
  const title = t('screens.checkout.deliveryType.title');
  return (
    <Card title={title}>
      <View role="radiogroup" aria-label={title}>
        {props.availableDeliveryTypes.map((type) => (
          <RadioRow
            key={type.id}
            name={type.name}
            selected={type.code === props.shipmentDeliveryTypeCode}
            onPress={() => props.onPressDeliveryType(type)}
          />
        ))}
      </View>
    </Card>
  );
});

type DeliveryMethodCardProps = DeliveryProps & {
  shipment?: CartShipment;
  selectedDeliveryAddress?: DeliveryAddress;
};

/**
 * Two of the messages exclude each other: the request for an address needs a missing
 * `selectedDeliveryAddress`, and the undeliverable message needs an existing one. The courier
 * error and the retryable failure are independent of them and can appear as well.
 */
export function DeliveryMethodCard(props: DeliveryMethodCardProps) {
  // The selected courier is found by identity, not by id. `selectedCourierService` therefore has
  // to be an element of `courierServices`. With a copy, no row would be checked, and the date and
  // time slot fields would disappear.
  const { courierServices, selectedCourierService, courierServiceError, deliveryMethodFailure } = props;
  const title = t('screens.checkout.deliveryMethod.title');
  // Looks for the courier request alone. Other names in `getOptionsLoadings` don't bring up the
  // skeleton.
  const isLoading = props.getOptionsLoadings.includes('availableCourierServices');
  // Keep the height while the couriers reload, for example for another address. Otherwise, the cards below
  // would jump up and down again.
  const optionsHeightRef = useRef<number>(undefined);
  return (
    <Card title={title}>
      {usesField(props.shipment, 'delivery_address_id') && !props.selectedDeliveryAddress && (
        <Text style={styles().text}>{t('screens.checkout.deliveryMethod.needsAddress')}</Text>
      )}
      <View
        role="radiogroup"
        aria-label={title}
        style={{ minHeight: isLoading ? optionsHeightRef.current : undefined }}
        onLayout={({ nativeEvent }) => {
          // Record the height only outside of loading, or the skeleton's height would replace that
          // of the list. For example, a list 240 high keeps a minimum of 240 during a reload. If
          // 120 is enough afterwards, the minimum is gone, the view shrinks, and 120 is stored.
          // Before the first measurement the value is undefined, which sets no minimum. Writing to
          // the ref doesn't trigger a render.
          if (!isLoading) optionsHeightRef.current = nativeEvent.layout.height;
        }}
      >
        {isLoading && <Skeleton style={styles().skeleton} />}
        {courierServices.map((courier) => (
          <View key={courier.id}>
            <RadioRow
              name={courier.name}
              summary={courier.summary}
              selected={courier === selectedCourierService}
              onPress={() => props.onPressDeliveryMethod(courier)}
            />
            {courier === selectedCourierService && <DeliveryTimeFields {...props} />}
          </View>
        ))}
      </View>
      {props.isAddressUndeliverable && props.selectedDeliveryAddress && (
        <InlineError>{t('screens.checkout.deliveryMethod.undeliverable')}</InlineError>
      )}
      {courierServiceError ? <InlineError>{courierServiceError}</InlineError> : null}
      {deliveryMethodFailure && <CardFailure {...deliveryMethodFailure} />}
    </Card>
  );
}

/**
 * Appears under the selected courier. It renders nothing if the shipment uses neither a date nor a
 * time slot.
 */
function DeliveryTimeFields({ shipment, ...props }: DeliveryMethodCardProps) {
  // Missing lists become empty ones. The fields then stay visible but can't be edited.
  const dates = props.availableDeliveryDates ?? [];
  // The selector works with ids, so each slot becomes a name and value pair, with an empty name if
  // it has no label. `onChange` looks the slot up again: with the slots 1 and 2, choosing 2 passes
  // the second slot object, and an unknown id passes `undefined`.
  const slots = props.availableDeliveryTimeSlots ?? [];
  // `usesField` decides whether a field is shown, and `requiresField` further below whether it's
  // mandatory, so a field can be visible but optional.
  const [hasDateField, hasSlotField] = [
    usesField(shipment, 'delivery_date'),
    usesField(shipment, 'delivery_time_slot_id'),
  ];
  // Without this return, the styled container would be rendered with nothing in it.
  if (!hasDateField && !hasSlotField) return null;
  return (
    <View style={styles().courierDetails}>
      {hasDateField && (
        <FormInput
          inputType="selector"
          label={t('screens.checkout.deliveryDate.label')}
          placeholder={t('screens.checkout.deliveryDate.placeholder')}
          list={dates}
          value={props.selectedDeliveryDate}
          isEditable={dates.length > 0}
          isFieldRequired={requiresField(shipment, 'delivery_date')}
          onChange={props.onSelectDeliveryDate}
        />
      )}
      {hasSlotField && (
        <FormInput
          // Remount the field when the date changes. If there is only one time slot, the field selects it
          // automatically, but just once per mount.
          key={props.selectedDeliveryDate}
          inputType="selector"
          label={t('screens.checkout.deliveryTimeSlot.label')}
          placeholder={t('screens.checkout.deliveryTimeSlot.placeholder')}
          list={slots.map(({ id, label }) => ({ name: label ?? '', value: id }))}
          value={props.selectedDeliveryTimeSlot?.id}
          isEditable={slots.length > 0}
          isFieldRequired={requiresField(shipment, 'delivery_time_slot_id')}
          onChange={(id) => props.onSelectDeliveryTimeSlot(slots.find((slot) => slot.id === id))}
        />
      )}
    </View>
  );
}
