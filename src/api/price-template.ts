import { __CONF__ } from '@/core/config';

export interface PriceTemplate {
  /** Sent to the server as the `priceTemplate` parameter. */
  code: string;
  type: string;
  version: number | string;
}

const builtInTemplates: PriceTemplate[] = [
  { code: 'fnb_mobile_v3', type: 'default', version: 3 },
  { code: 'ecom_v3', type: 'default', version: 3 },
  { code: 'ecom_v2', type: 'default', version: 2 },
  { code: 'ecom_v1', type: 'default', version: 1 },
  { code: 'fnb_mobile_v3', type: 'membership', version: 3 },
];

const { prepend, override } = __CONF__.AVAILABLE_PRICE_TEMPLATES;
const templates: readonly PriceTemplate[] = override.length ? override : [...prepend, ...builtInTemplates];

/** Returns the first price template with the given type or properties. */
export function getPriceTemplate(
  criteria: string | Partial<PriceTemplate> = 'default',
): PriceTemplate | undefined {
  const properties = typeof criteria === 'string' ? { type: criteria } : criteria;
  const conditions = Object.entries(Object.keys(properties).length ? properties : { type: 'default' });
  return templates.find((template) =>
    conditions.every(([name, value]) => template[name as keyof PriceTemplate] === value),
  );
}

export const getPriceTemplateCode = (type?: 'default' | 'membership') => getPriceTemplate(type)?.code;
