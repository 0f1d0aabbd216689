import { t } from '@/core/locale';

export const getOrderMethodLabel = (code?: string | null) =>
  t([`screens.orderMethod.values.${code}`, 'screens.orderMethod.values.default']);
