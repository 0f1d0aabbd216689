import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { membershipGradientColors } from '@/theme';

export interface MembershipGradientProps extends Omit<LinearGradientProps, 'colors'> {
  /** The rank's colour. Invalid values are treated as black. */
  bgHexValue?: string | null;
}

const GRADIENT_START = { x: 0, y: 0 };
const GRADIENT_END = { x: 1.1, y: 0 };

/** A gradient from a darker to a lighter shade of the rank's colour. */
export function MembershipGradient({ bgHexValue, ...props }: MembershipGradientProps) {
  return (
    <LinearGradient
      start={GRADIENT_START}
      end={GRADIENT_END}
      {...props}
      colors={membershipGradientColors(bgHexValue)}
    />
  );
}
