import { Animated as BaseAnimated, FlatList } from 'react-native';

/** `Animated` including its `FlatList`, which is too large to load with the first page. */
const Animated = { ...BaseAnimated, FlatList: BaseAnimated.createAnimatedComponent(FlatList) };

export default Animated;
