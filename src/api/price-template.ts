import { __CONF__ } from '@/core/config';

export interface PriceTemplate {
  /** Sent as `priceTemplate`. */
  code: string;
  type: string;
  version: number | string;
}

const builtIn: PriceTemplate[] = [
  { code: 'fnb_mobile_v3', type: 'default', version: 3 },
  { code: 'ecom_v3', type: 'default', version: 3 },
  { code: 'ecom_v2', type: 'default', version: 2 },
  { code: 'ecom_v1', type: 'default', version: 1 },
  { code: 'fnb_mobile_v3', type: 'membership', version: 3 },
];

const { prepend, override } = __CONF__.AVAILABLE_PRICE_TEMPLATES;
const templates: readonly PriceTemplate[] = override.length ? override : [...prepend, ...builtIn];

/** The first template of a type, or the first whose members equal all of those given. */
export function getPriceTemplate(
  criteria: string | Partial<PriceTemplate> = 'default',
): PriceTemplate | undefined {
  const wanted = typeof criteria === 'string' ? { type: criteria } : criteria;
  const members = Object.entries(Object.keys(wanted).length ? wanted : { type: 'default' });
  return templates.find((template) =>
    members.every(([name, value]) => template[name as keyof PriceTemplate] === value),
  );
}

export const getPriceTemplateCode = (type?: 'default' | 'membership') => getPriceTemplate(type)?.code;
