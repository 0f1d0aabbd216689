import { Button } from '@/components/buttons/button';
import { useNavigator } from '@/core/navigator';
import { type NavigatorName, navigators, type RouteName } from '@/core/routes';
import { Sample } from '../Sample';

/**
 * Shows a button for every route, grouped by navigator. If several navigators share a route, all of its
 * buttons open the same screen.
 */
export function RoutesSection() {
  const { navigate } = useNavigator();
  return Object.keys(navigators).map((navigator) => (
    <Sample key={navigator} name={navigator} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.keys(navigators[navigator as NavigatorName].routes).map((name) => (
        <Button key={name} pill outlined title={name} onPress={() => navigate(name as RouteName)} />
      ))}
    </Sample>
  ));
}
