import { builder } from './build';

export const createAssistanceRequestsParams = builder(() => ({ includes: [] }));

const reasons = (schemaType: string, operationTypes: string[]) =>
  builder(
    ({ type }) => ({ includes: [], operationTypes, schemaType, type: type || 'orderMethod' }),
    ['type'],
  );

export const fetchOperationReasonsParams = reasons('default', []);
export const fetchOperationReasonsAssistanceParams = reasons('assistance', ['assistance']);
