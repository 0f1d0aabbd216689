import { useEffect, useRef, useState } from 'react';
import { fetchDeliveryAddress, updateDeliveryAddress } from '@/api/endpoints/addresses';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { updateDeliveryAddressesAction } from '@/core/actions';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { DeliveryAddress } from '@/core/records';
import { stateStore } from '@/core/store';
import { AddressService } from '@/services/address/address-service';
import { track } from '@/services/analytics/track';
import { applyNewDefaultAddress } from '@/services/cart/cart-order-method';
import { AddressesView } from './AddressesView';
import type { AddressFlag } from './AddressListItem';
import { useAddressPages } from './use-address-pages';

interface AddressesControllerProps {
  addresses: DeliveryAddress[];
  slugName: string;
  selectable: boolean;
  selectedAddress?: Partial<DeliveryAddress> | null;
  onSelect?: (address?: DeliveryAddress) => void;
}

/** The requests of the latest change, which finish even if the screen has closed. */
let changeScope: RequestScope | undefined;

const getSelectedAddressId = () => stateStore.getState().orderMethod.orderMethod.deliveryAddress?.id;

/**
 * Updates the saved address's `flag` in the Redux store, in case the address list fails to reload. If the
 * flag is now set, clears it for all other addresses, because only one address can be the default.
 */
function updateStoredFlag(flag: AddressFlag, savedAddress: DeliveryAddress) {
  const addresses = stateStore.getState().userProfile.deliveryAddresses.map((address) => {
    if (address.id === savedAddress.id) return { ...address, [flag]: savedAddress[flag] };
    return savedAddress[flag] ? { ...address, [flag]: false } : address;
  });
  stateStore.dispatch(updateDeliveryAddressesAction(addresses));
}

export function AddressesController(props: AddressesControllerProps) {
  const { addresses, slugName, selectable, selectedAddress, onSelect } = props;
  const navigator = useNavigator<'AddressesHome'>();
  const { list, isLoaded, refreshing, onRefresh } = useAddressPages();

  // biome-ignore lint/correctness/useExhaustiveDependencies: track only when the screen opens
  useEffect(() => {
    if (selectable) track('trackCheckoutDeliveryAddress', { slugName });
  }, []);

  // A change from the previous visit may still be pending. Cancel it before the next change, which it could
  // overwrite.
  const [previousScope] = useState(() => changeScope);

  const [manualSelection, setManualSelection] = useState(selectedAddress);
  const selection = addresses.length === 1 ? addresses[0] : manualSelection;
  const listedSelection = addresses.find(({ id }) => id === selection?.id);
  const lastListedIdRef = useRef<number>(undefined);
  if (listedSelection) lastListedIdRef.current = listedSelection.id;

  const [selectAndGoBack] = useAction((address?: DeliveryAddress) => {
    onSelect?.(address);
    navigator.back();
  });
  function onContinue() {
    // Keep the selected address if the list has never contained it, because the address may be on a page that
    // hasn't loaded yet.
    const mayBeOnLaterPage = list.hasMore && selection?.id !== lastListedIdRef.current;
    selectAndGoBack(
      listedSelection ?? (mayBeOnLaterPage && selection?.id ? (selection as DeliveryAddress) : undefined),
    );
  }

  const [onChangeAddress] = useAction(async (flag: AddressFlag, address: DeliveryAddress) => {
    previousScope?.close();
    // Use a separate request scope, so that closing the screen doesn't cancel the change.
    const scope = newRequestScope();
    changeScope = scope;
    const selectedAddressId = getSelectedAddressId();
    try {
      // Fetch the latest version first. The server accepts only complete addresses, and another device may
      // have changed this address.
      const { deliveryAddress: currentAddress } = await fetchDeliveryAddress({ id: address.id }, scope);
      const definedFields = Object.entries({ ...address, ...currentAddress }).filter(
        ([, value]) => value !== null && value !== undefined,
      );
      const updatedAddress = { ...Object.fromEntries(definedFields), [flag]: !address[flag] };
      const { deliveryAddress } = await updateDeliveryAddress({ address: updatedAddress }, scope);
      // Keep an address that the customer has selected for an order in the meantime.
      if (flag === 'isPrimary' && deliveryAddress.isPrimary && getSelectedAddressId() === selectedAddressId)
        applyNewDefaultAddress(deliveryAddress);
      updateStoredFlag(flag, deliveryAddress);
    } finally {
      // Refresh even after a failure: the server may have saved the change without sending a response.
      onRefresh({ silent: true });
    }
  });

  function openAddressForm(address?: DeliveryAddress) {
    previousScope?.close();
    navigator.navigate('AddressEdit', { address, selectable, onRefresh });
  }

  // In selection mode, show the add button in the header, because the footer has the Continue button.
  const [addedAddress, setAddedAddress] = useState<DeliveryAddress>();
  const hasAddButtonInHeader = selectable && isLoaded && addresses.length > 0;
  useEffect(() => {
    const addAddress = () =>
      navigator.navigate('AddressEdit', { selectable: true, onSelect: setAddedAddress });
    navigator.setParams({ onAddAddress: hasAddButtonInHeader ? addAddress : undefined });
  }, [navigator, hasAddButtonInHeader]);
  // Select a newly added address and go back once the form has closed, because customers add an address here
  // in order to use it.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (addedAddress && isFocused) selectAndGoBack(addedAddress);
  }, [addedAddress, isFocused, selectAndGoBack]);

  if (list.status === 'failed')
    return <AddressesView status="failed" failure={list.failure} onRetry={list.refresh} />;
  if (!isLoaded) return <AddressesView status="loading" />;
  const sharedProps = { refreshing, onRefresh: () => onRefresh(), onAddNewAddress: () => openAddressForm() };
  if (!addresses.length) return <AddressesView status="empty" {...sharedProps} />;
  return (
    <AddressesView
      status="ready"
      {...sharedProps}
      addresses={addresses}
      list={list}
      selectable={selectable}
      selectedId={selection?.id}
      isBillingEnabled={AddressService.isBillingAddressEnabled()}
      onSelectItem={setManualSelection}
      onPressItem={openAddressForm}
      onChangeAddress={onChangeAddress}
      onContinue={onContinue}
    />
  );
}
