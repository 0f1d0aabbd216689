import { Component } from 'react';
import { Platform, View } from 'react-native';
import type { Camera, MapViewProps } from 'react-native-maps';
import { getNativeState } from './native-state';

/** A map without tiles: it becomes ready and reports the phone's position when it may show it. */
export class NativeMap extends Component<MapViewProps> {
  override componentDidMount() {
    this.props.onMapReady?.();
  }

  override componentDidUpdate(before: MapViewProps) {
    if (before.showsUserLocation || !this.props.showsUserLocation) return;
    const report = (coordinate: object | null, message: string) =>
      this.props.onUserLocationChange?.({ nativeEvent: { coordinate, error: { message } } } as never);
    if (Platform.OS === 'android') return report(getNativeState().position, '');
    // RNMapsMapView.mm sends place and error each time: 0, 0 while the phone cannot tell where it is, else an empty error.
    report({ latitude: 0, longitude: 0 }, 'The position is unknown.');
    setTimeout(() => report(getNativeState().position, ''), 1500);
  }

  animateCamera({ center }: Partial<Camera>) {
    if (center?.latitude === 0 && center.longitude === 0)
      getNativeState().errors.push('The map flies into the sea.');
  }

  override render() {
    return <View accessibilityLabel={this.props.accessibilityLabel} />;
  }
}
