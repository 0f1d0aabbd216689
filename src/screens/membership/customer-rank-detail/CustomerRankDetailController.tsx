/*
 * Decides whether the rank's detail page offers a button to choose that rank.
 */
import { isEmpty } from '@/core/json';
import type { RouteParams } from '@/core/routes';
import { CustomerRankDetailView } from './CustomerRankDetailView';

type CustomerRankDetailControllerProps = RouteParams['CustomerRankDetail'] & { isLoggedIn: boolean };

export function CustomerRankDetailController({
  extraData,
  isLoggedIn,
  name,
  description,
  shortDescription,
}: CustomerRankDetailControllerProps) {
  // Signed-in customers never get the button. Others get it only if the previous screen passed
  // `extraData`, which carries both the rank and the callback to run.
  const canChooseRank = !isLoggedIn && !isEmpty(extraData);
  return (
    <CustomerRankDetailView
      name={name}
      description={description}
      shortDescription={shortDescription}
      onPressChoose={canChooseRank ? () => extraData.onPressChoose?.(extraData.selectedRank) : undefined}
    />
  );
}
