import { createParamsBuilder } from './build';

export const createAssistanceRequestsParams = createParamsBuilder(() => ({ includes: [] }));

const reasons = (schemaType: string, operationTypes: string[]) =>
  createParamsBuilder(
    ({ type }) => ({ includes: [], operationTypes, schemaType, type: type || 'orderMethod' }),
    ['type'],
  );

export const fetchOperationReasonsParams = reasons('default', []);
export const fetchOperationReasonsAssistanceParams = reasons('assistance', ['assistance']);
