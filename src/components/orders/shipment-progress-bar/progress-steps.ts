import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Shipment } from '@/core/records';
import { OrderService, type ShipmentFlow } from '@/services/orders/order-service';

export type StepState = 'todo' | 'doing' | 'done' | 'fail';
type StepsByShipmentState = Record<string, readonly StepState[]>;

const PREPARING = ['done', 'doing', 'todo'] as const;
const IN_TRANSIT = ['done', 'done', 'doing'] as const;
const FINISHED = ['done', 'done', 'done'] as const;
const COMMON_STEPS: StepsByShipmentState = {
  cancelled: ['todo', 'todo', 'fail'],
  waitingForApproval: ['doing', 'todo', 'todo'],
};
const PACKED_SHIPMENT_STEPS: StepsByShipmentState = {
  ...COMMON_STEPS,
  pending: PREPARING,
  packCompleted: PREPARING,
  received: FINISHED,
};

const STEPS_BY_FLOW: Record<ShipmentFlow, StepsByShipmentState> = {
  takeHome: { ...COMMON_STEPS, received: ['done'] },
  pickup: { ...PACKED_SHIPMENT_STEPS, readyToReceive: FINISHED },
  ship: { ...PACKED_SHIPMENT_STEPS, readyToShip: PREPARING, shipped: IN_TRANSIT, delivered: FINISHED },
};

/** Returns a shipment's progress steps, or an empty array if the shipment's state is unknown. */
export function getProgressSteps(shipment?: Shipment | null, stateOverride?: string | false) {
  const flow = OrderService.getShipmentFlow(shipment);
  const shipmentState = camelCase(stateOverride || shipment?.state || '');
  return (STEPS_BY_FLOW[flow][shipmentState] ?? []).map((state, index) => ({
    number: index + 1,
    state,
    label: t(`ui.shipmentProgressBar.${flow}.${shipmentState}.step${index + 1}`, { defaultValue: '' }),
  }));
}
