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
  /** The sheet never closes by itself: the parent sets this to false in `onRequestClose`. */
  visible?: boolean;
  onRequestClose?: () => void;
  title?: string;
  headerRight?: { text?: string; onPress?: () => void };
  hideHeader?: boolean;
  hideHeaderCloseIcon?: boolean;
  avoidKeyboard?: boolean;
  /** Called once per opening, when the animation has ended. */
  onShow?: () => void;
  /** Called when the sheet has closed completely. */
  onHidden?: () => void;
  overlayStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

type Stage = 'hidden' | 'open' | 'closing';

/** Closing is never interrupted; a sheet that becomes visible again meanwhile reopens afterwards. */
function useStage(visible: unknown) {
  const [stage, setStage] = useState<Stage>('hidden');
  if (visible === true && stage === 'hidden') setStage('open');
  if (visible === false && stage === 'open') setStage('closing');
  return [stage, setStage] as const;
}

export function BottomSheet(props: BottomSheetProps) {
  const { visible, title, avoidKeyboard = false, overlayStyle, onRequestClose, onShow, onHidden } = props;
  const [stage, setStage] = useStage(visible);
  const height = ScreenHeight();
  const isOpen = stage === 'open';
  const requestClose = isOpen ? onRequestClose : undefined;

  // When its screen regains focus the sheet slides in again, which must not call `onShow` again.
  const isReported = useRef(false);
  const opened = () => {
    if (!isReported.current) onShow?.();
    isReported.current = true;
  };
  const closed = () => {
    isReported.current = false;
    setStage((last) => (last === 'closing' ? 'hidden' : last));
  };
  // A sheet that closes while hidden behind another screen or layer has no animation to wait for.
  const hidden = () => {
    closed();
    onHidden?.();
  };

  return (
    <ModalLayer
      visible={stage !== 'hidden'}
      isClosing={stage === 'closing'}
      label={title}
      onBack={requestClose}
      onPressOutside={requestClose}
      onHidden={hidden}
    >
      <KeyboardAwareView
        enabled={avoidKeyboard}
        keyboardVerticalOffset={0}
        pointerEvents="box-none"
        style={styles().fill}
      >
        <MovingView
          at={{ opacity: isOpen ? 1 : 0 }}
          from={{ opacity: 0 }}
          duration={200}
          pointerEvents="none"
          style={[styles().overlay, overlayStyle]}
        />
        <MovingView
          at={{ y: isOpen ? 0 : height }}
          from={{ y: height }}
          duration={300}
          onEnd={isOpen ? opened : closed}
          pointerEvents={isOpen ? 'box-none' : 'none'}
          style={styles().layer}
        >
          <StatusBarSpacer />
          <Panel {...props} isClosing={!isOpen} />
          {avoidKeyboard && device.os === 'ios' && <View pointerEvents="none" style={styles().beneath} />}
        </MovingView>
      </KeyboardAwareView>
    </ModalLayer>
  );
}

/** Reads the inset inside the layer, because the screen that opens the sheet may have consumed it. */
const StatusBarSpacer = () => (
  <View pointerEvents="none" testID="status-bar-spacer" style={{ height: useWindow().insets.top }} />
);

const KEPT = { top: 0, bottom: 0 };

/** Keeps its last contents while it closes, since the parent may have cleared them already. */
const Panel = memo(
  ({
    contentStyle,
    bodyStyle,
    hideHeader = false,
    children,
    ...header
  }: BottomSheetProps & { isClosing: boolean }) => {
    const { insets } = useWindow();
    return (
      <View style={[styles({ bottom: insets.bottom }).panel, contentStyle]}>
        {!hideHeader && <Header {...header} />}
        <View style={[styles().body, bodyStyle]}>
          <InsetsProvider insets={KEPT}>{children}</InsetsProvider>
        </View>
      </View>
    );
  },
  (_, next) => next.isClosing,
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
          style={styles().close}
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
        <PressableView role="button" onPress={headerRight.onPress} activeOpacity={0.5} style={styles().right}>
          <Text limitsFontScale numberOfLines={1} style={styles().rightText}>
            {headerRight.text}
          </Text>
        </PressableView>
      ) : null}
    </View>
  );
}
