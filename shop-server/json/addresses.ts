/*
 * Converts a stored delivery address to JSON with readable address lines. Area codes are looked up
 * only among the areas of the address's own country, and empty lines are dropped.
 */
import { statesByCountry } from '../seed/areas';
import { countries } from '../seed/countries';
import type { DeliveryAddress } from '../state/records';
import { toPhoneData } from '../wire/phone';
import type { Text } from '../wire/text';

/**
 * Returns the name of a state, city or district. If the customer typed the name instead of selecting an area,
 * `code` already contains the name.
 */
function getAreaName(countryCode: string, code: string): Text {
  const states = statesByCountry[countryCode] ?? [];
  const cities = states.flatMap((state) => state.cities);
  // States come first, then cities, then districts, so a code used at two levels gives the name of
  // the higher one.
  const allAreas = [...states, ...cities, ...cities.flatMap(({ districts }) => districts)];
  return allAreas.find((area) => area.code === code)?.name ?? code;
}

export function toAddressJson(address: DeliveryAddress) {
  // Remove the owner's ID here, because all the remaining fields are spread into the JSON.
  const { userId, ...fields } = address;
  const country = countries.find(({ alpha2 }) => alpha2 === address.countryCode);
  const getOptionalAreaName = (code: string) => (code ? getAreaName(address.countryCode, code) : '');
  return {
    ...fields,
    phoneData: toPhoneData(address.phone),
    description: '',
    formattedAddressLines: [
      address.streetLine1,
      address.streetLine2,
      getOptionalAreaName(address.district),
      country?.hiddenFields.includes('city') ? '' : getOptionalAreaName(address.city),
      getOptionalAreaName(address.state),
      address.zip,
      country?.name ?? '',
    ].filter((line) => line !== ''),
  };
}
