export { Button } from '@/components/button';
export { CountDownButton } from '@/components/count-down-button';
export { FavouriteButton } from '@/components/favourite-button';
export { ForceUpgradeButton } from '@/components/force-upgrade-button';
export {
  CartButton,
  HeaderAddButton,
  HeaderBackButton,
  HeaderBackImageButton,
  HeaderCloseButton,
  HeaderSearchButton,
  HeaderTextButton,
  ShareButton,
} from '@/components/header-buttons';
export { FilterButton, ReadMoreButton, SortByButton } from '@/components/list-buttons';
export { TextButton } from '@/components/text-button';
