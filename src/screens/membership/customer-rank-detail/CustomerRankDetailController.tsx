import { isEmpty } from '@/core/json';
import type { RouteParams } from '@/core/routes';
import { CustomerRankDetailView } from './CustomerRankDetailView';

type Props = RouteParams['CustomerRankDetail'] & { isLoggedIn: boolean };

export function CustomerRankDetailController({
  extraData,
  isLoggedIn,
  name,
  description,
  shortDescription,
}: Props) {
  const canChoose = !isLoggedIn && !isEmpty(extraData);
  return (
    <CustomerRankDetailView
      name={name}
      description={description}
      shortDescription={shortDescription}
      onPressChoose={canChoose ? () => extraData.onPressChoose?.(extraData.selectedRank) : undefined}
    />
  );
}
