import { type ReactNode, useRef, useState } from 'react';
import { PressableView } from '@/components/buttons/pressable-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { SelectorRows } from '@/components/pickers/selector-sheet';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { choosePicture } from '@/platform/picture-picker';
import type { Picture, PictureOptions, PictureSource } from '@/platform/picture-picker/types';

export interface ImagePickerResponse extends Partial<Picture> {
  didCancel?: boolean;
  errorMessage?: string;
}

interface ImagePickerProps {
  /** The content of the button that opens the sheet. */
  children: ReactNode;
  disabled?: boolean;
  options?: PictureOptions;
  onOpen?: () => void;
  /** Called if the customer closes the sheet without selecting the camera or the photo library. */
  onCancel?: () => void;
  /**
   * Called after the customer has selected the camera or the photo library. The response contains a picture,
   * a cancellation or an error message.
   */
  onChange: (response: ImagePickerResponse) => void;
}

const KEY_PREFIX = 'screens.profileEdit.avatar.modalDialog.changeAvatar';
const PICTURE_SOURCES = ['camera', 'library'] as const;

async function pickImage(source: PictureSource, options?: PictureOptions): Promise<ImagePickerResponse> {
  try {
    const picture = await choosePicture(source, options);
    if (picture === 'cancelled') return { didCancel: true };
    return picture === 'denied' ? { errorMessage: t('screens.profileEdit.avatar.cameraDenied') } : picture;
  } catch (failure) {
    return { errorMessage: (failure as Error).message || t('ui.alert.defaultError') };
  }
}

/** Lets the customer take a photo or select one from the photo library. */
export function ImagePicker({ children, disabled, options, onOpen, onCancel, onChange }: ImagePickerProps) {
  const [visible, setVisible] = useState(false);
  const selectedSourceRef = useRef<PictureSource>(undefined);
  const title = t(`${KEY_PREFIX}.title`);

  function openSheet() {
    selectedSourceRef.current = undefined;
    setVisible(true);
    onOpen?.();
  }

  const pickFromSource = (source: PictureSource) => void pickImage(source, options).then(onChange);

  // Wait until the sheet has closed, because iOS can't open the system's picker before then.
  function onSheetHidden() {
    if (!selectedSourceRef.current) onCancel?.();
    else if (device.os !== 'web') pickFromSource(selectedSourceRef.current);
  }

  return (
    <>
      <PressableView role="button" aria-label={title} disabled={disabled} onPress={openSheet}>
        {children}
      </PressableView>
      <BottomSheet
        visible={visible}
        title={title}
        onRequestClose={() => setVisible(false)}
        onHidden={onSheetHidden}
      >
        <SelectorRows
          label={title}
          rows={[
            { label: t(`${KEY_PREFIX}.buttons.camera`) },
            { label: t(`${KEY_PREFIX}.buttons.photoLibrary`) },
          ]}
          onSelect={(index) => {
            const source = PICTURE_SOURCES[index]!;
            selectedSourceRef.current = source;
            // In browsers, don't wait for the sheet to close. Safari opens its file dialog only during a
            // press event.
            if (device.os === 'web') pickFromSource(source);
            setVisible(false);
          }}
        />
      </BottomSheet>
    </>
  );
}
