import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { useMouseScrolling } from './mouse-scrolling';

/**
 * A horizontal scroll view. In browsers, customers can also scroll it with the mouse wheel or by dragging.
 */
export function HorizontalScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  useImperativeHandle(ref, () => scrollViewRef.current as ScrollViewInstance);
  useMouseScrolling(scrollViewRef);
  return <ScrollView ref={scrollViewRef} horizontal showsHorizontalScrollIndicator={false} {...props} />;
}
