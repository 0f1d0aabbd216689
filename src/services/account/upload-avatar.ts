import { createAttachment, createS3DirectUploadImage, updateAttachment } from '@/api/endpoints/attachments';
import type { RequestScope } from '@/api/scope';
import { updateUserAction } from '@/core/actions';
import { t } from '@/core/locale';
import { stateStore } from '@/core/store';
import type { Picture } from '@/platform/picture-picker/types';

/** Uploads the customer's new profile photo, and updates the Redux store once the upload is complete. */
export async function uploadAvatar(
  { uri, type, fileName = '', base64 }: Partial<Picture>,
  scope?: RequestScope,
) {
  if (!uri || !type || !base64) throw t('ui.alert.defaultError');
  const { attachment } = await createAttachment(
    { namespace: 'avatar_image', type: 'User', contentType: type, filename: fileName, uri },
    scope,
  );
  await createS3DirectUploadImage({ attachment, file: { name: fileName, type, base64 } }, scope);
  await updateAttachment({ id: attachment.id, attachment: { stateEvents: ['finish_upload'] } }, scope);
  const dataUri = `data:${type};base64,${base64}`;
  stateStore.dispatch(updateUserAction({ user: { avatarImage: { thumbnail: dataUri, large: dataUri } } }));
}
