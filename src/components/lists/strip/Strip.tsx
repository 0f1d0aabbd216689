import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useMouseScrolling } from './mouse-scrolling';

/** A row that scrolls sideways: by finger, wheel or dragging. */
export function Strip({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroller.current as ScrollView);
  useMouseScrolling(scroller);
  return <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} {...props} />;
}
