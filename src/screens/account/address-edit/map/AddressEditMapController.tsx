import { useEffect, useRef, useState } from 'react';
import { type Animated, Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { t } from '@/core/locale';
import type { Country, DeliveryAddress } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import type { Position } from '@/platform/location/types';
import type { Camera, MapHandle } from '@/platform/map/types';
import { useLatest } from '@/platform/use-latest';
import { GoogleMapsService, type MapsResult } from '@/services/address/google-maps-service';
import { AddressEditMapView } from './AddressEditMapView';
import { usePlaceSearch } from './use-place-search';

export interface AddressEditMapProps {
  value: Partial<DeliveryAddress>;
  defaultDeliveryCountry: Country;
  /** Called whenever the customer moves the pin, before the address at its new position is looked up. */
  onPinMove: () => void;
  /** Called with the address fields of the selected position, followed by `lat` and `long`. */
  onChange: (fields: { name: string; value: string }[]) => void;
  /** Called if the country lookup failed, but the form has then been filled in from the device's location. */
  onError: () => void;
  onProcessing: (isProcessing: boolean) => void;
}

interface AddressEditMapControllerProps extends AddressEditMapProps {
  /** The position of the sheet: 0 at its upper snap point, 1 at its lower snap point. */
  bottomSheetFall: Animated.Value;
  snapPoints: readonly [lower: number, upper: number];
}

const FALLBACK_CAMERA: Camera = {
  center: { latitude: 22.396427, longitude: 114.109497 },
  pitch: 0,
  heading: 0,
  altitude: 200,
  zoom: 10,
};

const CAMERA_MOVE_DURATION = 300;
const CAMERA_FLIGHT_DURATION = 1000;
const DRAG_DEBOUNCE = 1000;
const LOCATION_DEBOUNCE = 500;
const STREET_ZOOM = 17;
const BUILDING_ZOOM = 19;

const toPosition = (latitude: unknown, longitude: unknown) =>
  typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : undefined;

const getResultPosition = (result?: MapsResult) =>
  toPosition(result?.geometry?.location?.lat, result?.geometry?.location?.lng);

/** Shows the map above the address form. Looks up the address under the pin and fills in the form with it. */
export function AddressEditMapController(props: AddressEditMapControllerProps) {
  const { value, defaultDeliveryCountry: country, onProcessing } = props;
  const propsRef = useLatest(props);
  const region = country.alpha2 || 'HK';
  const scope = useRequestScope();
  const mapRef = useRef<MapHandle>(null);
  const placeSearch = usePlaceSearch(region);
  const [isProcessing, setProcessing] = useState(true);
  useEffect(() => onProcessing(isProcessing), [isProcessing, onProcessing]);

  const mapState = useRef({
    /** The position of the address that is currently in the form. */
    formPosition: toPosition(value.lat, value.long),
    isAwaitingLocation: !value.id,
    isDragging: false,
    latestLookup: undefined as Promise<unknown> | undefined,
    dragTimer: undefined as ReturnType<typeof setTimeout> | undefined,
    locationTimer: undefined as ReturnType<typeof setTimeout> | undefined,
  }).current;
  useEffect(
    () => () => {
      clearTimeout(mapState.dragTimer);
      clearTimeout(mapState.locationTimer);
    },
    [mapState],
  );

  const countryRequest = useRequest((requestScope) =>
    GoogleMapsService.getPlaceSuggestions({
      text: country.searchableName ?? '',
      cancelKey: requestScope.createCancelKey('cameraLookup'),
    }),
  );
  const initialCamera = {
    ...FALLBACK_CAMERA,
    center: getResultPosition(countryRequest.data?.results?.[0]) ?? FALLBACK_CAMERA.center,
  };

  const flyTo = (center: Position) =>
    mapRef.current?.animateCamera({ center, zoom: STREET_ZOOM }, CAMERA_FLIGHT_DURATION);

  /** Cancels all pending address lookups, so that they can't overwrite the form. */
  function cancelLookups() {
    mapState.latestLookup = undefined;
    clearTimeout(mapState.dragTimer);
    clearTimeout(mapState.locationTimer);
    scope.cancel();
  }

  async function fillFromPosition(point: Position): Promise<'filled' | 'unreadable' | 'overtaken'> {
    cancelLookups();
    placeSearch.cancel();
    setProcessing(true);
    const params = { latlng: `${point.latitude},${point.longitude}`, region };
    const cancelKey = scope.createCancelKey('mapSearch');
    const lookup = GoogleMapsService.search({ params, cancelKey }).catch(() => null);
    mapState.latestLookup = lookup;
    const response = await lookup;
    if (lookup !== mapState.latestLookup || scope.isClosed()) return 'overtaken';
    setProcessing(false);
    if (response?.status !== 'OK' || !response.results?.length) return 'unreadable';
    mapState.formPosition = point;
    const searchResult = GoogleMapsService.getPreferredAddressFromSearch({
      results: response.results,
      countryCode: region,
    });
    propsRef.current.onChange([
      ...searchResult.preferredAddressFields,
      { name: 'lat', value: String(point.latitude) },
      { name: 'long', value: String(point.longitude) },
    ]);
    return 'filled';
  }

  /**
   * Fills in the form with the address at the selected position. If the lookup fails, moves the map back, so
   * that the pin matches the form.
   */
  async function selectPosition(point: Position) {
    mapState.isAwaitingLocation = false;
    mapState.isDragging = false;
    if ((await fillFromPosition(point)) !== 'unreadable') return;
    alertErrorMessage(t('screens.addressEdit.map.placeNotFound'));
    if (mapState.formPosition)
      mapRef.current?.animateCamera({ center: mapState.formPosition }, CAMERA_MOVE_DURATION);
  }

  function movePinTo(point: Position, cameraChange: Partial<Camera> = {}) {
    props.onPinMove();
    mapRef.current?.animateCamera({ ...cameraChange, center: point }, CAMERA_MOVE_DURATION);
    selectPosition(point);
  }

  async function fillFromDeviceLocation(point: Position) {
    mapState.isAwaitingLocation = false;
    flyTo(point);
    const outcome = await fillFromPosition(point);
    // Retry with the next location update instead of showing an error.
    if (outcome === 'unreadable') mapState.isAwaitingLocation = true;
    if (outcome === 'filled' && countryRequest.status === 'failed') propsRef.current.onError();
  }

  return (
    <AddressEditMapView
      bottomSheetFall={props.bottomSheetFall}
      snapPoints={props.snapPoints}
      isProcessing={isProcessing}
      search={{
        value: placeSearch.text,
        loading: placeSearch.isSearching,
        suggestions: placeSearch.results.map(({ formattedAddress }) => formattedAddress ?? ''),
        onChangeText: placeSearch.changeText,
        onSearch: placeSearch.submit,
        onSuggestionSelect(index, text) {
          const point = getResultPosition(placeSearch.results[index]);
          placeSearch.showText(text);
          if (point) movePinTo(point, { zoom: BUILDING_ZOOM });
        },
      }}
      map={
        countryRequest.status === 'loading'
          ? undefined
          : {
              ref: mapRef,
              initialCamera,
              onReady() {
                // Keep the loading state if an address lookup has started, or will start after a drag. The lookup
                // ends the loading state itself.
                if (!mapState.isDragging && !mapState.latestLookup) setProcessing(false);
                if (mapState.formPosition) flyTo(mapState.formPosition);
              },
              onPress: (point) => movePinTo(point),
              onPoiPress: (point) => movePinTo(point),
              onPan() {
                props.onPinMove();
                cancelLookups();
                mapState.isAwaitingLocation = false;
                mapState.isDragging = true;
                setProcessing(true);
              },
              onRest(center) {
                if (!mapState.isDragging) return;
                clearTimeout(mapState.dragTimer);
                mapState.dragTimer = setTimeout(() => {
                  placeSearch.showText('');
                  Keyboard.dismiss();
                  selectPosition(center);
                }, DRAG_DEBOUNCE);
              },
              onUserLocation(point) {
                clearTimeout(mapState.locationTimer);
                if (!mapState.isAwaitingLocation) return;
                mapState.locationTimer = setTimeout(() => fillFromDeviceLocation(point), LOCATION_DEBOUNCE);
              },
            }
      }
    />
  );
}
