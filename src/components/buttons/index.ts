export { Button } from '@/components/buttons/button';
export { CountDownButton } from '@/components/buttons/count-down-button';
export { ForceUpgradeButton } from '@/components/buttons/force-upgrade-button';
export {
  CartButton,
  HeaderAddButton,
  HeaderBackButton,
  HeaderBackImageButton,
  HeaderCloseButton,
  HeaderSearchButton,
  HeaderTextButton,
  ShareButton,
} from '@/components/buttons/header-buttons';
export { FilterButton, ReadMoreButton, SortByButton } from '@/components/buttons/list-buttons';
export { TextButton } from '@/components/buttons/text-button';
export { FavouriteButton } from '@/components/catalogue/favourite-button';
