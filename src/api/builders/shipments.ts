import { createParamsBuilder } from './build';

export const createAssistanceRequestsParams = createParamsBuilder(() => ({ includes: [] }));

const createReasonsBuilder = (schemaType: string, operationTypes: string[]) =>
  createParamsBuilder(
    ({ type }) => ({ includes: [], operationTypes, schemaType, type: type || 'orderMethod' }),
    ['type'],
  );

export const fetchOperationReasonsParams = createReasonsBuilder('default', []);
export const fetchOperationReasonsAssistanceParams = createReasonsBuilder('assistance', ['assistance']);
