import { useEffect, useRef, useState } from 'react';
import { type Animated, Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { t } from '@/core/locale';
import type { Country, DeliveryAddress } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import type { Position } from '@/platform/location/types';
import type { Camera, MapHandle } from '@/platform/map/types';
import { GoogleMapsService, type MapsResult } from '@/services/address/google-maps-service';
import { AddressEditMapView } from './AddressEditMapView';
import { usePlaceSearch } from './use-place-search';

export interface AddressEditMapProps {
  value: Partial<DeliveryAddress>;
  defaultDeliveryCountry: Country;
  /** Gets the address fields of a new place, followed by `lat` and `long`. */
  onChange: (fields: { name: string; value: string }[]) => void;
  /** The country could not be looked up, and the device's position has since filled the form. */
  onError: () => void;
  onProcessing: (isProcessing: boolean) => void;
}

interface AddressEditMapControllerProps extends AddressEditMapProps {
  /** 0 at the sheet's upper snap point, 1 at its lower one. */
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

const MOVE_TIME = 300;
const FLIGHT_TIME = 1000;
const DRAG_QUIET_TIME = 1000;
const LOCATION_QUIET_TIME = 500;
const STREET_ZOOM = 17;
const BUILDING_ZOOM = 19;

const positionOf = (latitude: unknown, longitude: unknown) =>
  typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : undefined;

const placeOf = (result?: MapsResult) =>
  positionOf(result?.geometry?.location?.lat, result?.geometry?.location?.lng);

/** The map above the address form: whatever comes under its pin is looked up and handed to the form. */
export function AddressEditMapController(props: AddressEditMapControllerProps) {
  const { value, defaultDeliveryCountry: country, onProcessing } = props;
  const latest = useRef(props);
  latest.current = props;
  const region = country.alpha2 || 'HK';
  const scope = useRequestScope();
  const map = useRef<MapHandle>(null);
  const search = usePlaceSearch(region);
  const [isProcessing, setProcessing] = useState(true);
  useEffect(() => onProcessing(isProcessing), [isProcessing, onProcessing]);

  const state = useRef({
    /** The position that the form holds. */
    stored: positionOf(value.lat, value.long),
    awaitsLocation: !value.id,
    isDragging: false,
    lookups: 0,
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

  const centre = useRequest((own) =>
    GoogleMapsService.getPlaceSuggestions({
      text: country.searchableName ?? '',
      cancelKey: own.createCancelKey('cameraLookup'),
    }),
  );
  const initialCamera = {
    ...FALLBACK_CAMERA,
    center: placeOf(centre.data?.results?.[0]) ?? FALLBACK_CAMERA.center,
  };

  const flyTo = (center: Position) => map.current?.animateCamera({ center, zoom: STREET_ZOOM }, FLIGHT_TIME);

  /** Drops whatever was about to fill the form. */
  function stopLookups() {
    state.lookups += 1;
    clearTimeout(state.dragTimer);
    clearTimeout(state.locationTimer);
    scope.cancel();
  }

  async function mapSearch(point: Position): Promise<'filled' | 'unreadable' | 'overtaken'> {
    stopLookups();
    search.stop();
    setProcessing(true);
    const own = state.lookups;
    const params = { latlng: `${point.latitude},${point.longitude}`, region };
    const reply = await GoogleMapsService.search({
      params,
      cancelKey: scope.createCancelKey('mapSearch'),
    }).catch(() => null);
    if (own !== state.lookups || scope.isClosed()) return 'overtaken';
    setProcessing(false);
    if (reply?.status !== 'OK' || !reply.results?.length) return 'unreadable';
    state.stored = point;
    const found = GoogleMapsService.getPreferredAddressFromSearch({
      results: reply.results,
      countryCode: region,
    });
    latest.current.onChange([
      ...found.preferredAddressFields,
      { name: 'lat', value: String(point.latitude) },
      { name: 'long', value: String(point.longitude) },
    ]);
    return 'filled';
  }

  /** A place that the customer has chosen. The pin must never stay on one that the form does not hold. */
  async function choose(point: Position, move?: Partial<Camera>) {
    state.awaitsLocation = false;
    state.isDragging = false;
    if (move) map.current?.animateCamera({ ...move, center: point }, MOVE_TIME);
    if ((await mapSearch(point)) !== 'unreadable') return;
    alertErrorMessage(t('screens.addressEdit.map.placeNotFound'));
    if (state.stored) map.current?.animateCamera({ center: state.stored }, MOVE_TIME);
  }

  async function fillFromLocation(point: Position) {
    state.awaitsLocation = false;
    flyTo(point);
    const outcome = await mapSearch(point);
    // The next update tries again, so there is nothing to say.
    if (outcome === 'unreadable') state.awaitsLocation = true;
    if (outcome === 'filled' && centre.status === 'failed') latest.current.onError();
  }

  return (
    <AddressEditMapView
      bottomSheetFall={props.bottomSheetFall}
      snapPoints={props.snapPoints}
      isProcessing={isProcessing}
      search={{
        value: search.text,
        loading: search.inProgress,
        suggestions: search.results.map(({ formattedAddress }) => formattedAddress ?? ''),
        onChangeText: search.type,
        onSearch: search.submit,
        onSuggestionSelect(index, text) {
          const point = placeOf(search.results[index]);
          search.show(text);
          if (point) choose(point, { zoom: BUILDING_ZOOM });
        },
      }}
      map={
        centre.status === 'loading'
          ? undefined
          : {
              ref: map,
              initialCamera,
              onReady() {
                // A place may have been chosen while the map was still loading.
                if (!state.lookups) setProcessing(false);
                if (state.stored) flyTo(state.stored);
              },
              onPress: (point) => choose(point, {}),
              onPoiPress: (point) => choose(point, {}),
              onPan() {
                stopLookups();
                state.awaitsLocation = false;
                state.isDragging = true;
                setProcessing(true);
              },
              onRest(center) {
                if (!state.isDragging) return;
                clearTimeout(state.dragTimer);
                state.dragTimer = setTimeout(() => {
                  search.show('');
                  Keyboard.dismiss();
                  choose(center);
                }, DRAG_QUIET_TIME);
              },
              onUserLocation(point) {
                clearTimeout(state.locationTimer);
                if (!state.awaitsLocation) return;
                state.locationTimer = setTimeout(() => fillFromLocation(point), LOCATION_QUIET_TIME);
              },
            }
      }
    />
  );
}
