import { memo, useState } from 'react';
import { View } from 'react-native';
import { QuantityInput } from '@/components/forms/quantity-input';
import { SearchBar } from '@/components/forms/search-bar';
import { Text } from '@/components/layout/text';
import { List } from '@/components/lists/list';
import { ListToolbar } from '@/components/lists/list-toolbar';
import { ImageRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { color } from '@/theme';
import { Sample } from '../Sample';

const productRows = Array.from({ length: 5000 }, (_, index) => ({ id: index, name: `Product ${index + 1}` }));
const rowStyle = { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 } as const;
const thumbnailStyle = { width: 64 };

const Row = memo(({ id, name }: { id: number; name: string }) => (
  <View testID="row" style={[rowStyle, { minHeight: 80 + (id % 3) * 12 }]}>
    <ImageRatio
      containerStyle={thumbnailStyle}
      source={{ uri: `/dev/pictures/shirt-indigo-${(id % 3) + 1}-mobileThumbSquare.png` }}
    />
    <Text style={{ color: color('text') }}>{name}</Text>
  </View>
));

export function ListsSection() {
  const [count, setCount] = useState(3);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => {
      setRefreshing(false);
      setCount(3);
    }, 1000);
  };
  return (
    <>
      <Toolbars />
      <Sample name="List: 5,000 rows" style={{ height: 500 }}>
        <List
          testID="long-list"
          tabIndex={0}
          data={productRows}
          keyExtractor={({ id }) => `${id}`}
          renderItem={({ item }) => <Row {...item} />}
        />
      </Sample>
      <Sample name={`List: pages of 3, ${count} rows loaded`} style={{ height: 400 }}>
        <List
          data={productRows.slice(0, count)}
          renderItem={({ item }) => <Row {...item} />}
          onEndReached={() => setCount((previousCount) => Math.min(previousCount + 3, 30))}
          refreshing={refreshing}
          onRefresh={refresh}
        />
      </Sample>
      <Sample name="List: empty" style={{ height: 100 }}>
        <List
          data={[]}
          renderItem={() => null}
          refreshing={refreshing}
          onRefresh={refresh}
          ListEmptyComponent={<Text style={{ color: color('text') }}>Nothing here</Text>}
        />
      </Sample>
    </>
  );
}

const sortOptions = ['Newest', 'Lowest price', 'Highest price'].map((name) => ({ name, value: name }));

function Toolbars() {
  const [sorting, setSorting] = useState<string | undefined>('Newest');
  const [filter, setFilter] = useState('');
  const [quantity, setQuantity] = useState(1);
  const quantityProps = { value: quantity, onChange: setQuantity, max: 12 };
  return (
    <>
      <Sample name="SearchBar">
        <SearchBar
          containerStyles={{ padding: 0 }}
          placeholder={t('ui.accessibility.search')}
          inputFilter={filter}
          onChangeText={setFilter}
          onClearText={() => setFilter('')}
        />
      </Sample>
      <Sample name="ListToolbar">
        <ListToolbar
          sortByOptions={sortOptions}
          sortByValue={sorting}
          onSortByChange={setSorting}
          filterValue={filter}
          onFilterPress={() => setFilter('')}
        />
      </Sample>
      <Sample
        name="QuantityInput: default, with a picker, with a dialog, inline, disabled"
        style={quantityRowStyle}
      >
        <QuantityInput {...quantityProps} min={1} />
        <QuantityInput {...quantityProps} valueEditMode="picker" />
        <QuantityInput {...quantityProps} valueEditMode="input" />
        <QuantityInput {...quantityProps} inline />
        <QuantityInput {...quantityProps} disabled />
      </Sample>
    </>
  );
}

const quantityRowStyle = { flexDirection: 'row', flexWrap: 'wrap', gap: 24 } as const;
