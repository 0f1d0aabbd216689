/*
 * Renders one of four screens depending on `state.status`: a loading view, a prompt to choose an
 * order method, a failure with a retry button, or the list of departments. It holds no state of
 * its own and reports presses through callbacks.
 */
import { ScrollView } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ImageRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import type { Department } from '@/core/records';
import styles from './styles';

export interface ShopHomeViewProps {
  /**
   * Each status carries just the data its screen needs, so `departments` can't be read before the
   * status has been checked. A new status also needs a case in the switch below.
   */
  state:
    | { status: 'loading' }
    | { status: 'noOrderMethod'; onChoose: () => void }
    | { status: 'failed'; failure: unknown; onRetry: () => void }
    | { status: 'ready'; departments: readonly Department[] };
  onDepartmentPress: (department: Department) => void;
  onBrandsPress: () => void;
}

export function ShopHomeView({ state, onDepartmentPress, onBrandsPress }: ShopHomeViewProps) {
  switch (state.status) {
    case 'loading':
      return <LoadingView />;
    case 'noOrderMethod':
      return (
        <EmptyScreen
          title={t('screens.search.noOrderMethod.title')}
          buttons={[{ title: t('screens.search.noOrderMethod.button'), onPress: state.onChoose }]}
        />
      );
    case 'failed':
      return <FailureView failure={state.failure} onRetry={state.onRetry} />;
    // The brands row comes after the departments and belongs to this state alone, so it doesn't
    // appear while loading or after a failure.
    case 'ready':
      return (
        <ScrollView style={styles().screen}>
          {state.departments.map((department) => (
            <Row
              key={department.id}
              name={department.name}
              picture={department.image?.versions?.mobileSmall}
              onPress={() => onDepartmentPress(department)}
            />
          ))}
          <Row name={t('navigation.brands.title')} onPress={onBrandsPress} />
        </ScrollView>
      );
  }
}

interface RowProps {
  /**
   * May be null, because a department's name is passed on unchanged.
   */
  name?: string | null;
  /**
   * Without a picture the row leaves out the image, and the name starts at the left edge. The
   * brands row relies on this.
   */
  picture?: string | null;
  onPress: () => void;
}

/**
 * The name is cut off after two lines, and the arrow stays at the right because the name takes the
 * free width.
 */
const Row = ({ name, picture, onPress }: RowProps) => (
  <PressableView role="link" onPress={onPress} activeOpacity={0.5} style={styles().row}>
    {picture && <ImageRatio source={{ uri: picture }} containerStyle={styles().picture} />}
    <Text numberOfLines={2} style={styles().name}>
      {name}
    </Text>
    <Icon name="IconDisclosureRight" style={styles().icon} />
  </PressableView>
);
