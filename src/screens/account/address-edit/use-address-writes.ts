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
import { withChanges } from './address-fields';

const IDENTIFYING = ['firstName', 'lastName', 'district', 'streetLine1', 'streetLine2'] as const;

const isSame = (one: AddressInput, other: AddressInput) =>
  IDENTIFYING.every((name) => (one[name] ?? '').trim() === (other[name] ?? '').trim());

/** Saving and deleting that are safe to try again after a reply was lost. */
export function useAddressWrites() {
  const scope = useRequestScope();
  /** A new address that the server may have stored although no reply came; with an id once it was found there. */
  const unanswered = useRef<AddressInput>(undefined);

  async function findStored(sent: AddressInput) {
    const known = stateStore.getState().userProfile.deliveryAddresses.map(({ id }) => id);
    const { deliveryAddresses } = await fetchDeliveryAddressesAll({}, scope);
    return deliveryAddresses.find((address) => !known.includes(address.id) && isSame(address, sent));
  }

  /** `held` are the address with which the form has opened, and those that it has saved without a reply. */
  async function save(address: AddressInput, held: readonly AddressInput[]) {
    const lost = unanswered.current;
    const id = address.id ?? lost?.id ?? (lost && (await findStored(lost))?.id);
    // By its texts it cannot be found again if the reply to this save is lost, too.
    if (lost) unanswered.current = { ...lost, id };
    try {
      if (id) {
        const changed = address.id
          ? withChanges((await fetchDeliveryAddress({ id }, scope)).deliveryAddress, address, held)
          : address;
        return (await updateDeliveryAddress({ address: { ...changed, id } }, scope)).deliveryAddress;
      }
    } catch (failure) {
      // Another device has deleted it meanwhile, and what was typed here is stored anew.
      if (!isNotFound(failure)) throw failure;
    }
    try {
      return (await createDeliveryAddress({ address: { ...address, id: undefined } }, scope)).deliveryAddress;
    } catch (failure) {
      if (!isRejectedByServer(failure)) unanswered.current = address;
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
