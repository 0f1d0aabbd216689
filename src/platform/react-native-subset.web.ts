/**
 * The part of React Native that the libraries listed in metro.config.js use. They import all of it, which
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
