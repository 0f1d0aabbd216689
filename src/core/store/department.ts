import {
  type Action,
  DEPARTMENT_CATEGORY_ERROR,
  DEPARTMENT_CATEGORY_LOADED,
  DEPARTMENT_SELECTED,
} from '../action-types';
import type { ApiError } from '../api-error';
import type { Department, Json, Time } from '../records';

export interface DepartmentState {
  departments: Department[];
  query: Record<string, Json>;
  errors: ApiError | readonly [] | null | undefined;
  /** The code of the department that the customer last selected in the web view of the shop screen. */
  currentDeptCode: string;
  updatedAt: Time | null;
}

const initialState: DepartmentState = {
  departments: [],
  query: {},
  errors: [],
  currentDeptCode: '',
  updatedAt: null,
};

export function department(state: DepartmentState = initialState, action: Action): DepartmentState {
  switch (action.type) {
    case DEPARTMENT_CATEGORY_LOADED:
      return {
        ...state,
        departments: action.departments,
        query: action.query,
        updatedAt: action.updatedAt ?? null,
      };
    case DEPARTMENT_CATEGORY_ERROR:
      return { ...state, errors: action.errors };
    case DEPARTMENT_SELECTED:
      return { ...state, currentDeptCode: action.currentDeptCode };
    default:
      return state;
  }
}
