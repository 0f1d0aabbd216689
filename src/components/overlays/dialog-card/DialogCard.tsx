import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';
import { addDefaultVariant, Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { DialogButton, DialogOptions } from '@/core/routes';
import { hasMarkup } from '@/helpers/plain-text';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { modalDialogStyles } from './styles';

export interface DialogCardProps
  extends Omit<DialogOptions, 'dismissable' | 'showCloseButton' | 'onRequestClose' | 'onModalShow'> {
  htmlRenderers?: HTMLViewProps['renderers'];
  /** Called when the header's close button is pressed. Without this callback, there is no close button. */
  onPressClose?: () => void;
  onPressButton?: (button: DialogButton) => void;
}

/** A dialog with a title, content and buttons. Render it inside a layer that fills the screen. */
export function DialogCard({
  title,
  banner,
  html,
  text,
  renderContent,
  buttons,
  position = 'center',
  htmlTagsStylesOverride,
  htmlContainerStylesOverride,
  htmlRenderers,
  headerStylesOverride,
  headerTextStylesOverride,
  onPressClose,
  onPressButton,
}: DialogCardProps) {
  const { insets } = useWindow();
  const firstButtonRef = useRef<ViewInstance>(null);
  useEffect(() => {
    // Focus the first button, so that the Enter key presses it. Prevent scrolling, which would disturb the
    // opening animation.
    if (device.os === 'web') (firstButtonRef.current as HTMLElement | null)?.focus({ preventScroll: true });
  }, []);
  const styles = modalDialogStyles({ position });
  const safeAreaPadding = {
    'flex-start': { paddingTop: insets.top },
    center: null,
    'flex-end': { paddingBottom: insets.bottom },
  }[position];

  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <View style={[styles.card, safeAreaPadding]}>
        {title ? (
          <View style={[styles.header, headerStylesOverride]}>
            {onPressClose && (
              <PressableView
                role="button"
                aria-label={t('ui.alert.close')}
                activeOpacity={0.5}
                onPress={onPressClose}
                style={styles.closeButton}
              >
                <Icon name="IconCross" style={styles.closeIcon} />
              </PressableView>
            )}
            <Text role="heading" style={[styles.headerText, headerTextStylesOverride]}>
              {title}
            </Text>
          </View>
        ) : null}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={styles.body}
        >
          {banner ? <Image source={{ uri: banner }} contentFit="cover" style={styles.banner} /> : null}
          {html ? (
            <HTMLView
              // Wrap plain text in a paragraph, because only paragraphs get the dialog's colour and
              // alignment.
              html={hasMarkup(html) ? html : `<p>${html}</p>`}
              tagsStylesOverride={{ p: styles.paragraph, ...htmlTagsStylesOverride }}
              containerStyleOverride={[styles.html, htmlContainerStylesOverride]}
              renderers={htmlRenderers}
            />
          ) : null}
          {text ? <Text style={styles.text}>{text}</Text> : null}
          {typeof renderContent === 'function' && renderContent()}
        </ScrollView>
        {Array.isArray(buttons) && (
          <View style={styles.buttons}>
            {buttons.map((button, index) => (
              <Button
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons are never reordered
                key={`modal-dialog-button-${index}`}
                {...addDefaultVariant(button)}
                ref={index === 0 ? firstButtonRef : undefined}
                onPress={() => onPressButton?.(button)}
                style={[styles.button, button.style]}
              />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}
