import { Text } from '@/components/layout/text';
import { MenuSections } from '@/components/lists/menu-sections/MenuSections';
import {
  AccountHeaderView,
  type AccountHeaderViewProps,
} from '@/components/membership/account-header/AccountHeaderView';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { AccountItem } from './AccountItem';
import type { AccountMenuRow } from './account-menu';
import accountListStyles from './styles';

export interface AccountViewProps extends AccountHeaderViewProps {
  menu: AccountMenuRow[];
  unreadCount: number;
  version: string;
  onPressItem: (row: AccountMenuRow, index: number) => void;
}

const getSectionTitle = (section: string) =>
  t(`screens.account.sectionTitle.${camelCase(section)}`, { defaultValue: '' });

export function AccountView({ menu, unreadCount, version, onPressItem, ...header }: AccountViewProps) {
  return (
    <MenuSections
      rows={menu}
      getSectionTitle={getSectionTitle}
      header={<AccountHeaderView {...header} />}
      renderRow={(row, index) => (
        <AccountItem row={row} unreadCount={unreadCount} onPress={() => onPressItem(row, index)} />
      )}
      footer={<Text style={accountListStyles().version}>{`v${version}`}</Text>}
    />
  );
}
