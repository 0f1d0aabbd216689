import { useState } from 'react';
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
  /** The form's versions from attempts that got no response. The server may have saved any of them. */
  const [unconfirmedVersions, setUnconfirmedVersions] = useState<AddressInput[]>([]);
  /** The IDs of the addresses that existed when the form was opened. */
  const [existingIds] = useState(() =>
    stateStore.getState().userProfile.deliveryAddresses.map(({ id }) => id),
  );

  /** Finds a new address that the server has saved even though there was no response. */
  async function findCreatedAddress() {
    if (!unconfirmedVersions.length) return undefined;
    const { deliveryAddresses } = await fetchDeliveryAddressesAll({}, scope);
    return deliveryAddresses.find(
      (address) =>
        !existingIds.includes(address.id) &&
        unconfirmedVersions.some((version) => isSameAddress(address, version)),
    );
  }

  /** Returns undefined if another device has deleted the address. */
  async function fetchAddress(id: number) {
    try {
      return (await fetchDeliveryAddress({ id }, scope)).deliveryAddress;
    } catch (failure) {
      if (!isNotFound(failure)) throw failure;
    }
  }

  /** Updates the address, or creates it if the server doesn't have it. */
  async function save(editedAddress: AddressInput, originalAddress: AddressInput) {
    await waitForDefaultAddress();
    const { id } = editedAddress;
    try {
      const serverAddress = (id && (await fetchAddress(id))) || (await findCreatedAddress());
      if (!serverAddress)
        return (await createDeliveryAddress({ address: editedAddress }, scope)).deliveryAddress;
      const address = mergeChanges(serverAddress, editedAddress, [originalAddress, ...unconfirmedVersions]);
      return (await updateDeliveryAddress({ address }, scope)).deliveryAddress;
    } catch (failure) {
      if (!isRejectedByServer(failure)) setUnconfirmedVersions((versions) => [...versions, editedAddress]);
      throw failure;
    }
  }

  async function remove(id: number) {
    await waitForDefaultAddress();
    await deleteDeliveryAddress({ id }, scope).catch((failure) => {
      if (!isNotFound(failure)) throw failure;
    });
  }

  return { save, remove, hasUnconfirmedSave: unconfirmedVersions.length > 0 };
}
