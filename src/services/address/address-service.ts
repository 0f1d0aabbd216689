import { cancelRequest } from '@/api/cancel-request';
import { fetchStatesCitiesAndDistricts } from '@/api/endpoints/addresses';
import type { RequestScope } from '@/api/scope';
import { camelCase } from '@/core/key-case';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { CountryService } from './country-service';

/** What a form field needs to know of the address part that it edits. */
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

// Without a setting the form must still take an address.
const ADDRESS_FORMAT = 'street_line_1 street_line_2 district city state zip country';

/** The server lists areas as records with their code as the only key; `levels` names the lists inside them. */
function areaNodes(areas: Json, [inside, ...levels]: string[] = []): AreaNode[] {
  return (areas ?? []).flatMap((area: Json) =>
    Object.entries<Json>(area).map(([code, node]) => ({
      code,
      name: node.name,
      ...(inside && { children: areaNodes(node[inside], levels) }),
    })),
  );
}

export const AddressService = {
  /** Billing addresses are offered unless the setting turns them off. */
  isBillingAddressEnabled: () =>
    /true|null/.test(String(SystemSettingService.get('account.billing_address.enable.mobile') ?? null)),

  /** The fields of an address in a country, in the order of the brand's address format. */
  getAddressFieldKeysByCountry(countryCode?: string | null): AddressField[] {
    const format: string = SystemSettingService.get('address_format', ADDRESS_FORMAT);
    const country = CountryService.getCountry({ value: countryCode ?? '' });
    return format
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

  /** The states, cities and districts of a country, under its code. */
  async getAddressFieldOptionsByCountry(
    countryCode: string,
    scope?: RequestScope,
  ): Promise<Record<string, AreaNode>> {
    const { alpha2, name } = CountryService.getCountry({ value: countryCode });
    const { states } = await fetchStatesCitiesAndDistricts({ code: countryCode }, scope);
    return { [countryCode]: { code: alpha2, name, children: areaNodes(states, ['cities', 'districts']) } };
  },

  /** The options for each address level, given the levels above it. */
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
    const below = (areas: AreaNode[], code?: string | null) =>
      areas.find((area) => area.code === code)?.children ?? [];
    const stateList = (countryCode && options?.[countryCode]?.children) || [];
    const cityList = below(stateList, state);
    const districtList = cityList.length === 1 ? (cityList[0]?.children ?? []) : below(cityList, city);
    return { stateList, cityList, districtList };
  },

  cleanup() {
    cancelRequest.cancel(['fetchStatesCitiesAndDistricts', 'fetchStreet']);
  },
};
