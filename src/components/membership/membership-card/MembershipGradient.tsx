import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { membershipGradientColors } from '@/theme';

export interface MembershipGradientProps extends Omit<LinearGradientProps, 'colors'> {
  /** The rank's colour; an invalid value counts as black. */
  bgHexValue?: string | null;
}

const START = { x: 0, y: 0 };
const END = { x: 1.1, y: 0 };

/** A background in a rank's colour, from a darker shade to a lighter one. */
export function MembershipGradient({ bgHexValue, ...props }: MembershipGradientProps) {
  return <LinearGradient start={START} end={END} {...props} colors={membershipGradientColors(bgHexValue)} />;
}
