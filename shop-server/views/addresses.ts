/*
 * Turns a stored delivery address into its response, without the owner's id and with display lines
 * that run from the street up to the country. Area codes become names through a search of the
 * country's seeded areas.
 */
import { areas } from '../seed/areas';
import { countries } from '../seed/countries';
import type { DeliveryAddress } from '../state/records';
import { phoneData } from '../wire/phone';
import type { Text } from '../wire/text';

/** The name behind an area's code; typed areas are their own name. */
function areaName(country: string, code: string): Text {
  // Searches states, cities and districts as one list, in that order, so a code shared between
  // levels gives the name of the higher one.
  const states = areas[country] ?? [];
  const cities = states.flatMap((state) => state.cities);
  const all = [...states, ...cities, ...cities.flatMap(({ districts }) => districts)];
  return all.find((area) => area.code === code)?.name ?? code;
}

export function addressView(address: DeliveryAddress) {
  const { userId, ...fields } = address;
  const country = countries.find(({ alpha2 }) => alpha2 === address.countryCode);
  const areaLine = (code: string) => (code ? areaName(address.countryCode, code) : '');
  return {
    ...fields,
    phoneData: phoneData(address.phone),
    description: '',
    formattedAddressLines: [
      address.streetLine1,
      address.streetLine2,
      areaLine(address.district),
      country?.hidden.includes('city') ? '' : areaLine(address.city),
      areaLine(address.state),
      address.zip,
      country?.name ?? '',
    ].filter((line) => line !== ''),
  };
}
