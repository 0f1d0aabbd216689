import { useNavigator, useRouteParams } from '@/core/navigator';
import { ImageViewerView } from './ImageViewerView';

export function ImageViewerController() {
  const params = useRouteParams<'ImageViewerModal'>();
  const { back } = useNavigator();
  return <ImageViewerView {...params} onPressDismiss={back} />;
}
