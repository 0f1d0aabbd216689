import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { membershipGradientColors } from '@/theme';

export interface MembershipGradientProps extends Omit<LinearGradientProps, 'colors'> {
  /** The colour of the rank. Invalid values are treated as black. */
  bgHexValue?: string | null;
}

const START = { x: 0, y: 0 };
const END = { x: 1.1, y: 0 };

/** A gradient in the colour of the rank, from a darker shade to a lighter one. */
export function MembershipGradient({ bgHexValue, ...props }: MembershipGradientProps) {
  return <LinearGradient start={START} end={END} {...props} colors={membershipGradientColors(bgHexValue)} />;
}
