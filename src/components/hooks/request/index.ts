export { type RequestOptions, type RequestResult, useRequest } from './use-request';
