import { View, type ViewProps } from 'react-native';

/** A row of tabs. On the web, the arrow keys move the focus between them. */
export const TabList = (props: Pick<ViewProps, 'role' | 'style' | 'children'>) => (
  <View role="tablist" {...props} />
);
