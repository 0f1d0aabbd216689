import { useState } from 'react';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { isRecent } from '@/helpers/utils';
import { ImageViewerView } from './ImageViewerView';

/**
 * How long (in ms) the viewer ignores presses after it has opened, because they may be the second tap of a
 * double tap. Includes the 250 ms by which `ZoomView` delays each press on the web.
 */
const DOUBLE_TAP_DURATION = 800;

export function ImageViewerController() {
  const params = useRouteParams<'ImageViewerModal'>();
  const { back } = useNavigator();
  const [openedAt] = useState(Date.now);
  // Ignore the second tap of a double tap on the thumbnail, or it would close the viewer immediately.
  const dismiss = () => isRecent(openedAt, DOUBLE_TAP_DURATION) || back();
  return <ImageViewerView {...params} onPressDismiss={dismiss} />;
}
