import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Shipment } from '@/core/records';
import { OrderService, type ShipmentFlow } from '@/services/orders/order-service';

export type StepState = 'todo' | 'doing' | 'done' | 'fail';
type StepsByShipmentState = Record<string, readonly StepState[]>;

const PREPARING_STEPS = ['done', 'doing', 'todo'] as const;
const IN_TRANSIT_STEPS = ['done', 'done', 'doing'] as const;
const FINISHED_STEPS = ['done', 'done', 'done'] as const;
const COMMON_STEPS: StepsByShipmentState = {
  cancelled: ['todo', 'todo', 'fail'],
  waitingForApproval: ['doing', 'todo', 'todo'],
};
const PACKED_SHIPMENT_STEPS: StepsByShipmentState = {
  ...COMMON_STEPS,
  pending: PREPARING_STEPS,
  packCompleted: PREPARING_STEPS,
  received: FINISHED_STEPS,
};

const STEPS_BY_FLOW: Record<ShipmentFlow, StepsByShipmentState> = {
  takeHome: { ...COMMON_STEPS, received: ['done'] },
  pickup: { ...PACKED_SHIPMENT_STEPS, readyToReceive: FINISHED_STEPS },
  ship: {
    ...PACKED_SHIPMENT_STEPS,
    readyToShip: PREPARING_STEPS,
    shipped: IN_TRANSIT_STEPS,
    delivered: FINISHED_STEPS,
  },
};

/** Returns a shipment's progress steps, or an empty array if the shipment's state is unknown. */
export function getProgressSteps(shipment?: Shipment | null, stateOverride?: string | false) {
  const shipmentFlow = OrderService.getShipmentFlow(shipment);
  const shipmentState = camelCase(stateOverride || shipment?.state || '');
  return (STEPS_BY_FLOW[shipmentFlow][shipmentState] ?? []).map((state, index) => ({
    number: index + 1,
    state,
    label: t(`ui.shipmentProgressBar.${shipmentFlow}.${shipmentState}.step${index + 1}`, {
      defaultValue: '',
    }),
  }));
}
