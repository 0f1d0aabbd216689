/*
 * Renders a dialog card in a sliding modal layer, with a keyboard-aware wrapper between them. The
 * layer gets the visibility, the spoken label and the ways to close, while the remaining props go
 * to the card unchanged.
 */
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { DialogCard, type DialogCardProps } from '@/components/overlays/dialog-card';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { decodeHtml, stripHtml } from '@/helpers/html';

export interface ModalDialogViewProps extends Omit<DialogCardProps, 'onPressClose'> {
  visible: boolean;
  dismissable?: boolean;
  showCloseButton?: boolean;
  onClose: () => void;
  onShow: () => void;
}

const fillStyle = { flex: 1 };

export function ModalDialogView({
  visible,
  dismissable,
  showCloseButton,
  onClose,
  onShow,
  ...cardProps
}: ModalDialogViewProps) {
  // These three stay in `cardProps`, so the card still receives them.
  const { title, html, text } = cardProps;
  // Screen readers start at the first button and skip the text above it, so include that text in the dialog's
  // label.
  const spokenText = [title, decodeHtml(stripHtml(html, ' ')).trim(), text].filter(Boolean).join('. ');
  // `dismissable` controls the press outside and, together with `showCloseButton`, the card's
  // close button. `onSheetBack` calls `onClose` whatever their values are.
  return (
    <ModalLayer
      visible={visible}
      animation="slide"
      label={spokenText}
      onSheetBack={onClose}
      onPressOutside={dismissable ? onClose : undefined}
      onShow={onShow}
    >
      <KeyboardAwareView keyboardVerticalOffset={0} pointerEvents="box-none" style={fillStyle}>
        <DialogCard {...cardProps} onPressClose={dismissable && showCloseButton ? onClose : undefined} />
      </KeyboardAwareView>
    </ModalLayer>
  );
}
