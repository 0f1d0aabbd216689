import { type ComponentRef, createContext, type ReactNode, type Ref, use } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native';
import { device } from '@/platform/device';
import { Announcement } from './Announcement';
import styles from './styles';

export interface TextProps extends NativeTextProps {
  ref?: Ref<ComponentRef<typeof NativeText>>;
  /** Limits the system's font scaling. Set it inside a control of fixed height, which would cut the text off. */
  limitsFontScale?: boolean;
  /** What screen readers say in place of the text. */
  spokenText?: string;
}

/** As `maxFontSizeMultiplier` it does the same for the text inputs of fixed height. */
export const CAPPED_FONT_SCALE = 1.3;

/** The most that Android offers. An iPhone enlarges up to 3.5 times, which leaves some buttons outside the screen. */
const LARGEST_FONT_SCALE = 2;

const IsNested = createContext(false);

const Said = ({ text, children }: { text: string; children: ReactNode }) => (
  <>
    <NativeText aria-hidden>{children}</NativeText>
    <NativeText style={styles().said}>{text}</NativeText>
  </>
);

/**
 * Text in the theme's font and colour. Inside another `Text` it inherits from that one instead.
 * With `role="alert"` screen readers speak it when it appears, with `role="status"` when it changes, on phones too.
 */
export function Text({ limitsFontScale, spokenText, style, children: shown, ...props }: TextProps) {
  const isNested = use(IsNested);
  // A browser's screen readers ignore a label on a plain text.
  const isSaid = spokenText !== undefined && device.os === 'web';
  const children = isSaid ? <Said text={spokenText}>{shown}</Said> : shown;
  const isPlain = typeof children === 'string' || typeof children === 'number';
  const text = (
    <NativeText
      // Level 1 is the title in the header.
      aria-level={props.role === 'heading' ? 2 : undefined}
      // A nested text inherits the limit.
      maxFontSizeMultiplier={limitsFontScale ? CAPPED_FONT_SCALE : isNested ? undefined : LARGEST_FONT_SCALE}
      aria-label={isSaid ? undefined : spokenText}
      {...props}
      style={isNested ? style : [styles().text, style]}
    >
      {isNested || isPlain ? children : <IsNested value>{children}</IsNested>}
    </NativeText>
  );
  if (props.role !== 'alert' && props.role !== 'status') return text;
  return (
    <>
      {text}
      <Announcement changesOnly={props.role === 'status'} isLive={device.os === 'web'}>
        {children}
      </Announcement>
    </>
  );
}
