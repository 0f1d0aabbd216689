import { memo, type ReactNode, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { InsetsProvider, useWindow } from '@/platform/window';
import { ScreenHeight } from '@/theme';
import styles from './styles';

export interface BottomSheetProps {
  /** Whether the sheet is open. The sheet never closes itself, so set this to false in `onRequestClose`. */
  visible?: boolean;
  onRequestClose?: () => void;
  title?: string;
  headerRight?: { text?: string; onPress?: () => void };
  hideHeader?: boolean;
  hideHeaderCloseIcon?: boolean;
  avoidKeyboard?: boolean;
  /** Called once each time the sheet opens, after the animation. */
  onShow?: () => void;
  /** Called when the sheet has closed completely. */
  onHidden?: () => void;
  overlayStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

type SheetStage = 'hidden' | 'open' | 'closing';

/**
 * Returns the current stage of the sheet. If `visible` becomes true again while the sheet is closing, the
 * sheet closes completely before it reopens.
 */
function useSheetStage(visible: unknown) {
  const [stage, setStage] = useState<SheetStage>('hidden');
  if (visible === true && stage === 'hidden') setStage('open');
  if (visible === false && stage === 'open') setStage('closing');
  return [stage, setStage] as const;
}

export function BottomSheet(props: BottomSheetProps) {
  const { visible, title, avoidKeyboard = false, overlayStyle, onRequestClose, onShow, onHidden } = props;
  const [stage, setStage] = useSheetStage(visible);
  const screenHeight = ScreenHeight();
  const isOpen = stage === 'open';
  const handleRequestClose = isOpen ? onRequestClose : undefined;

  // Call `onShow` only once per opening, and not when the sheet slides in again because its screen regains
  // focus.
  const hasCalledOnShowRef = useRef(false);
  const handleOpened = () => {
    if (!hasCalledOnShowRef.current) onShow?.();
    hasCalledOnShowRef.current = true;
  };
  const handleClosed = () => {
    hasCalledOnShowRef.current = false;
    setStage((previousStage) => (previousStage === 'closing' ? 'hidden' : previousStage));
  };
  // Call `handleClosed` here too. If another screen or layer covers the sheet, the sheet closes without an
  // animation, and the animation's `onEnd` never fires.
  const handleHidden = () => {
    handleClosed();
    onHidden?.();
  };

  return (
    <ModalLayer
      visible={stage !== 'hidden'}
      isClosing={stage === 'closing'}
      label={title}
      onSheetBack={handleRequestClose}
      onPressOutside={handleRequestClose}
      onHidden={handleHidden}
    >
      <KeyboardAwareView
        enabled={avoidKeyboard}
        keyboardVerticalOffset={0}
        pointerEvents="box-none"
        style={styles().fill}
      >
        <MovingView
          pose={{ opacity: isOpen ? 1 : 0 }}
          initialPose={{ opacity: 0 }}
          duration={200}
          pointerEvents="none"
          style={[styles().overlay, overlayStyle]}
        />
        <MovingView
          pose={{ y: isOpen ? 0 : screenHeight }}
          initialPose={{ y: screenHeight }}
          duration={300}
          onEnd={isOpen ? handleOpened : handleClosed}
          pointerEvents={isOpen ? 'box-none' : 'none'}
          style={styles().sheetArea}
        >
          <StatusBarSpacer />
          <Panel {...props} isClosing={!isOpen} />
          {avoidKeyboard && device.os === 'ios' && (
            <View pointerEvents="none" style={styles().keyboardBackground} />
          )}
        </MovingView>
      </KeyboardAwareView>
    </ModalLayer>
  );
}

/**
 * Keeps the sheet below the status bar. This is a separate component because it has to read the inset inside
 * the modal layer. Outside the layer, a parent may already have applied the inset and set it to 0.
 */
const StatusBarSpacer = () => (
  <View pointerEvents="none" testID="status-bar-spacer" style={{ height: useWindow().insets.top }} />
);

const NO_VERTICAL_INSETS = { top: 0, bottom: 0 };

/** Keeps its last content while the sheet closes, because the parent may already have cleared the data. */
const Panel = memo(
  ({
    contentStyle,
    bodyStyle,
    hideHeader = false,
    children,
    ...headerProps
  }: BottomSheetProps & { isClosing: boolean }) => {
    const { insets } = useWindow();
    return (
      <View style={[styles({ bottom: insets.bottom }).panel, contentStyle]}>
        {!hideHeader && <Header {...headerProps} />}
        <View style={[styles().body, bodyStyle]}>
          <InsetsProvider insets={NO_VERTICAL_INSETS}>{children}</InsetsProvider>
        </View>
      </View>
    );
  },
  (_, nextProps) => nextProps.isClosing,
);

function Header({ title, headerRight, hideHeaderCloseIcon, headerStyle, onRequestClose }: BottomSheetProps) {
  return (
    <View style={[styles().header, headerStyle]}>
      {!hideHeaderCloseIcon && (
        <PressableView
          role="button"
          aria-label={t('ui.alert.close')}
          onPress={onRequestClose}
          activeOpacity={0.5}
          style={styles().closeButton}
        >
          <Icon name="IconCross" style={styles().closeIcon} />
        </PressableView>
      )}
      {title ? (
        <View style={styles().titleBox}>
          <Text limitsFontScale role="heading" numberOfLines={1} style={styles().title}>
            {title}
          </Text>
        </View>
      ) : null}
      {headerRight?.text ? (
        <PressableView
          role="button"
          onPress={headerRight.onPress}
          activeOpacity={0.5}
          style={styles().headerButton}
        >
          <Text limitsFontScale numberOfLines={1} style={styles().headerButtonText}>
            {headerRight.text}
          </Text>
        </PressableView>
      ) : null}
    </View>
  );
}
