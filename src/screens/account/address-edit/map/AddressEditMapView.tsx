import { ActivityIndicator, Animated, View } from 'react-native';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { MapView } from '@/platform/map';
import type { MapViewProps } from '@/platform/map/types';
import { color } from '@/theme';
import styles from './styles';
import { TextInputWithSuggestions, type TextInputWithSuggestionsProps } from './TextInputWithSuggestions';

export interface AddressEditMapViewProps {
  bottomSheetFall: Animated.Value;
  snapPoints: readonly [lower: number, upper: number];
  isProcessing: boolean;
  search: TextInputWithSuggestionsProps;
  /** Undefined until the initial camera position has been looked up. */
  map?: Omit<MapViewProps, 'label' | 'positionTitle' | 'coveredHeight'>;
}

export function AddressEditMapView({
  bottomSheetFall,
  snapPoints,
  isProcessing,
  search,
  map,
}: AddressEditMapViewProps) {
  const [lowerSnapPoint, upperSnapPoint] = snapPoints;
  // Keeps the map's centre in the middle of the area above the sheet.
  const translateY = bottomSheetFall.interpolate({
    inputRange: [0, 1],
    outputRange: [-upperSnapPoint / 2, -lowerSnapPoint / 2],
    extrapolate: 'clamp',
  });
  return (
    <>
      <TextInputWithSuggestions {...search} />
      <View style={styles().mapArea}>
        <Animated.View style={[styles().mapLayer, { transform: [{ translateY }] }]}>
          {map && (
            <MapView
              {...map}
              // The map is shifted up by this height, so this much of it is hidden both at the top and behind
              // the sheet.
              coveredHeight={lowerSnapPoint / 2}
              label={t('screens.addressEdit.formField.lat.errors.required')}
              positionTitle={t('screens.addressEdit.map.userLocationAnnotationTitle')}
            />
          )}
          <View pointerEvents="none" style={styles().pin}>
            <Icon name="IconMapMarker" style={styles().marker} />
            {isProcessing && (
              <ActivityIndicator
                size="small"
                color={color('googleMap.loadingIndicator')}
                accessibilityLabel={t('ui.accessibility.loading')}
                style={styles().spinner}
              />
            )}
          </View>
        </Animated.View>
      </View>
    </>
  );
}
