import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationState,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/native';
import { SwitchRouter } from '../switch-router';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  NavigationState,
  object,
  EventMapBase,
  unknown
>;

function SwitchNavigator(props: Props) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(SwitchRouter, props);
  const route = state.routes[state.index]!;
  return <NavigationContent>{descriptors[route.key]!.render()}</NavigationContent>;
}

export const createSwitchNavigator = createNavigatorFactory(SwitchNavigator);
