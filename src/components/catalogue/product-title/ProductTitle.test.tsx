/*
 * Renders a title split at vertical bars and checks the style of each trimmed part, then checks
 * that an empty title renders nothing.
 */
import { render, screen } from '@testing-library/react-native';
import { ProductTitle } from '.';

test('shows each part of the title on its own line', () => {
  const styles = [{ fontSize: 10 }, { fontSize: 20 }];
  const { rerender } = render(<ProductTitle title="Coat | Belted|Wool" titleStyle={styles} />);
  expect(screen.getByText('Coat')).toHaveStyle({ fontSize: 10 });
  expect(screen.getByText('Belted')).toHaveStyle({ fontSize: 20 });
  // There is no third style, so this part falls back to the first one, size 10.
  expect(screen.getByText('Wool')).toHaveStyle({ fontSize: 10 });
  rerender(<ProductTitle title="" />);
  expect(screen.toJSON()).toBeNull();
});
