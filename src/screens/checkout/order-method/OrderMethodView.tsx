/*
 * Renders the order method sheet from its props and reports each press to the parent, without any
 * state of its own. While the status is `loading`, a dark spinner view replaces the whole sheet.
 * Otherwise, the dropdown methods with their fields come first and the direct buttons follow, with
 * a divider if both groups exist. The store and address fields look like dropdowns but open other
 * screens.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LoadingView } from '@/components/feedback/loading-views';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { ModalDropdownPicker } from '@/components/pickers/modal-dropdown-picker';
import { t } from '@/core/locale';
import type { AvailableOrderMethod } from '@/core/order-method';
import { getOrderMethodLabel } from '@/helpers/order-method-label';
import styles from './styles';

export interface OrderMethodViewProps {
  /** `loading` while the stores load, or while the initial choice is confirmed without showing the sheet. */
  status: 'loading' | 'ready';
  methods: readonly AvailableOrderMethod[];
  directMethods: readonly AvailableOrderMethod[];
  method?: AvailableOrderMethod;
  storeLabel: string;
  /**
   * An empty text means that no address is selected, which disables the confirm button if the
   * method needs one.
   */
  addressText: string;
  /**
   * Separate from `storeLabel`, because a selected store without a name has an empty label too.
   */
  hasStore: boolean;
  /**
   * The last part of a translation key, not the text itself. It takes precedence over the code of
   * the selected method.
   */
  continueButtonLabel?: string;
  isConfirming: boolean;
  isSpinnerVisible: boolean;
  /**
   * The index refers to `methods`, so the parent must look it up in the same list.
   */
  onMethodSelect: (index: number) => void;
  onStorePickerPress: () => void;
  onDeliveryAddressPress: () => void;
  onConfirmPress: () => void;
  onDirectButtonPress: (method: AvailableOrderMethod) => void;
  onBottomSheetRequestClose: () => void;
}

/**
 * The keys are tried in order, so a name without its own translation gets the general confirm
 * text.
 */
const getButtonText = (name?: string) =>
  t([`screens.orderMethod.button.${name}`, 'screens.orderMethod.button.confirm']);

export function OrderMethodView(props: OrderMethodViewProps) {
  const { methods, directMethods, onDirectButtonPress } = props;
  if (props.status === 'loading')
    return <LoadingView backgroundColor="rgba(0,0,0,0.5)" spinnerColor="white" />;
  return (
    <BottomSheet
      visible
      hideHeader
      title={t('screens.orderMethod.title')}
      onRequestClose={props.onBottomSheetRequestClose}
      overlayStyle={styles().transparentOverlay}
      contentStyle={styles().sheet}
    >
      <ScrollView bounces={false} contentContainerStyle={styles().body}>
        <Text role="heading" style={styles().title}>
          {t('screens.orderMethod.title')}
        </Text>
        {methods.length > 0 && <MethodFields {...props} />}
        {directMethods.length > 0 && (
          <>
            {methods.length > 0 && <HrLine text={t('screens.orderMethod.or')} style={styles().divider} />}
            <View style={styles().directButtons}>
              {directMethods.map((method) => (
                <Button
                  key={method.code}
                  title={getButtonText(method.code)}
                  onPress={() => onDirectButtonPress(method)}
                />
              ))}
            </View>
          </>
        )}
      </ScrollView>
      {props.isSpinnerVisible && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingView />
        </View>
      )}
    </BottomSheet>
  );
}

/** Returns an `onDropdownWillShow` handler that opens another screen instead of the dropdown list. */
const createDropdownOverride = (open: () => void) => () => {
  open();
  // Keeps the picker from showing its own list, which would be empty because these pickers get no
  // options.
  return false;
};

function MethodFields({
  methods,
  method,
  storeLabel,
  addressText,
  isConfirming,
  ...props
}: OrderMethodViewProps) {
  // Without a selected method, both flags are undefined and neither the store field nor the
  // address field appears.
  const { user, deliveryAddress } = method?.selectStoreApproach ?? {};
  // Each requirement counts only if the method has it. With `user` set and no store, this is true
  // and the button is disabled. With `user` unset and `deliveryAddress` set, a missing store
  // doesn't matter, but an empty `addressText` does.
  const isChoiceIncomplete = Boolean((user && !props.hasStore) || (deliveryAddress && !addressText));
  return (
    <View style={styles().fields}>
      <ModalDropdownPicker
        placeholder={t('screens.orderMethod.placeholder.method')}
        value={method && getOrderMethodLabel(method.code)}
        options={methods.map(({ code }) => getOrderMethodLabel(code))}
        disabled={isConfirming}
        onSelect={props.onMethodSelect}
      />
      {user && (
        <ModalDropdownPicker
          placeholder={t('screens.orderMethod.placeholder.selectStore')}
          value={storeLabel}
          disabled={isConfirming}
          onDropdownWillShow={createDropdownOverride(props.onStorePickerPress)}
        />
      )}
      {deliveryAddress && (
        <ModalDropdownPicker
          placeholder={t('screens.orderMethod.placeholder.delivery')}
          value={addressText}
          disabled={isConfirming}
          onDropdownWillShow={createDropdownOverride(props.onDeliveryAddressPress)}
        />
      )}
      <Button
        title={getButtonText(props.continueButtonLabel || method?.code)}
        loading={isConfirming}
        disabled={isConfirming || isChoiceIncomplete}
        onPress={props.onConfirmPress}
      />
    </View>
  );
}
