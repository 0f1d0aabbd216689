import { fetchDeliveryAddress, updateDeliveryAddress } from '@/api/endpoints/addresses';
import { newRequestScope } from '@/api/scope';
import { updateDeliveryAddressesAction } from '@/core/actions';
import type { DeliveryAddress } from '@/core/records';
import { stateStore } from '@/core/store';
import { applyNewDefaultAddress } from '@/services/cart/cart-order-method';

/** The field that makes an address the default billing address or the default delivery address. */
export type DefaultAddressField = 'isBilling' | 'isPrimary';

/** Never closes, so that leaving a screen doesn't cancel a change. */
const scope = newRequestScope();

/** Resolves once the latest change has been saved or has failed. */
let latestChange: Promise<void> = Promise.resolve();

const getSelectedAddressId = () => stateStore.getState().orderMethod.orderMethod.deliveryAddress?.id;

/**
 * Updates the field in the Redux store, in case the address list fails to reload. If the field is now set,
 * clears it for all other addresses, because only one address can be the default.
 */
function updateStoredAddresses(field: DefaultAddressField, savedAddress: DeliveryAddress) {
  const addresses = stateStore.getState().userProfile.deliveryAddresses.map((address) => {
    if (address.id === savedAddress.id) return { ...address, [field]: savedAddress[field] };
    return savedAddress[field] ? { ...address, [field]: false } : address;
  });
  stateStore.dispatch(updateDeliveryAddressesAction(addresses));
}

async function saveToggledField(field: DefaultAddressField, address: DeliveryAddress) {
  const selectedAddressId = getSelectedAddressId();
  // Fetch the latest version first. The server accepts only complete addresses, and another device may have
  // changed this address.
  const { deliveryAddress: currentAddress } = await fetchDeliveryAddress({ id: address.id }, scope);
  const definedFields = Object.entries({ ...address, ...currentAddress }).filter(
    ([, value]) => value !== null && value !== undefined,
  );
  const updatedAddress = { ...Object.fromEntries(definedFields), [field]: !address[field] };
  const { deliveryAddress } = await updateDeliveryAddress({ address: updatedAddress }, scope);
  // Keep an address that the customer has selected for an order in the meantime.
  if (field === 'isPrimary' && deliveryAddress.isPrimary && getSelectedAddressId() === selectedAddressId)
    applyNewDefaultAddress(deliveryAddress);
  updateStoredAddresses(field, deliveryAddress);
}

/**
 * Makes the address the default, or stops using it as the default if it already is. Cancels the previous
 * change if that is still running.
 */
export function toggleDefaultAddress(field: DefaultAddressField, address: DeliveryAddress): Promise<void> {
  scope.cancel();
  const change = saveToggledField(field, address);
  latestChange = change.catch(() => {});
  return change;
}

/**
 * Waits for a running change of the default address. Call this before you save an address. The change sends
 * the complete address, so it would overwrite yours.
 */
export const waitForDefaultAddress = () => latestChange;
