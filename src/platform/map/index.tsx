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
import { altitudeAt, limitedZoom, MAX_ZOOM, MIN_ZOOM, zoomAt } from './zoom';

/** Without tiles or a key the library may never report that it is ready. */
const READY_TIMEOUT = 3000;

const HIDDEN = [{ visibility: 'off' }];
const MAP_STYLE = [
  { featureType: 'road.highway', elementType: 'geometry.stroke', stylers: HIDDEN },
  { featureType: 'road.highway', elementType: 'labels.icon', stylers: HIDDEN },
  { featureType: 'transit', stylers: HIDDEN },
];

// The maps of iOS know only the altitude, those of Android only the zoom.
const ZOOM_LIMITS =
  Platform.OS === 'ios'
    ? {
        cameraZoomRange: {
          minCenterCoordinateDistance: altitudeAt(MAX_ZOOM),
          maxCenterCoordinateDistance: altitudeAt(MIN_ZOOM),
        },
      }
    : { minZoomLevel: MIN_ZOOM, maxZoomLevel: MAX_ZOOM };

function withAltitude<Given extends Partial<Camera>>(camera: Given): Given {
  if (camera.zoom === undefined) return camera;
  const zoom = limitedZoom(camera.zoom);
  return { ...camera, zoom, altitude: altitudeAt(zoom) };
}

export const MapView: MapViewType = ({ ref, initialCamera, label, positionTitle, covered, ...on }) => {
  const map = useRef<NativeMap>(null);
  useImperativeHandle(ref, () => ({
    async getCamera() {
      const camera = (await map.current?.getCamera()) ?? initialCamera;
      const zoom = Platform.OS === 'ios' && camera.altitude ? zoomAt(camera.altitude) : camera.zoom;
      return withAltitude({ ...initialCamera, ...camera, zoom: zoom ?? initialCamera.zoom });
    },
    animateCamera: (camera, duration) => map.current?.animateCamera(withAltitude(camera), { duration }),
  }));

  // The library shows the position, but does not ask for the permission.
  const [mayLocate, setMayLocate] = useState(false);
  useEffect(() => {
    Location.requestForegroundPermissionsAsync().then(
      ({ granted }) => setMayLocate(granted),
      () => {},
    );
  }, []);

  const [isReady, setReady] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is reported once
  useEffect(() => {
    if (isReady) return void on.onReady();
    const timer = setTimeout(() => setReady(true), READY_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isReady]);

  return (
    <NativeMap
      ref={map}
      style={StyleSheet.absoluteFill}
      accessibilityLabel={label}
      initialCamera={withAltitude(initialCamera)}
      {...ZOOM_LIMITS}
      customMapStyle={MAP_STYLE}
      // Android would otherwise draw it dark on a phone in dark mode, which the application does not follow.
      userInterfaceStyle="light"
      mapPadding={{ top: covered, right: 0, bottom: covered + 10, left: 0 }}
      showsUserLocation={mayLocate}
      userLocationAnnotationTitle={positionTitle}
      rotateEnabled={false}
      pitchEnabled={false}
      showsTraffic={false}
      toolbarEnabled={false}
      // Google's button would move the map without a pan, and the form would keep the place before.
      showsMyLocationButton={false}
      onMapReady={() => setReady(true)}
      onPress={({ nativeEvent }: MapPressEvent) => on.onPress(nativeEvent.coordinate)}
      onPoiClick={({ nativeEvent }: PoiClickEvent) => on.onPoiPress(nativeEvent.coordinate)}
      onPanDrag={() => on.onPan()}
      onRegionChangeComplete={({ latitude, longitude }: Region) => on.onRest({ latitude, longitude })}
      // An iPhone that cannot tell where it is reports 0, 0 with an error. Other events of its hold an empty one.
      onUserLocationChange={({ nativeEvent: { coordinate, error } }: UserLocationChangeEvent) =>
        coordinate &&
        !error?.message &&
        on.onUserLocation({ latitude: coordinate.latitude, longitude: coordinate.longitude })
      }
    />
  );
};
