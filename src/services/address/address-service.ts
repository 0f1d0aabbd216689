import { cancelRequest } from '@/api/cancel-request';
import { fetchStatesCitiesAndDistricts } from '@/api/endpoints/addresses';
import type { RequestScope } from '@/api/scope';
import { camelCase } from '@/core/key-case';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { CountryService } from './country-service';

/** A field of the address form. */
export interface AddressField {
  name: string;
  label: string | null;
  required: boolean;
  value: null;
  type: 'text' | 'select' | 'country';
}

/** A country, state, city or district with its sub-areas. */
export interface AreaNode {
  code?: string | null;
  name?: string | null;
  children?: AreaNode[];
}

// Used if the settings contain no address format.
const DEFAULT_ADDRESS_FORMAT = 'street_line_1 street_line_2 district city state zip country';

/**
 * Converts the server's areas to a tree. The server sends each area as an object with the area code as its
 * only key. The second parameter lists the keys of the nested levels, such as "cities" and "districts".
 */
function toAreaNodes(areas: Json, [childrenKey, ...deeperKeys]: string[] = []): AreaNode[] {
  return (areas ?? []).flatMap((area: Json) =>
    Object.entries<Json>(area).map(([code, node]) => ({
      code,
      name: node.name,
      ...(childrenKey && { children: toAreaNodes(node[childrenKey], deeperKeys) }),
    })),
  );
}

export const AddressService = {
  /** Whether billing addresses are enabled, which is the default. */
  isBillingAddressEnabled: () =>
    /true|null/.test(String(SystemSettingService.get('account.billing_address.enable.mobile') ?? null)),

  /** Returns a country's address fields, in the order of the configured address format. */
  getAddressFieldKeysByCountry(countryCode?: string | null): AddressField[] {
    const addressFormat: string = SystemSettingService.get('address_format', DEFAULT_ADDRESS_FORMAT);
    const country = CountryService.getCountry({ value: countryCode ?? '' });
    return addressFormat
      .split(' ')
      .filter(Boolean)
      .map(camelCase)
      .filter((key) => !country[`${key}Hide`])
      .map((key) => ({
        name: key === 'country' ? 'countryCode' : key,
        label: country.labels?.[key] ?? null,
        required: !!country[`${key}Required`],
        value: null,
        type:
          key === 'country' && country.alpha2
            ? 'country'
            : country.selectableFields?.includes(key)
              ? 'select'
              : 'text',
      }));
  },

  /** Fetches a country's states, cities and districts. The result is keyed by the country code. */
  async getAddressFieldOptionsByCountry(
    countryCode: string,
    scope?: RequestScope,
  ): Promise<Record<string, AreaNode>> {
    const { alpha2, name } = CountryService.getCountry({ value: countryCode });
    const { states } = await fetchStatesCitiesAndDistricts({ code: countryCode }, scope);
    return { [countryCode]: { code: alpha2, name, children: toAreaNodes(states, ['cities', 'districts']) } };
  },

  /**
   * Returns the selectable states, cities and districts. The cities depend on the selected state, and the
   * districts on the selected city.
   */
  getSelectableAddressFieldOptionLists({
    options,
    countryCode,
    state,
    city,
  }: {
    options?: Record<string, AreaNode> | null;
    countryCode?: string | null;
    state?: string | null;
    city?: string | null;
    district?: string | null;
  }) {
    const getChildren = (areas: AreaNode[], code?: string | null) =>
      areas.find((area) => area.code === code)?.children ?? [];
    const stateList = (countryCode && options?.[countryCode]?.children) || [];
    const cityList = getChildren(stateList, state);
    const districtList = cityList.length === 1 ? (cityList[0]?.children ?? []) : getChildren(cityList, city);
    return { stateList, cityList, districtList };
  },

  cleanup() {
    cancelRequest.cancel(['fetchStatesCitiesAndDistricts', 'fetchStreet']);
  },
};
