import { useEffect, useRef, useState } from 'react';
import { fetchDeliveryAddress, updateDeliveryAddress } from '@/api/endpoints/addresses';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { updateDeliveryAddressesAction } from '@/core/actions';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { DeliveryAddress } from '@/core/records';
import { stateStore } from '@/core/store';
import { AddressService } from '@/services/address/address-service';
import { track } from '@/services/analytics/track';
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

/** Shows a changed flag without waiting for the reload, which may fail. Only one address can have it. */
function storeFlag(flag: AddressFlag, saved: DeliveryAddress) {
  const addresses = stateStore.getState().userProfile.deliveryAddresses.map((address) => {
    if (address.id === saved.id) return { ...address, [flag]: saved[flag] };
    return saved[flag] ? { ...address, [flag]: false } : address;
  });
  stateStore.dispatch(updateDeliveryAddressesAction(addresses));
}

export function AddressesController(props: AddressesControllerProps) {
  const { addresses, slugName, selectable, selectedAddress, onSelect } = props;
  const navigator = useNavigator<'AddressesHome'>();
  const scope = useRequestScope();
  const { list, isLoaded, refreshing, onRefresh } = useAddressPages();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    if (selectable) track('trackCheckoutDeliveryAddress', { slugName });
  }, []);

  const [chosen, setChosen] = useState(selectedAddress);
  const selection = addresses.length === 1 ? addresses[0] : chosen;
  const listed = addresses.find(({ id }) => id === selection?.id);
  const lastListedId = useRef<number>(undefined);
  if (listed) lastListedId.current = listed.id;

  const [handBack] = useAction((address?: DeliveryAddress) => {
    onSelect?.(address);
    navigator.back();
  });
  function onContinue() {
    // An address that was never listed may be on a page that has not come yet.
    const isToCome = list.hasMore && selection?.id !== lastListedId.current;
    handBack(listed ?? (isToCome && selection?.id ? (selection as DeliveryAddress) : undefined));
  }

  const [onChangeAddress] = useAction(async (flag: AddressFlag, address: DeliveryAddress) => {
    try {
      // The server takes only whole addresses, and another device may have changed this one since it was listed.
      const { deliveryAddress: latest } = await fetchDeliveryAddress({ id: address.id }, scope);
      const fields = Object.entries({ ...address, ...latest }).filter(
        ([, value]) => value !== null && value !== undefined,
      );
      const changed = { ...Object.fromEntries(fields), [flag]: !address[flag] };
      const { deliveryAddress } = await updateDeliveryAddress({ address: changed }, scope);
      storeFlag(flag, deliveryAddress);
    } finally {
      // Also after a failure, since the server may have made the change without a reply.
      onRefresh({ silent: true });
    }
  });

  const openForm = (address?: DeliveryAddress) => navigator.navigate('AddressEdit', { address, onRefresh });

  // In selection mode the footer holds Continue, so the header offers a new address.
  const [added, setAdded] = useState<DeliveryAddress>();
  const addsInHeader = selectable && isLoaded && addresses.length > 0;
  useEffect(() => {
    const add = () => navigator.navigate('AddressEdit', { onSelect: setAdded });
    navigator.setParams({ onAddAddress: addsInHeader ? add : undefined });
  }, [navigator, addsInHeader]);
  // An address typed here is meant to be used, so it is handed back as soon as the form has closed.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (added && isFocused) handBack(added);
  }, [added, isFocused, handBack]);

  if (list.status === 'failed')
    return <AddressesView status="failed" failure={list.failure} onRetry={list.refresh} />;
  if (!isLoaded) return <AddressesView status="loading" />;
  const shared = { refreshing, onRefresh: () => onRefresh(), onAddNewAddress: () => openForm() };
  if (!addresses.length) return <AddressesView status="empty" {...shared} />;
  return (
    <AddressesView
      status="ready"
      {...shared}
      addresses={addresses}
      list={list}
      selectable={selectable}
      selectedId={selection?.id}
      isBillingEnabled={AddressService.isBillingAddressEnabled()}
      onSelectItem={setChosen}
      onPressItem={openForm}
      onChangeAddress={onChangeAddress}
      onContinue={onContinue}
    />
  );
}
