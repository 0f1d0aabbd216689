import { type ReactNode, useRef, useState } from 'react';
import { PressableView } from '@/components/buttons/pressable-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { SelectorRows } from '@/components/pickers/selector-sheet';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { choosePicture } from '@/platform/picture-picker';
import type { Picture, PictureOptions, PictureSource } from '@/platform/picture-picker/types';

export interface PickerResponse extends Partial<Picture> {
  didCancel?: boolean;
  errorMessage?: string;
}

interface ImagePickerProps {
  /** What the customer presses. */
  children: ReactNode;
  disabled?: boolean;
  options?: PictureOptions;
  onOpen?: () => void;
  /** The sheet was closed without a source. */
  onCancel?: () => void;
  /** Called for every outcome once a source has been chosen. */
  onChange: (response: PickerResponse) => void;
}

const TEXTS = 'screens.profileEdit.avatar.modalDialog.changeAvatar';
const SOURCES = ['camera', 'library'] as const;

async function responseOf(source: PictureSource, options?: PictureOptions): Promise<PickerResponse> {
  try {
    const picture = await choosePicture(source, options);
    if (picture === 'cancelled') return { didCancel: true };
    return picture === 'denied' ? { errorMessage: t('screens.profileEdit.avatar.cameraDenied') } : picture;
  } catch (failure) {
    return { errorMessage: (failure as Error).message || t('ui.alert.defaultError') };
  }
}

/** Offers the camera and the photo library in a sheet. */
export function ImagePicker({ children, disabled, options, onOpen, onCancel, onChange }: ImagePickerProps) {
  const [visible, setVisible] = useState(false);
  const chosen = useRef<PictureSource>(undefined);
  const title = t(`${TEXTS}.title`);

  function open() {
    chosen.current = undefined;
    setVisible(true);
    onOpen?.();
  }

  const choose = (source: PictureSource) => void responseOf(source, options).then(onChange);

  // iOS presents the system's picker only after the sheet has gone.
  function onHidden() {
    if (!chosen.current) onCancel?.();
    else if (device.os !== 'web') choose(chosen.current);
  }

  return (
    <>
      <PressableView role="button" aria-label={title} disabled={disabled} onPress={open}>
        {children}
      </PressableView>
      <BottomSheet
        visible={visible}
        title={title}
        onRequestClose={() => setVisible(false)}
        onHidden={onHidden}
      >
        <SelectorRows
          label={title}
          rows={[{ label: t(`${TEXTS}.buttons.camera`) }, { label: t(`${TEXTS}.buttons.photoLibrary`) }]}
          onSelect={(index) => {
            const source = SOURCES[index]!;
            chosen.current = source;
            // Safari opens its file dialog only within the press.
            if (device.os === 'web') choose(source);
            setVisible(false);
          }}
        />
      </BottomSheet>
    </>
  );
}
