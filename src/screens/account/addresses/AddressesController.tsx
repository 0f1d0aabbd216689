import { useEffect, useRef, useState } from 'react';
import { useAction } from '@/components/hooks/action';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { useNavigator } from '@/core/navigator';
import type { DeliveryAddress } from '@/core/records';
import { AddressService } from '@/services/address/address-service';
import { type DefaultAddressField, toggleDefaultAddress } from '@/services/address/default-address';
import { track } from '@/services/analytics/track';
import { AddressesView } from './AddressesView';
import { useAddressPages } from './use-address-pages';

interface AddressesControllerProps {
  addresses: DeliveryAddress[];
  slugName: string;
  selectable: boolean;
  selectedAddress?: Partial<DeliveryAddress> | null;
  onSelect?: (address?: DeliveryAddress) => void;
}

export function AddressesController(props: AddressesControllerProps) {
  const { addresses, slugName, selectable, selectedAddress, onSelect } = props;
  const navigator = useNavigator<'AddressesHome'>();
  const { list, isLoaded, refreshing, onRefresh } = useAddressPages();

  // biome-ignore lint/correctness/useExhaustiveDependencies: track only when the screen opens
  useEffect(() => {
    if (selectable) track('trackCheckoutDeliveryAddress', { slugName });
  }, []);

  const [manualSelection, setManualSelection] = useState(selectedAddress);
  const selection = addresses.length === 1 ? addresses[0] : manualSelection;
  const listedSelection = addresses.find(({ id }) => id === selection?.id);
  const lastListedIdRef = useRef<number>(undefined);
  if (listedSelection) lastListedIdRef.current = listedSelection.id;

  const selectAndGoBack = useStableCallback((address?: DeliveryAddress) => {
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

  const [toggleDefault, isSavingDefault] = useAction((field: DefaultAddressField, address: DeliveryAddress) =>
    // Refresh even after a failure: the server may have saved the change without sending a response.
    toggleDefaultAddress(field, address).finally(() => onRefresh({ silent: true })),
  );

  const openAddressForm = (address?: DeliveryAddress) =>
    navigator.navigate('AddressEdit', { address, selectable, onRefresh });

  // In selection mode, show the add button in the header, because the footer has the Continue button.
  const hasAddButtonInHeader = selectable && isLoaded && addresses.length > 0;
  useEffect(() => {
    // Select a new address at once, because customers add an address here in order to use it.
    const addAddress = () =>
      navigator.navigate('AddressEdit', { selectable: true, onSelect: selectAndGoBack });
    navigator.setParams({ onAddAddress: hasAddButtonInHeader ? addAddress : undefined });
  }, [navigator, hasAddButtonInHeader, selectAndGoBack]);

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
      isSavingDefault={isSavingDefault}
      onToggleDefault={toggleDefault}
      onContinue={onContinue}
    />
  );
}
