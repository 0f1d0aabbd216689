import { useRef, useState } from 'react';
import { type AddressInput, fetchAddressZip } from '@/api/endpoints/addresses';
import { useRequestScope } from '@/api/scope';
import { useFieldForm } from '@/components/forms/field-form';
import { useRequest } from '@/components/hooks/request';
import type { Json } from '@/core/records';
import { useLatest } from '@/platform/use-latest';
import { AddressService } from '@/services/address/address-service';
import {
  type Address,
  type AddressValues,
  type AreaOptions,
  getAddressFormFields,
  getAddressRules,
  getAreasToClear,
  getDirtyAddress,
  renameCountryError,
} from './address-fields';

const AREA_FIELDS = ['countryCode', 'state', 'city', 'district'];
const ZIP_LOOKUP_FIELDS = ['countryCode', 'state', 'city'];

interface AddressFormOptions {
  address: Address;
  withMap: boolean;
  onSave: (editedAddress: AddressInput, originalAddress: AddressInput) => Promise<void>;
}

/** Manages the address form, including area options, zip suggestions and addresses from the map. */
export function useAddressForm({ address, withMap, onSave }: AddressFormOptions) {
  const scope = useRequestScope();
  // Keep the area values outside `useFieldForm`, because its list of fields depends on them.
  const [editedAreaValues, setEditedAreaValues] = useState<AddressValues>({});
  const areaValues: AddressValues = { ...address, ...editedAreaValues };
  const areaValuesRef = useLatest(areaValues);
  // If a saved address has a position, let only the map change its street. Otherwise, customers could enter a new
  // street and leave the position at their old home.
  const initialLockedFields =
    withMap && address.lat && address.long && address.streetLine2 ? ['streetLine2'] : [];
  const [lockedFields, setLockedFields] = useState(initialLockedFields);
  const zipSuggestionRef = useRef('');

  const areaOptionsRequest = useRequest(
    (requestScope) => AddressService.getAddressFieldOptionsByCountry(areaValues.countryCode, requestScope),
    {
      query: areaValues.countryCode,
      enabled: Boolean(areaValues.countryCode),
      onData: (areaOptions) => setValues({}, areaOptions),
    },
  );
  const fields = getAddressFormFields({
    address,
    areaValues,
    areaOptions: areaOptionsRequest.data,
    withMap,
    lockedFields,
  });

  const form = useFieldForm({
    record: 'deliveryAddress',
    fields: fields.map((field) => ({
      ...field,
      ...(AREA_FIELDS.includes(field.name) && {
        onChange: (value: Json) => changeArea(field.name, value ?? ''),
      }),
      // Cancel the zip lookup, so that the suggestion doesn't replace what the customer types.
      ...(field.name === 'zip' && { onChange: () => scope.cancel() }),
    })),
    rules: () => getAddressRules(fields),
    onSubmit(values) {
      scope.cancel();
      const originalValues = Object.fromEntries(fields.map(({ name, value }) => [name, value]));
      return onSave(
        getDirtyAddress(address, fields, values),
        getDirtyAddress(address, fields, originalValues),
      ).catch((failure) => {
        throw renameCountryError(failure);
      });
    },
  });

  /** The form's values when the customer last moved the map's pin, or when the form was opened. */
  const valuesAtPinMoveRef = useRef(form.values);

  /**
   * Sets the form's values, and clears selected areas that are missing from `areaOptions`. Clears nothing if
   * `areaOptions` is undefined.
   */
  function setValues(values: AddressValues, areaOptions: AreaOptions | undefined) {
    const changes = {
      ...values,
      ...(areaOptions && getAreasToClear({ ...areaValuesRef.current, ...values }, areaOptions)),
    };
    for (const [name, value] of Object.entries(changes)) form.setValue(name, value);
    areaValuesRef.current = { ...areaValuesRef.current, ...changes };
    setEditedAreaValues((previous) => ({ ...previous, ...changes }));
  }

  function changeArea(name: string, value: string) {
    if (name === 'countryCode' && value !== areaValues.countryCode) {
      // Clear selected areas, and saved areas for which the address's original country has no field. Keep typed
      // areas, because customers may select the country last.
      const staleAreas = ['state', 'city', 'district'].filter((area) => {
        const field = fields.find((item) => item.name === area);
        return field ? field.type === 'select' : areaValues.countryCode === address.countryCode;
      });
      // Pass empty options to also clear typed areas that have to be selected from a list in the new country.
      setValues({ ...Object.fromEntries(staleAreas.map((area) => [area, ''])), [name]: value }, {});
      // Keep the street unlocked if the map found no street and the customer has to enter it.
      setLockedFields((names) => names.filter((item) => initialLockedFields.includes(item)));
    } else setValues({ [name]: value }, areaOptionsRequest.data);
    if (ZIP_LOOKUP_FIELDS.includes(name)) suggestZip(areaValuesRef.current);
  }

  async function suggestZip({ countryCode, state, city }: AddressValues) {
    const fieldNames = AddressService.getAddressFieldKeysByCountry(countryCode).map(({ name }) => name);
    if (!fieldNames.includes('zip')) return scope.cancel();
    const response = await fetchAddressZip(
      { countryCode, state: state ?? '', city: city ?? '' },
      scope,
    ).catch(() => null);
    const zip = String(response?.zip ?? '');
    if (!zip || zip === zipSuggestionRef.current) return;
    zipSuggestionRef.current = zip;
    form.setValue('zip', zip);
  }

  return {
    form,
    fields,
    /** Set if the area options failed to load and the form has select fields that need them. */
    areasFailure:
      areaOptionsRequest.status === 'failed' && fields.some(({ type }) => type === 'select')
        ? { failure: areaOptionsRequest.failure, onRetry: areaOptionsRequest.reload }
        : undefined,
    onPinMove() {
      valuesAtPinMoveRef.current = form.values;
    },
    /**
     * Fills in the address from the map and locks the filled fields. Empty fields stay editable. Keeps what the
     * customer has entered since the pin moved, such as the flat number, unless it has to match the pin.
     */
    fillFromMap(entries: readonly { name: string; value: string }[]) {
      const entriesToFill = entries.filter(({ name, value }) => {
        // `streetLine1` also contains the flat number, which the map doesn't know.
        const mustMatchPin = Boolean(value) && name !== 'streetLine1';
        const isEdited = form.values[name] !== valuesAtPinMoveRef.current[name];
        return fields.some((field) => field.name === name) && (mustMatchPin || !isEdited);
      });
      setValues(
        Object.fromEntries(entriesToFill.map(({ name, value }) => [name, value])),
        areaOptionsRequest.data,
      );
      setLockedFields(entriesToFill.flatMap(({ name }) => (areaValuesRef.current[name] ? name : [])));
    },
  };
}
