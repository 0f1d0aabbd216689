// A minimal app that shows products with the same libraries as the shop app. `npm run bench` uses it as a
// baseline.
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { useCallback, useEffect, useRef } from 'react';
import { FlatList, Image, Pressable, Text, View } from 'react-native';
import { Provider, useDispatch, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

interface Sku {
  id: number;
  sell_price: string | null;
  product: { title: string };
  color_option: { default_image: { versions: { mobileMedium?: string; mobile_medium?: string } } };
}

type State = Sku[];

const store = createStore((rows: State = [], action: { type: string; rows?: Sku[] }) =>
  action.type === 'LOADED' ? [...rows, ...(action.rows ?? [])] : rows,
);

const Stack = createStackNavigator();

function Products() {
  const rows = useSelector((state: State) => state);
  const dispatch = useDispatch();
  const { navigate } = useNavigation<{ navigate(name: string, row: Sku): void }>();
  const pageRef = useRef(0);
  const loadPage = useCallback(() => {
    pageRef.current += 1;
    fetch(
      `/api/v2/en-HK/mobile_ecom/skus?includes=product,color_option,price_details&page_size=20&page=${pageRef.current}`,
    )
      .then((response) => response.json())
      .then((body) => dispatch({ type: 'LOADED', rows: body.data.skus }));
  }, [dispatch]);
  useEffect(loadPage, [loadPage]);
  return (
    <FlatList
      data={rows}
      numColumns={2}
      onEndReached={loadPage}
      keyExtractor={(row) => String(row.id)}
      renderItem={({ item }) => (
        <Pressable style={{ flex: 1, padding: 8 }} onPress={() => navigate('Product', item)}>
          <Image
            source={{ uri: item.color_option.default_image.versions.mobile_medium }}
            style={{ width: '100%', height: 180 }}
          />
          <Text testID="product">{item.product.title}</Text>
          <Text>{item.sell_price}</Text>
        </Pressable>
      )}
    />
  );
}

function Product({ route }: { route: { params?: object } }) {
  const row = route.params as Sku;
  return (
    <View>
      <Text testID="title">{row.product.title}</Text>
    </View>
  );
}

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ cardStyle: { flex: 1 } }}>
        <Stack.Screen name="Products" component={Products} />
        <Stack.Screen name="Product" component={Product} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
));
