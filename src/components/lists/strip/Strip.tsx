import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { useMouseScrolling } from './mouse-scrolling';

/** A row that scrolls sideways: by finger, wheel or dragging. */
export function Strip({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const scroller = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollViewInstance);
  useMouseScrolling(scroller);
  return <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} {...props} />;
}
