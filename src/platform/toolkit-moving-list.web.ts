import { FlatList, Animated as Toolkit } from 'react-native';

/** The toolkit's motion with a list that takes moving values, which is too heavy for every first page. */
const Animated = { ...Toolkit, FlatList: Toolkit.createAnimatedComponent(FlatList) };

export default Animated;
