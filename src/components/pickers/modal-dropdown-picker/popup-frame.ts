import { StyleSheet } from 'react-native';

export interface Frame {
  top: number;
  left: number;
  width: number;
  height: number;
}

export const ROW_HEIGHT = 48 + StyleSheet.hairlineWidth;
const MAX_VISIBLE_ROWS = 4;
const FIELD_GAP = 5;

/** Returns the list's position: below the field, or above the field if there is only enough space there. */
export function getPopupFrame(fieldFrame: Frame, containerFrame: Frame, rowCount: number): Frame {
  const popupHeight = ROW_HEIGHT * Math.min(rowCount, MAX_VISIBLE_ROWS);
  const topBelowField = fieldFrame.top - containerFrame.top + fieldFrame.height + FIELD_GAP;
  const topAboveField = fieldFrame.top - containerFrame.top - popupHeight - FIELD_GAP;
  const fitsBelowField = topBelowField + popupHeight + FIELD_GAP <= containerFrame.height;
  return {
    top: fitsBelowField || topAboveField < 0 ? topBelowField : topAboveField,
    left: fieldFrame.left - containerFrame.left - 1,
    width: fieldFrame.width,
    height: popupHeight,
  };
}
