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

const fill = { flex: 1 };

export function ModalDialogView({
  visible,
  dismissable,
  showCloseButton,
  onClose,
  onShow,
  ...card
}: ModalDialogViewProps) {
  const { title, html, text } = card;
  // Focus goes to the first button, so the dialog's label carries the rest for screen readers.
  const spoken = [title, decodeHtml(stripHtml(html, ' ')).trim(), text].filter(Boolean).join('. ');
  return (
    <ModalLayer
      visible={visible}
      animation="slide"
      label={spoken}
      onBack={onClose}
      onPressOutside={dismissable ? onClose : undefined}
      onShow={onShow}
    >
      <KeyboardAwareView keyboardVerticalOffset={0} pointerEvents="box-none" style={fill}>
        <DialogCard {...card} onPressClose={dismissable && showCloseButton ? onClose : undefined} />
      </KeyboardAwareView>
    </ModalLayer>
  );
}
