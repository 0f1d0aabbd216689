import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Shipment } from '@/core/records';
import { OrderService, type ShipmentFlow } from '@/services/orders/order-service';

export type StepState = 'todo' | 'doing' | 'done' | 'fail';
type Steps = Record<string, readonly StepState[]>;

const PREPARING = ['done', 'doing', 'todo'] as const;
const UNDER_WAY = ['done', 'done', 'doing'] as const;
const FINISHED = ['done', 'done', 'done'] as const;
const EVERY_FLOW: Steps = {
  cancelled: ['todo', 'todo', 'fail'],
  waitingForApproval: ['doing', 'todo', 'todo'],
};
const PACKED: Steps = { ...EVERY_FLOW, pending: PREPARING, packCompleted: PREPARING, received: FINISHED };

const STEPS: Record<ShipmentFlow, Steps> = {
  takeHome: { ...EVERY_FLOW, received: ['done'] },
  pickup: { ...PACKED, readyToReceive: FINISHED },
  ship: { ...PACKED, readyToShip: PREPARING, shipped: UNDER_WAY, delivered: FINISHED },
};

/** No steps for a state that the table does not know. */
export function progressSteps(shipment?: Shipment | null, stateOverride?: string | false) {
  const flow = OrderService.getShipmentFlow(shipment);
  const code = camelCase(stateOverride || shipment?.state || '');
  return (STEPS[flow][code] ?? []).map((state, index) => ({
    number: index + 1,
    state,
    label: t(`ui.shipmentProgressBar.${flow}.${code}.step${index + 1}`, { defaultValue: '' }),
  }));
}
