import { useState } from 'react';
import { Keyboard } from 'react-native';
import { getErrorText } from '@/components/forms/form-input';
import { useAction } from '@/components/hooks/action';
import { addAddressAction, removeAddressAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import type { Country, DeliveryAddress } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { useAppDispatch } from '@/core/store';
import { applyNewDefaultAddress } from '@/services/cart/cart-order-method';
import { AddressEditView } from './AddressEditView';
import type { Address } from './address-fields';
import { AddressEditMapController } from './map/AddressEditMapController';
import { useAddressForm } from './use-address-form';
import { useAddressWrites } from './use-address-writes';

interface AddressEditControllerProps extends Pick<ParamsOf<'AddressEdit'>, 'onRefresh' | 'onSelect'> {
  address: Address;
  defaultDeliveryCountry: Country;
  latLongAreMandatory: boolean;
  isModal: boolean;
  selectable: boolean;
}

export function AddressEditController(props: AddressEditControllerProps) {
  const { address, latLongAreMandatory, selectable, onRefresh, onSelect } = props;
  const { id } = address;
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const addressWrites = useAddressWrites();
  const [isMapBusy, setMapBusy] = useState(false);

  function finishEditing(savedAddress?: DeliveryAddress) {
    onRefresh?.({ silent: true });
    onSelect?.(savedAddress);
    navigator.back();
  }

  const { form, fields, areasFailure, onPinMove, fillFromMap } = useAddressForm({
    address,
    withMap: latLongAreMandatory,
    async onSave(editedAddress, originalAddress) {
      const deliveryAddress = await addressWrites.save(editedAddress, originalAddress).catch((failure) => {
        // Refresh the address list: the server may have saved the changes even though the request failed.
        onRefresh?.({ silent: true });
        throw failure;
      });
      const isNewDefault = editedAddress.isPrimary && !address.isPrimary;
      if (isNewDefault && !selectable) applyNewDefaultAddress(deliveryAddress);
      dispatch(addAddressAction(deliveryAddress));
      finishEditing(deliveryAddress);
    },
  });

  const [deleteAddress, deleting] = useAction(async (addressId: number) => {
    Keyboard.dismiss();
    await addressWrites.remove(addressId);
    dispatch(removeAddressAction({ id: addressId }));
    finishEditing();
  });

  const allFields = form.fields.map((field, index) => ({ ...field, section: fields[index]!.section }));
  const visibleFields = allFields.filter(({ section }) => section !== 'hidden');
  // Don't disable the Save button for server errors. Changing another field may have resolved them.
  const hasErrors = !form.isValid && visibleFields.some(({ errors }) => getErrorText(errors));

  const isBusy = form.isSubmitting || deleting || isMapBusy;
  const formProps = {
    fields: visibleFields,
    areasFailure,
    positionError: getErrorText(
      allFields.find(({ section, errors }) => section === 'hidden' && errors)?.errors,
    ),
    // After an unconfirmed save, let the customer save the original values again.
    canSave: (form.isDirty || addressWrites.hasUnconfirmedSave) && !hasErrors && !isBusy,
    saving: form.isSubmitting,
    deleting,
    onSave() {
      Keyboard.dismiss();
      form.submit();
    },
    onDisabledSave: isBusy ? undefined : form.explainDisabledSubmit,
    onDelete: id ? () => deleteAddress(id) : undefined,
  };

  if (!latLongAreMandatory) return <AddressEditView mode="plain" form={formProps} />;
  return (
    <AddressEditView
      mode="map"
      form={formProps}
      isEdit={Boolean(id)}
      isModal={props.isModal}
      isMapBusy={isMapBusy}
      renderMap={(sheet) => (
        <AddressEditMapController
          {...sheet}
          value={address}
          defaultDeliveryCountry={props.defaultDeliveryCountry}
          onPinMove={onPinMove}
          onChange={fillFromMap}
          onError={() => form.setErrors({})}
          onProcessing={setMapBusy}
        />
      )}
    />
  );
}
