/**
 * What the libraries named in the bundler's configuration use of React Native. They ask for all of it, which
 * would make the first page a tenth heavier.
 */
export {
  Animated,
  I18nManager,
  InteractionManager,
  PixelRatio,
  Platform,
  RefreshControl,
  ScrollView,
  View,
} from 'react-native';
