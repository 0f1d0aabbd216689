import { fetchReturnRequestReasons } from '@/api/endpoints/support';
import type { RequestScope } from '@/api/scope';
import type { ReturnRequestReason, SystemSetting } from '@/core/records';
import { getSetting } from '@/core/settings';
import { getAllData } from '@/helpers/lists';
import { getLocalisedText } from '@/helpers/localised';

/** The reasons of every page, those for staff included. */
export async function fetchAllReturnReasons(scope: RequestScope): Promise<ReturnRequestReason[]> {
  const all = await getAllData({
    fn: () => fetchReturnRequestReasons({ page: 1 }, scope),
    key: 'returnRequestReasons',
  });
  return all.returnRequestReasons;
}

/** What the shop says about returns, in the customer's language; empty where it says nothing. */
export function getReturnInstructions(settings: readonly SystemSetting[]) {
  const text = (name: string) => getLocalisedText(getSetting(settings, `return_request.instruction.${name}`));
  return {
    returnOrderNote: text('note'),
    returnToInstructionWarehouse: text('return_to_warehouse'),
    returnToInstructionStore: text('return_to_store'),
  };
}
