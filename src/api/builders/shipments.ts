/*
 * Builds request parameters for assistance requests and operation reasons. Both reasons builders
 * share one factory, where a missing or empty `type` becomes "orderMethod".
 */
import { createParamsBuilder } from './build';

export const createAssistanceRequestsParams = createParamsBuilder(() => ({ includes: [] }));

const createReasonsParamsBuilder = (schemaType: string, operationTypes: string[]) =>
  createParamsBuilder(
    ({ type }) => ({ includes: [], operationTypes, schemaType, type: type || 'orderMethod' }),
    ['type'],
  );

export const fetchOperationReasonsParams = createReasonsParamsBuilder('default', []);
export const fetchOperationReasonsAssistanceParams = createReasonsParamsBuilder('assistance', ['assistance']);
