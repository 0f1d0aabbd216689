export { Circle, G, Path, Rect, Svg, Text } from 'react-native-svg';
