import { useState } from 'react';
import { Keyboard } from 'react-native';
import { getErrorText } from '@/components/forms/form-input';
import { useAction } from '@/components/hooks/action';
import { addAddressAction, removeAddressAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import type { Country, DeliveryAddress } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { useAppDispatch } from '@/core/store';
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
}

export function AddressEditController(props: AddressEditControllerProps) {
  const { address, latLongAreMandatory, onRefresh, onSelect } = props;
  const { id } = address;
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const writes = useAddressWrites();
  const [isMapBusy, setMapBusy] = useState(false);

  function finish(saved?: DeliveryAddress) {
    onRefresh?.({ silent: true });
    onSelect?.(saved);
    navigator.back();
  }

  const { form, fields, areasFailure, fillFromMap } = useAddressForm({
    address,
    withMap: latLongAreMandatory,
    async onSave(edited, held) {
      const deliveryAddress = await writes.save(edited, held).catch((failure) => {
        // The server may have changed it without a reply, and orders would go to a place that the list does not show.
        if (id) onRefresh?.({ silent: true });
        throw failure;
      });
      dispatch(addAddressAction(deliveryAddress));
      finish(deliveryAddress);
    },
  });

  const [remove, deleting] = useAction(async (addressId: number) => {
    Keyboard.dismiss();
    await writes.remove(addressId);
    dispatch(removeAddressAction({ id: addressId }));
    finish();
  });

  const rows = form.fields.map((field, index) => ({ ...field, section: fields[index]!.section }));
  const shown = rows.filter(({ section }) => section !== 'hidden');
  // A field that the server has refused may be right once another one is changed.
  const hasErrors = !form.isValid && shown.some(({ errors }) => getErrorText(errors));

  const isBusy = form.isSubmitting || deleting || isMapBusy;
  const formProps = {
    fields: shown,
    areasFailure,
    positionError: getErrorText(rows.find(({ section, errors }) => section === 'hidden' && errors)?.errors),
    canSave: form.isDirty && !hasErrors && !isBusy,
    saving: form.isSubmitting,
    deleting,
    onSave() {
      Keyboard.dismiss();
      form.submit();
    },
    onDisabledSave: isBusy ? undefined : form.explain,
    onDelete: id ? () => remove(id) : undefined,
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
          onChange={fillFromMap}
          onError={() => form.setErrors({})}
          onProcessing={setMapBusy}
        />
      )}
    />
  );
}
