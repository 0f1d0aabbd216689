import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { Text } from '@/components/layout/text';
import { Avatar } from '@/components/media/avatar';
import { Icon } from '@/components/media/icon';
import { ImagePicker, type ImagePickerResponse } from '@/components/pickers/image-picker/ImagePicker';
import { t } from '@/core/locale';
import type { Json } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { handleFailure } from '@/services/account/expired-session';
import { uploadAvatar } from '@/services/account/upload-avatar';
import avatarUploadHeaderStyles from './styles';

const IMAGE_PICKER_OPTIONS = { quality: 0.8, maxWidth: 1000, maxHeight: 1000 };

function alertUploadFailure(failure: Json) {
  const checksumError = failure?.validationError?.data?.attachment?.errors?.checksum;
  handleFailure([checksumError?.message, checksumError?.fullMessage].flat().find(Boolean) ?? failure);
}

/** Shows the customer's profile photo. Pressing the photo opens the image picker. */
export function AvatarUploadHeader() {
  const scope = useRequestScope();
  const thumbnailUrl = useAppSelector(({ userProfile }) => userProfile.user.avatarImage?.thumbnail);
  const [isPickerOpen, setPickerOpen] = useState(false);
  const [upload, isUploading] = useAction(
    (picture: ImagePickerResponse) => uploadAvatar(picture, scope),
    alertUploadFailure,
  );
  const styles = avatarUploadHeaderStyles();

  function handlePickerResponse(response: ImagePickerResponse) {
    setPickerOpen(false);
    if (response.errorMessage) alertErrorMessage(response.errorMessage);
    else if (!response.didCancel) void upload(response);
  }

  return (
    <View style={styles.row}>
      <ImagePicker
        disabled={isUploading}
        options={IMAGE_PICKER_OPTIONS}
        onOpen={() => setPickerOpen(true)}
        onCancel={() => setPickerOpen(false)}
        onChange={handlePickerResponse}
      >
        <Avatar avatarUrl={thumbnailUrl} size={100} />
        <View style={styles.badge}>
          <Icon name="IconEditAvatar" style={styles.badgeIcon} />
        </View>
        {(isUploading || isPickerOpen) && (
          <View style={styles.overlay}>
            <ActivityIndicator
              size="small"
              color="#000000"
              accessibilityLabel={t('ui.accessibility.loading')}
            />
          </View>
        )}
      </ImagePicker>
      <Text style={styles.text}>{t('screens.profileEdit.avatar.changeAvatar')}</Text>
    </View>
  );
}
