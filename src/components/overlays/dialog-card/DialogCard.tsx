import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';
import { Button, tertiaryByDefault } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { DialogButton, DialogFields } from '@/core/routes';
import { hasMarkup } from '@/helpers/plain-text';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { modalDialogStyles } from './styles';

export interface DialogCardProps
  extends Omit<DialogFields, 'dismissable' | 'showCloseButton' | 'onRequestClose' | 'onModalShow'> {
  htmlRenderers?: HTMLViewProps['renderers'];
  /** Renders a cross beside the title. */
  onPressClose?: () => void;
  onPressButton?: (button: DialogButton) => void;
}

/** A dialog's card, with title, content and buttons, positioned inside a full-size layer. */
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
  const mainButton = useRef<ViewInstance>(null);
  useEffect(() => {
    // Enter then presses the first button. Scrolling to it would disturb the opening animation.
    if (device.os === 'web') (mainButton.current as HTMLElement | null)?.focus({ preventScroll: true });
  }, []);
  const styles = modalDialogStyles({ position });
  const safeArea = {
    'flex-start': { paddingTop: insets.top },
    center: null,
    'flex-end': { paddingBottom: insets.bottom },
  }[position];

  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <View style={[styles.card, safeArea]}>
        {title ? (
          <View style={[styles.header, headerStylesOverride]}>
            {onPressClose && (
              <PressableView
                role="button"
                aria-label={t('ui.alert.close')}
                activeOpacity={0.5}
                onPress={onPressClose}
                style={styles.close}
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
              // Only paragraphs take the dialog's colour and alignment.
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
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons keep their places
                key={`modal-dialog-button-${index}`}
                {...tertiaryByDefault(button)}
                ref={index === 0 ? mainButton : undefined}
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
