import { StyleSheet } from 'react-native';

export interface Frame {
  top: number;
  left: number;
  width: number;
  height: number;
}

export const ROW_HEIGHT = 48 + StyleSheet.hairlineWidth;
const MAX_VISIBLE_ROWS = 4;
const GAP = 5;

/** Returns the position of the list: below the field, or above it if the list only fits there. */
export function getPopupFrame(field: Frame, containerFrame: Frame, rowCount: number): Frame {
  const height = ROW_HEIGHT * Math.min(rowCount, MAX_VISIBLE_ROWS);
  const topBelowField = field.top - containerFrame.top + field.height + GAP;
  const topAboveField = field.top - containerFrame.top - height - GAP;
  const fitsBelowField = topBelowField + height + GAP <= containerFrame.height;
  return {
    top: fitsBelowField || topAboveField < 0 ? topBelowField : topAboveField,
    left: field.left - containerFrame.left - 1,
    width: field.width,
    height,
  };
}
