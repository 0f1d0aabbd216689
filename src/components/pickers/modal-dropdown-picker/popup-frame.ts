import { StyleSheet } from 'react-native';

export interface Frame {
  top: number;
  left: number;
  width: number;
  height: number;
}

export const ROW = 48 + StyleSheet.hairlineWidth;
const MOST_ROWS = 4;
const GAP = 5;

/** Places the list below the field, or above it when it fits only there. */
export function popupFrame(field: Frame, space: Frame, rows: number): Frame {
  const height = ROW * Math.min(rows, MOST_ROWS);
  const beneath = field.top - space.top + field.height + GAP;
  const above = field.top - space.top - height - GAP;
  const fitsBeneath = beneath + height + GAP <= space.height;
  return {
    top: fitsBeneath || above < 0 ? beneath : above,
    left: field.left - space.left - 1,
    width: field.width,
    height,
  };
}
