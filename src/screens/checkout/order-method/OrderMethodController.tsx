/*
 * Holds the state of the order method sheet and decides what happens when it opens. The initial
 * state is computed once per mount and leads to a scanner, an immediate confirmation or the
 * visible sheet. After that, the pickers and the method dropdown update the selected choice, from
 * which the choice to show and confirm is derived. Selecting a store also confirms the choice, but
 * only after the sheet has regained the focus.
 */
import { useEffect, useMemo, useState } from 'react';
import { fetchDeliveryAddresses } from '@/api/endpoints/addresses';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import type { DeliveryAddress, Store, StoreOrWarehouse } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { createThemeConfigReader } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { OrderMethodView } from './OrderMethodView';
import {
  ensureOfferedStore,
  getDirectMethods,
  getDropdownMethods,
  getInitialSheetState,
} from './order-method-choice';
import { RETURN_TO_SHEET_PARAMS, useConfirmChoice } from './use-confirm-choice';

interface OrderMethodControllerProps {
  params: ParamsOf<'OrderMethodModal'>;
  availableMethods: readonly AvailableOrderMethod[];
  stores: readonly Store[];
  /** Whether the stores have loaded or failed to load. The sheet needs them to select the initial store. */
  isStoreRequestDone: boolean;
  isLoggedIn: boolean;
  addresses: readonly DeliveryAddress[];
}

const getThemeOption = createThemeConfigReader('screens.orderMethod.storeLocator');

export function OrderMethodController(props: OrderMethodControllerProps) {
  const { params, availableMethods, stores, isStoreRequestDone, isLoggedIn, addresses } = props;
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const scope = useRequestScope();
  const { confirm, isConfirming, isClearingBasket } = useConfirmChoice(params);
  // Later changes to the methods or stores don't recompute this, so they can't overwrite what the
  // customer has selected. A new key from the container does, because it mounts a new controller.
  const [initialState] = useState(() =>
    getInitialSheetState({
      ...params,
      currentMethod: OrderMethodService.getOrderMethod(),
      availableMethods,
      stores,
    }),
  );
  // Only the ID of this address is used. If the address isn't in `addresses`, `choice` has none,
  // but it reappears there as soon as the list contains it.
  const [selectedChoice, setChoice] = useState(initialState.choice);
  // Look up the address again, because it may have been edited or deleted since it was selected.
  const choice = useMemo(
    () => ({ ...selectedChoice, address: addresses.find(({ id }) => id === selectedChoice.address?.id) }),
    [selectedChoice, addresses],
  );
  // Show the sheet in the first frame if possible. Otherwise, the loading state would darken the screen.
  const [isReady, setReady] = useState(isStoreRequestDone && !initialState.shouldAutoConfirm);
  const { method, store, address } = choice;

  // Lets the customer select the scan method if both are possible, and otherwise opens the one
  // that is. Nothing happens if the method supports neither.
  function openScanner(orderMethod: AvailableOrderMethod) {
    const { nfc, qrCode } = orderMethod.selectStoreApproach;
    if (nfc && qrCode) navigator.navigate('ModalDialog', { key: 'selectScanMethod', orderMethod });
    else if (nfc || qrCode) navigator.navigate(nfc ? 'NfcScan' : 'CameraModal', { orderMethod });
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: run this only when the sheet opens
  useEffect(() => {
    // Without the stores, the initial choice may be incomplete. The effect runs again after the
    // remount that follows the store request.
    if (!isStoreRequestDone) return;
    if (initialState.directMethod) openScanner(initialState.directMethod);
    // The loading view stays until the confirmation resolves. If the sheet is still open then, the
    // customer can change the choice.
    if (initialState.shouldAutoConfirm) confirm(initialState.choice).then(() => setReady(true));
  }, []);

  // Confirm the selected store once the store picker has closed.
  const [shouldConfirmStore, setShouldConfirmStore] = useState(false);
  useEffect(() => {
    if (!shouldConfirmStore || !isFocused) return;
    // Reset the flag first, because `choice` and `confirm` are dependencies too: a later change to
    // either would otherwise confirm again.
    setShouldConfirmStore(false);
    confirm(choice);
  }, [shouldConfirmStore, isFocused, confirm, choice]);

  function openStorePicker() {
    navigator.navigate(
      getThemeOption('enableFilter', false) ? 'StoreLocatorFullScreen' : 'StoreLocatorModal',
      {
        mode: 'selectable',
        initScreen: getThemeOption('initScreen', 'list'),
        selectedStore: store,
        filterStoreByCode: method?.enableStores,
        enableWarehouse: Boolean(method?.selectStoreApproach.warehouse),
        // The picker calls this while it still covers the sheet, so the confirmation is only
        // requested here. Selecting `null` clears the store and confirms nothing.
        onSelect(selectedStore: StoreOrWarehouse | null) {
          setChoice((previousChoice) => ({ ...previousChoice, store: selectedStore ?? undefined }));
          setShouldConfirmStore(Boolean(selectedStore));
        },
      },
    );
  }

  const [openAddressPicker, isLoadingAddresses] = useAction(
    async () => {
      if (!isLoggedIn) return navigator.navigate('LoginRegisterModal', RETURN_TO_SHEET_PARAMS);
      // Use the response to check for an empty list below, because the `addresses` of this render
      // may be outdated.
      const { deliveryAddresses } = await fetchDeliveryAddresses({}, scope);
      const onSelect = (selectedAddress?: DeliveryAddress) =>
        setChoice((previousChoice) => ({ ...previousChoice, address: selectedAddress }));
      const title = t('screens.orderMethod.deliveryAddressesTitle');
      navigator.navigate('AddressesModal', { title, selectable: true, selectedAddress: address, onSelect });
      // Replace the empty address list with the address form, so that saving the new address closes the whole
      // modal.
      if (!deliveryAddresses.length)
        navigator.reset('AddressEdit', { selectable: true, onSelect, isModal: true });
    },
    (failure) =>
      openSignInIfRequired(failure, navigator, RETURN_TO_SHEET_PARAMS) || alertErrorMessage(failure),
  );

  // The view reports a selected method as an index, so it must receive the same list that
  // `onMethodSelect` reads. For example, index 1 is the second dropdown method, not the second
  // available one.
  const dropdownMethods = getDropdownMethods(availableMethods);
  return (
    <OrderMethodView
      status={isReady ? 'ready' : 'loading'}
      methods={dropdownMethods}
      directMethods={getDirectMethods(availableMethods)}
      method={method}
      storeLabel={store?.address?.name || store?.name || ''}
      addressText={address?.formattedAddressLines?.join(', ') ?? ''}
      hasStore={Boolean(store)}
      continueButtonLabel={params.continueButtonLabel}
      isConfirming={isConfirming}
      isSpinnerVisible={isClearingBasket || isLoadingAddresses}
      onMethodSelect={(index) =>
        setChoice(ensureOfferedStore({ ...selectedChoice, method: dropdownMethods[index] }, stores))
      }
      onStorePickerPress={openStorePicker}
      onDeliveryAddressPress={openAddressPicker}
      onConfirmPress={() => confirm(choice)}
      onDirectButtonPress={openScanner}
      onBottomSheetRequestClose={() => {
        // Leave the sheet before calling `onCancel`. In the reverse order, going back could undo a
        // navigation that the callback starts.
        navigator.back();
        params.onCancel?.({ navigation: navigator });
      }}
    />
  );
}
