import { type ComponentRef, createContext, type ReactNode, type Ref, use } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native';
import { device } from '@/platform/device';
import { Announcement } from './Announcement';
import styles from './styles';

export interface TextProps extends NativeTextProps {
  ref?: Ref<ComponentRef<typeof NativeText>>;
  /**
   * Whether to limit the font scale to `CAPPED_FONT_SCALE`. Set this in controls with a fixed height, which
   * would cut off larger text.
   */
  limitsFontScale?: boolean;
  /** What screen readers announce instead of the visible text. */
  spokenText?: string;
}

/** The maximum font scale in controls with a fixed height. Text inputs use it as `maxFontSizeMultiplier`. */
export const CAPPED_FONT_SCALE = 1.3;

/**
 * The maximum font scale of all other text. This is also Android's limit. iOS allows up to 3.5, which would
 * push some buttons off the screen.
 */
const MAX_FONT_SCALE = 2;

const IsInsideTextContext = createContext(false);

const TextWithSpokenText = ({ text, children }: { text: string; children: ReactNode }) => (
  <>
    <NativeText aria-hidden>{children}</NativeText>
    <NativeText style={styles().spokenText}>{text}</NativeText>
  </>
);

/**
 * Text in the theme's font and colour. Text nested inside another `Text` inherits the parent's style instead.
 * Screen readers announce text with `role="alert"` when it appears or changes. They announce text with
 * `role="status"` only when it changes.
 */
export function Text({ limitsFontScale, spokenText, style, children: visibleChildren, ...props }: TextProps) {
  const isNested = use(IsInsideTextContext);
  // In browsers, screen readers ignore `aria-label` on plain text, so the spoken text needs a separate,
  // hidden element.
  const needsHiddenText = spokenText !== undefined && device.os === 'web';
  const children = needsHiddenText ? (
    <TextWithSpokenText text={spokenText}>{visibleChildren}</TextWithSpokenText>
  ) : (
    visibleChildren
  );
  const isPlainText = typeof children === 'string' || typeof children === 'number';
  const text = (
    <NativeText
      // Default to heading level 2, because the screen title in the header has level 1.
      aria-level={props.role === 'heading' ? 2 : undefined}
      // Nested text inherits its parent's limit.
      maxFontSizeMultiplier={limitsFontScale ? CAPPED_FONT_SCALE : isNested ? undefined : MAX_FONT_SCALE}
      aria-label={needsHiddenText ? undefined : spokenText}
      {...props}
      style={isNested ? style : [styles().text, style]}
    >
      {isNested || isPlainText ? children : <IsInsideTextContext value>{children}</IsInsideTextContext>}
    </NativeText>
  );
  if (props.role !== 'alert' && props.role !== 'status') return text;
  return (
    <>
      {text}
      <Announcement changesOnly={props.role === 'status'} isLiveRegion={device.os === 'web'}>
        {children}
      </Announcement>
    </>
  );
}
