import { useRef, useState } from 'react';
import { type AddressInput, fetchAddressZip } from '@/api/endpoints/addresses';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import { useFieldForm } from '@/components/forms/field-form';
import { useRequest } from '@/components/hooks/request';
import type { Json } from '@/core/records';
import { AddressService } from '@/services/address/address-service';
import {
  type Address,
  addressFormFields,
  addressRules,
  clearUnfitting,
  getDirtyAddress,
  type OptionTrees,
  type Values,
  withFieldNames,
} from './address-fields';

const AREA = ['countryCode', 'state', 'city', 'district'];
const DECIDE_ZIP = ['countryCode', 'state', 'city'];

interface AddressFormOptions {
  address: Address;
  withMap: boolean;
  /** Gets the address to save, and what the server may hold: the one without changes, and any saved without a reply. */
  onSave: (edited: AddressInput, held: AddressInput[]) => Promise<void>;
}

/** The state of the address form. Option lists, the zip lookup and the map change only the fields concerned. */
export function useAddressForm({ address, withMap, onSave }: AddressFormOptions) {
  const scope = useRequestScope();
  // The field list depends on these values, so they are kept beside the form's own state.
  const [editedArea, setEditedArea] = useState<Values>({});
  const area: Values = { ...address, ...editedArea };
  const latestArea = useRef(area);
  latestArea.current = area;
  const [locked, setLocked] = useState<string[]>([]);
  const zipSuggestion = useRef('');
  const [unanswered, setUnanswered] = useState<Values[]>([]);

  const trees = useRequest((own) => AddressService.getAddressFieldOptionsByCountry(area.countryCode, own), {
    query: area.countryCode,
    enabled: Boolean(area.countryCode),
    onData: (options) => setValues({}, options),
  });
  const fields = addressFormFields({ address, area, options: trees.data, withMap, locked });

  const form = useFieldForm({
    record: 'deliveryAddress',
    fields: fields.map((field) => ({
      ...field,
      unanswered: unanswered.map((sent) => sent[field.name]),
      ...(AREA.includes(field.name) && {
        onChange: (value: Json) => changeArea(field.name, value ?? ''),
      }),
    })),
    rules: () => addressRules(fields),
    onSubmit(values) {
      scope.cancel();
      const untouched = Object.fromEntries(fields.map(({ name, value }) => [name, value]));
      return onSave(
        getDirtyAddress(address, fields, values),
        [untouched, ...unanswered].map((held) => getDirtyAddress(address, fields, held)),
      ).catch((failure) => {
        if (!isRejectedByServer(failure)) setUnanswered((last) => [...last, values]);
        throw withFieldNames(failure);
      });
    },
  });

  /** Sets values and empties the choices that no longer fit; without the areas nothing is known to be wrong. */
  function setValues(values: Values, options: OptionTrees | undefined) {
    const changes = {
      ...values,
      ...(options && clearUnfitting({ ...latestArea.current, ...values }, options)),
    };
    for (const [name, value] of Object.entries(changes)) form.setValue(name, value);
    latestArea.current = { ...latestArea.current, ...changes };
    setEditedArea((last) => ({ ...last, ...changes }));
  }

  function changeArea(name: string, value: string) {
    const isNewCountry = name === 'countryCode' && value !== area.countryCode;
    // None of the old country's areas is on offer in the new one.
    setValues({ [name]: value }, isNewCountry ? {} : trees.data);
    if (isNewCountry) setLocked([]);
    if (DECIDE_ZIP.includes(name)) suggestZip(latestArea.current);
  }

  async function suggestZip({ countryCode, state, city }: Values) {
    const names = AddressService.getAddressFieldKeysByCountry(countryCode).map(({ name }) => name);
    if (!names.includes('zip')) return scope.cancel();
    const reply = await fetchAddressZip({ countryCode, state: state ?? '', city: city ?? '' }, scope).catch(
      () => null,
    );
    const zip = String(reply?.zip ?? '');
    if (!zip || zip === zipSuggestion.current) return;
    zipSuggestion.current = zip;
    form.setValue('zip', zip);
  }

  return {
    form,
    fields,
    /** Only selects need the areas of the country. */
    areasFailure:
      trees.status === 'failed' && fields.some(({ type }) => type === 'select')
        ? { failure: trees.failure, onRetry: trees.reload }
        : undefined,
    /** Takes over what the map has found. What it left empty stays open to the customer. */
    fillFromMap(entries: readonly { name: string; value: string }[]) {
      const known = entries.filter((entry) => fields.some(({ name }) => name === entry.name));
      setValues(Object.fromEntries(known.map(({ name, value }) => [name, value])), trees.data);
      setLocked(known.flatMap(({ name }) => (latestArea.current[name] ? name : [])));
    },
  };
}
