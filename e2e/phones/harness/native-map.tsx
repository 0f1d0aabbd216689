import { Component } from 'react';
import { View } from 'react-native';
import type { MapViewProps } from 'react-native-maps';
import { native } from './native-state';

/** A map without tiles: it becomes ready and reports the phone's position when it may show it. */
export class NativeMap extends Component<MapViewProps> {
  override componentDidMount() {
    this.props.onMapReady?.();
  }

  override componentDidUpdate(before: MapViewProps) {
    if (before.showsUserLocation || !this.props.showsUserLocation) return;
    this.props.onUserLocationChange?.({ nativeEvent: { coordinate: native().position } } as never);
  }

  animateCamera() {}

  override render() {
    return <View accessibilityLabel={this.props.accessibilityLabel} />;
  }
}
