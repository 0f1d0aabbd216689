import { useRef } from 'react';
import {
  type AddressInput,
  createDeliveryAddress,
  deleteDeliveryAddress,
  fetchDeliveryAddress,
  fetchDeliveryAddressesAll,
  updateDeliveryAddress,
} from '@/api/endpoints/addresses';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import { isNotFound } from '@/core/api-error';
import { stateStore } from '@/core/store';
import { waitForDefaultAddress } from '@/services/address/default-address';
import { mergeChanges } from './address-fields';

const IDENTIFYING_FIELDS = ['firstName', 'lastName', 'district', 'streetLine1', 'streetLine2'] as const;

const isSameAddress = (address: AddressInput, other: AddressInput) =>
  IDENTIFYING_FIELDS.every((name) => (address[name] ?? '').trim() === (other[name] ?? '').trim());

/** Returns functions that save and delete an address. Both are safe to retry if there was no response. */
export function useAddressWrites() {
  const scope = useRequestScope();
  /** A new address whose creation is unconfirmed. Its ID is added once the address is found on the server. */
  const unconfirmedAddressRef = useRef<AddressInput>(undefined);

  async function findCreatedAddress(sentAddress: AddressInput) {
    const existingIds = stateStore.getState().userProfile.deliveryAddresses.map(({ id }) => id);
    const { deliveryAddresses } = await fetchDeliveryAddressesAll({}, scope);
    return deliveryAddresses.find(
      (address) => !existingIds.includes(address.id) && isSameAddress(address, sentAddress),
    );
  }

  /**
   * Creates or updates the address. `baseVersions` are all versions that the server may currently have: the
   * original address and those from unconfirmed attempts.
   */
  async function save(address: AddressInput, baseVersions: readonly AddressInput[]) {
    await waitForDefaultAddress();
    const unconfirmedAddress = unconfirmedAddressRef.current;
    const id =
      address.id ??
      unconfirmedAddress?.id ??
      (unconfirmedAddress && (await findCreatedAddress(unconfirmedAddress))?.id);
    // Store the ID, because the update below may change the fields that `findCreatedAddress` compares.
    if (unconfirmedAddress) unconfirmedAddressRef.current = { ...unconfirmedAddress, id };
    try {
      if (id) {
        const mergedAddress = address.id
          ? mergeChanges((await fetchDeliveryAddress({ id }, scope)).deliveryAddress, address, baseVersions)
          : address;
        return (await updateDeliveryAddress({ address: { ...mergedAddress, id } }, scope)).deliveryAddress;
      }
    } catch (failure) {
      // If another device has deleted the address in the meantime, create it again below.
      if (!isNotFound(failure)) throw failure;
    }
    try {
      return (await createDeliveryAddress({ address: { ...address, id: undefined } }, scope)).deliveryAddress;
    } catch (failure) {
      if (!isRejectedByServer(failure)) unconfirmedAddressRef.current = address;
      throw failure;
    }
  }

  async function remove(id: number) {
    await deleteDeliveryAddress({ id }, scope).catch((failure) => {
      if (!isNotFound(failure)) throw failure;
    });
  }

  return { save, remove };
}
