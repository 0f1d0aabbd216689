import { useState } from 'react';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { isRecent } from '@/helpers/utils';
import { ImageViewerView } from './ImageViewerView';

/** Half a second for the second tap of two, and a quarter until a browser's `ZoomView` knows that no third one follows. */
const DOUBLE_TAP = 800;

export function ImageViewerController() {
  const params = useRouteParams<'ImageViewerModal'>();
  const { back } = useNavigator();
  const [openedAt] = useState(Date.now);
  // Whoever taps twice on a picture to see it larger must not close it again.
  const dismiss = () => isRecent(openedAt, DOUBLE_TAP) || back();
  return <ImageViewerView {...params} onPressDismiss={dismiss} />;
}
