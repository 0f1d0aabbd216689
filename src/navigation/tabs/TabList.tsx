import { View, type ViewProps } from 'react-native';

/** A row of tabs; in a browser the arrow keys lead from one to the next. */
export const TabList = (props: Pick<ViewProps, 'role' | 'style' | 'children'>) => (
  <View role="tablist" {...props} />
);
