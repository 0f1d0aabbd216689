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
  /** Called with the address fields of the selected position, followed by `lat` and `long`. */
  onChange: (fields: { name: string; value: string }[]) => void;
  /** Called when the device's location has filled in the form although the country lookup failed. */
  onError: () => void;
  onProcessing: (isProcessing: boolean) => void;
}

interface AddressEditMapControllerProps extends AddressEditMapProps {
  /** 0 when the sheet is at its upper snap point, 1 when it is at the lower one. */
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

const MOVE_DURATION = 300;
const FLIGHT_DURATION = 1000;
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
  const search = usePlaceSearch(region);
  const [isProcessing, setProcessing] = useState(true);
  useEffect(() => onProcessing(isProcessing), [isProcessing, onProcessing]);

  const state = useRef({
    /** The position of the address that is currently in the form. */
    formPosition: toPosition(value.lat, value.long),
    isAwaitingLocation: !value.id,
    isDragging: false,
    lookupCount: 0,
    dragTimer: undefined as ReturnType<typeof setTimeout> | undefined,
    locationTimer: undefined as ReturnType<typeof setTimeout> | undefined,
  }).current;
  useEffect(
    () => () => {
      clearTimeout(state.dragTimer);
      clearTimeout(state.locationTimer);
    },
    [state],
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
    mapRef.current?.animateCamera({ center, zoom: STREET_ZOOM }, FLIGHT_DURATION);

  /** Cancels all pending address lookups, so that they can't overwrite the form. */
  function cancelLookups() {
    state.lookupCount += 1;
    clearTimeout(state.dragTimer);
    clearTimeout(state.locationTimer);
    scope.cancel();
  }

  async function fillFromPosition(point: Position): Promise<'filled' | 'unreadable' | 'overtaken'> {
    cancelLookups();
    search.cancel();
    setProcessing(true);
    const lookupId = state.lookupCount;
    const params = { latlng: `${point.latitude},${point.longitude}`, region };
    const response = await GoogleMapsService.search({
      params,
      cancelKey: scope.createCancelKey('mapSearch'),
    }).catch(() => null);
    if (lookupId !== state.lookupCount || scope.isClosed()) return 'overtaken';
    setProcessing(false);
    if (response?.status !== 'OK' || !response.results?.length) return 'unreadable';
    state.formPosition = point;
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
  async function selectPosition(point: Position, cameraChange?: Partial<Camera>) {
    state.isAwaitingLocation = false;
    state.isDragging = false;
    if (cameraChange) mapRef.current?.animateCamera({ ...cameraChange, center: point }, MOVE_DURATION);
    if ((await fillFromPosition(point)) !== 'unreadable') return;
    alertErrorMessage(t('screens.addressEdit.map.placeNotFound'));
    if (state.formPosition) mapRef.current?.animateCamera({ center: state.formPosition }, MOVE_DURATION);
  }

  async function fillFromDeviceLocation(point: Position) {
    state.isAwaitingLocation = false;
    flyTo(point);
    const outcome = await fillFromPosition(point);
    // Retry with the next location update instead of showing an error.
    if (outcome === 'unreadable') state.isAwaitingLocation = true;
    if (outcome === 'filled' && countryRequest.status === 'failed') propsRef.current.onError();
  }

  return (
    <AddressEditMapView
      bottomSheetFall={props.bottomSheetFall}
      snapPoints={props.snapPoints}
      isProcessing={isProcessing}
      search={{
        value: search.text,
        loading: search.isSearching,
        suggestions: search.results.map(({ formattedAddress }) => formattedAddress ?? ''),
        onChangeText: search.changeText,
        onSearch: search.submit,
        onSuggestionSelect(index, text) {
          const point = getResultPosition(search.results[index]);
          search.showText(text);
          if (point) selectPosition(point, { zoom: BUILDING_ZOOM });
        },
      }}
      map={
        countryRequest.status === 'loading'
          ? undefined
          : {
              ref: mapRef,
              initialCamera,
              onReady() {
                // If the customer has already selected a position, its address lookup ends the loading state.
                if (!state.lookupCount) setProcessing(false);
                if (state.formPosition) flyTo(state.formPosition);
              },
              onPress: (point) => selectPosition(point, {}),
              onPoiPress: (point) => selectPosition(point, {}),
              onPan() {
                cancelLookups();
                state.isAwaitingLocation = false;
                state.isDragging = true;
                setProcessing(true);
              },
              onRest(center) {
                if (!state.isDragging) return;
                clearTimeout(state.dragTimer);
                state.dragTimer = setTimeout(() => {
                  search.showText('');
                  Keyboard.dismiss();
                  selectPosition(center);
                }, DRAG_DEBOUNCE);
              },
              onUserLocation(point) {
                clearTimeout(state.locationTimer);
                if (!state.isAwaitingLocation) return;
                state.locationTimer = setTimeout(() => fillFromDeviceLocation(point), LOCATION_DEBOUNCE);
              },
            }
      }
    />
  );
}
