import { Button } from '@/components/buttons/button';
import { useNavigator } from '@/core/navigator';
import { type NavigatorName, navigators, type RouteName } from '@/core/routes';
import { Sample } from '../Sample';

/** Opens any route of the app by its name. A route of several navigators always opens in the same one. */
export function Routes() {
  const { navigate } = useNavigator();
  return Object.keys(navigators).map((navigator) => (
    <Sample key={navigator} name={navigator} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.keys(navigators[navigator as NavigatorName].routes).map((name) => (
        <Button key={name} pill outlined title={name} onPress={() => navigate(name as RouteName)} />
      ))}
    </Sample>
  ));
}
