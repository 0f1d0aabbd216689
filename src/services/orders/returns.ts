import { fetchReturnRequestReasons } from '@/api/endpoints/support';
import type { RequestScope } from '@/api/scope';
import type { ReturnRequestReason, SystemSetting } from '@/core/records';
import { getSetting } from '@/core/settings';
import { getAllData } from '@/helpers/lists';
import { getLocalisedText } from '@/helpers/localised';

/** Fetches all return reasons, including those for staff. */
export async function fetchAllReturnReasons(scope: RequestScope): Promise<ReturnRequestReason[]> {
  const response = await getAllData({
    fn: () => fetchReturnRequestReasons({ page: 1 }, scope),
    key: 'returnRequestReasons',
  });
  return response.returnRequestReasons;
}

/**
 * Returns the shop's return instructions in the customer's language. Missing instructions are empty strings.
 */
export function getReturnInstructions(settings: readonly SystemSetting[]) {
  const getText = (name: string) =>
    getLocalisedText(getSetting(settings, `return_request.instruction.${name}`));
  return {
    returnOrderNote: getText('note'),
    returnToInstructionWarehouse: getText('return_to_warehouse'),
    returnToInstructionStore: getText('return_to_store'),
  };
}
