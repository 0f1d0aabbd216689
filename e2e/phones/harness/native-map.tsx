import { Component } from 'react';
import { Platform, View } from 'react-native';
import type { Camera, MapViewProps } from 'react-native-maps';
import { getNativeState } from './native-state';

/** A fake map without tiles. Reports the phone's position once `showsUserLocation` is set. */
export class NativeMapFake extends Component<MapViewProps> {
  override componentDidMount() {
    this.props.onMapReady?.();
  }

  override componentDidUpdate(previousProps: MapViewProps) {
    if (previousProps.showsUserLocation || !this.props.showsUserLocation) return;
    const reportPosition = (coordinate: object | null, message: string) =>
      this.props.onUserLocationChange?.({ nativeEvent: { coordinate, error: { message } } } as never);
    if (Platform.OS === 'android') return reportPosition(getNativeState().position, '');
    // On iOS, each event has a coordinate and an error (RNMapsMapView.mm). The coordinate is 0, 0 while the
    // position is unknown. The error is empty once the position is known.
    reportPosition({ latitude: 0, longitude: 0 }, 'The position is unknown.');
    setTimeout(() => reportPosition(getNativeState().position, ''), 1500);
  }

  animateCamera({ center }: Partial<Camera>) {
    if (center?.latitude === 0 && center.longitude === 0)
      getNativeState().errors.push('The map moves to 0, 0 although the position is unknown.');
  }

  override render() {
    return <View accessibilityLabel={this.props.accessibilityLabel} />;
  }
}
