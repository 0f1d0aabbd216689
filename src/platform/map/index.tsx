import * as Location from 'expo-location';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import NativeMap, {
  type MapPressEvent,
  type PoiClickEvent,
  type Region,
  type UserLocationChangeEvent,
} from 'react-native-maps';
import type { Camera, MapView as MapViewType } from './types';
import { clampZoom, MAX_ZOOM, MIN_ZOOM, toAltitude, toZoom } from './zoom';

/**
 * Milliseconds until the map counts as ready even if the library has not reported it. Without tiles or an API
 * key, the library may never do so.
 */
const READY_TIMEOUT = 3000;

const HIDDEN_STYLERS = [{ visibility: 'off' }];
const MAP_STYLE = [
  { featureType: 'road.highway', elementType: 'geometry.stroke', stylers: HIDDEN_STYLERS },
  { featureType: 'road.highway', elementType: 'labels.icon', stylers: HIDDEN_STYLERS },
  { featureType: 'transit', stylers: HIDDEN_STYLERS },
];

// Limit the altitude on iOS and the zoom level on Android, because each platform's map supports only one of
// these limits.
const ZOOM_LIMITS =
  Platform.OS === 'ios'
    ? {
        cameraZoomRange: {
          minCenterCoordinateDistance: toAltitude(MAX_ZOOM),
          maxCenterCoordinateDistance: toAltitude(MIN_ZOOM),
        },
      }
    : { minZoomLevel: MIN_ZOOM, maxZoomLevel: MAX_ZOOM };

function addAltitude<CameraChange extends Partial<Camera>>(camera: CameraChange): CameraChange {
  if (camera.zoom === undefined) return camera;
  const zoom = clampZoom(camera.zoom);
  return { ...camera, zoom, altitude: toAltitude(zoom) };
}

export const MapView: MapViewType = ({
  ref,
  initialCamera,
  label,
  positionTitle,
  coveredHeight,
  ...handlers
}) => {
  const mapRef = useRef<NativeMap>(null);
  useImperativeHandle(ref, () => ({
    async getCamera() {
      const camera = (await mapRef.current?.getCamera()) ?? initialCamera;
      const zoom = Platform.OS === 'ios' && camera.altitude ? toZoom(camera.altitude) : camera.zoom;
      return addAltitude({ ...initialCamera, ...camera, zoom: zoom ?? initialCamera.zoom });
    },
    animateCamera: (camera, duration) => mapRef.current?.animateCamera(addAltitude(camera), { duration }),
  }));

  // Request the permission to show the customer's position, because the map library does not.
  const [canLocate, setCanLocate] = useState(false);
  useEffect(() => {
    Location.requestForegroundPermissionsAsync().then(
      ({ granted }) => setCanLocate(granted),
      () => {},
    );
  }, []);

  const [isReady, setReady] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: call `onReady` only once
  useEffect(() => {
    if (isReady) return void handlers.onReady();
    const timer = setTimeout(() => setReady(true), READY_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isReady]);

  return (
    <NativeMap
      ref={mapRef}
      style={StyleSheet.absoluteFill}
      accessibilityLabel={label}
      initialCamera={addAltitude(initialCamera)}
      {...ZOOM_LIMITS}
      customMapStyle={MAP_STYLE}
      // Keep the map light in Android's dark mode, which the app does not support.
      userInterfaceStyle="light"
      mapPadding={{ top: coveredHeight, right: 0, bottom: coveredHeight + 10, left: 0 }}
      showsUserLocation={canLocate}
      userLocationAnnotationTitle={positionTitle}
      rotateEnabled={false}
      pitchEnabled={false}
      showsTraffic={false}
      toolbarEnabled={false}
      // Hide Google's location button. It moves the map without a pan event, so the address form would keep
      // the previous position.
      showsMyLocationButton={false}
      onMapReady={() => setReady(true)}
      onPress={({ nativeEvent }: MapPressEvent) => handlers.onPress(nativeEvent.coordinate)}
      onPoiClick={({ nativeEvent }: PoiClickEvent) => handlers.onPoiPress(nativeEvent.coordinate)}
      onPanDrag={() => handlers.onPan()}
      onRegionChangeComplete={({ latitude, longitude }: Region) => handlers.onRest({ latitude, longitude })}
      // Skip events with an error message. If an iPhone cannot determine its position, it reports 0, 0 with
      // such a message.
      onUserLocationChange={({ nativeEvent: { coordinate, error } }: UserLocationChangeEvent) =>
        coordinate &&
        !error?.message &&
        handlers.onUserLocation({ latitude: coordinate.latitude, longitude: coordinate.longitude })
      }
    />
  );
};
