import { useEffect, useMemo, useState } from 'react';
import { fetchDeliveryAddresses } from '@/api/endpoints/addresses';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import type { DeliveryAddress, Store, StoreChoice } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { createThemeConfigReader } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { directMethods, dropdownMethods, openingOf, withFittingStore } from './choice';
import { OrderMethodView } from './OrderMethodView';
import { BACK_TO_SHEET, useConfirm } from './use-confirm';

interface OrderMethodControllerProps {
  params: ParamsOf<'OrderMethodModal'>;
  available: readonly AvailableOrderMethod[];
  stores: readonly Store[];
  /** The stores have been loaded, or have failed to. The opening checks need them. */
  areStoresSettled: boolean;
  isLoggedIn: boolean;
  addresses: readonly DeliveryAddress[];
}

const locatorConfig = createThemeConfigReader('screens.orderMethod.storeLocator');

export function OrderMethodController(props: OrderMethodControllerProps) {
  const { params, available, stores, areStoresSettled, isLoggedIn, addresses } = props;
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const scope = useRequestScope();
  const { confirm, isConfirming, isClearing } = useConfirm(params);
  const [opening] = useState(() =>
    openingOf({ ...params, current: OrderMethodService.getOrderMethod(), available, stores }),
  );
  const [chosen, setChoice] = useState(opening.choice);
  // The address may have been edited or deleted since it was chosen.
  const choice = useMemo(
    () => ({ ...chosen, address: addresses.find(({ id }) => id === chosen.address?.id) }),
    [chosen, addresses],
  );
  const [areChecksDone, setChecksDone] = useState(false);
  const { method, store, address } = choice;

  function openScanner(orderMethod: AvailableOrderMethod) {
    const { nfc, qrCode } = orderMethod.selectStoreApproach;
    if (nfc && qrCode) navigator.navigate('ModalDialog', { key: 'selectScanMethod', orderMethod });
    else if (nfc || qrCode) navigator.navigate(nfc ? 'NfcScan' : 'CameraModal', { orderMethod });
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the sheet opens
  useEffect(() => {
    if (!areStoresSettled) return;
    if (opening.direct) openScanner(opening.direct);
    if (opening.appliesAtOnce) confirm(opening.choice).then(() => setChecksDone(true));
    else setChecksDone(true);
  }, []);

  // A store from the picker is confirmed as soon as the picker has closed.
  const [isStorePicked, setStorePicked] = useState(false);
  useEffect(() => {
    if (!isStorePicked || !isFocused) return;
    setStorePicked(false);
    confirm(choice);
  }, [isStorePicked, isFocused, confirm, choice]);

  function pickStore() {
    navigator.navigate(
      locatorConfig('enableFilter', false) ? 'StoreLocatorFullScreen' : 'StoreLocatorModal',
      {
        mode: 'selectable',
        initScreen: locatorConfig('initScreen', 'list'),
        selectedStore: store,
        filterStoreByCode: method?.enableStores,
        enableWarehouse: Boolean(method?.selectStoreApproach.warehouse),
        onSelect(picked: StoreChoice | null) {
          setChoice((last) => ({ ...last, store: picked ?? undefined }));
          setStorePicked(Boolean(picked));
        },
      },
    );
  }

  const [pickAddress, isLoadingAddresses] = useAction(
    async () => {
      if (!isLoggedIn) return navigator.navigate('LoginRegisterModal', BACK_TO_SHEET);
      const { deliveryAddresses } = await fetchDeliveryAddresses({}, scope);
      const onSelect = (picked?: DeliveryAddress) => setChoice((last) => ({ ...last, address: picked }));
      const title = t('screens.orderMethod.deliveryAddressesTitle');
      navigator.navigate('AddressesModal', { title, selectable: true, selectedAddress: address, onSelect });
      // As the modal's only screen, the form closes the whole modal when it is done.
      if (!deliveryAddresses.length) navigator.reset('AddressEdit', { onSelect, isModal: true });
    },
    (failure) => openSignInIfRequired(failure, navigator, BACK_TO_SHEET) || alertErrorMessage(failure),
  );

  const methods = dropdownMethods(available);
  return (
    <OrderMethodView
      status={areChecksDone ? 'ready' : 'loading'}
      methods={methods}
      directMethods={directMethods(available)}
      method={method}
      storeLabel={store?.address?.name || store?.name || ''}
      addressText={address?.formattedAddressLines?.join(', ') ?? ''}
      hasStore={Boolean(store)}
      continueButtonLabel={params.continueButtonLabel}
      isConfirming={isConfirming}
      isCovered={isClearing || isLoadingAddresses}
      onMethodSelect={(index) => setChoice(withFittingStore({ ...chosen, method: methods[index] }, stores))}
      onStorePickerPress={pickStore}
      onDeliveryAddressPress={pickAddress}
      onConfirmPress={() => confirm(choice)}
      onDirectButtonPress={openScanner}
      onBottomSheetRequestClose={() => {
        navigator.back();
        params.onCancel?.({ navigation: navigator });
      }}
    />
  );
}
