import {
  isValidElement,
  useImperativeHandle,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import {
  FlatList as PlatformFlatList,
  StyleSheet,
  View,
  type FlatListProps as PlatformFlatListProps,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { Button } from '@/components/atoms/Button';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { AppConstants } from '@/models/constants/appConstants';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';

export interface FlatListHandle {
  refresh: () => void;
  /** The next press on "load more" asks for page 1 again. */
  resetPagination: () => void;
  scrollToTop: () => void;
}

export interface FlatListProps<Item> extends Omit<
  PlatformFlatListProps<Item>,
  'onRefresh' | 'ListHeaderComponent' | 'ListFooterComponent'
> {
  ref?: Ref<FlatListHandle>;
  /** Loads the given page; its presence turns the load-more button on. */
  paginate?: (page: number) => void;
  /** Whether there is another page; unless told, a full last page lets expect one. */
  hasMore?: boolean;
  isLoading?: boolean;
  /** The list alone: no wrapper, no spinner. */
  simple?: boolean;
  /** Called by a pull without an argument, and by the handle's `refresh` with a function to call when done. */
  onRefresh?: ((done?: () => void) => void) | null;
  headerComponent?: ReactElement | null;
  ListHeaderComponent?: PlatformFlatListProps<Item>['ListHeaderComponent'];
  ListFooterComponent?: ReactElement | (() => ReactNode) | null;
  renderListEmptyComponent?: ReactElement | null;
  noResultMessage?: string;
  withEmptyMessage?: boolean;
  styleNoResultMessage?: StyleProp<TextStyle>;
}

const REFRESH_LIMIT = 10_000;
const noRefresh = () => {};

export function FlatList<Item>(props: FlatListProps<Item>) {
  const {
    ref,
    paginate,
    hasMore,
    isLoading = false,
    simple = false,
    headerComponent,
    ListHeaderComponent,
    ListFooterComponent,
    renderListEmptyComponent,
    noResultMessage,
    withEmptyMessage = false,
    styleNoResultMessage,
    ...rest
  } = props;
  const { data, horizontal, onRefresh } = rest;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const page = useRef(0);

  const resetPagination = () => {
    page.current = 0;
  };
  const refresh = () => {
    const done = () => setIsRefreshing(false);
    setIsRefreshing(true);
    if (typeof onRefresh === 'function') onRefresh(done);
    else setTimeout(done, REFRESH_LIMIT);
  };
  useImperativeHandle(ref, () => ({ refresh, resetPagination, scrollToTop: resetPagination }));

  const renderFooter = (): ReactElement | null => {
    const isLastPageFull = !!data?.length && data.length % AppConstants.API_LIMIT.GLOBAL === 0;
    if (paginate && (hasMore ?? isLastPageFull)) {
      return (
        <View style={horizontal ? styles.besideRows : undefined}>
          <Button
            text={t('loadMore')}
            loading={isLoading}
            disabled={isLoading}
            style={styles.loadMore}
            styleText={styles.loadMoreText}
            onPress={() => {
              page.current += 1;
              paginate(page.current);
            }}
          />
        </View>
      );
    }
    const footer = typeof ListFooterComponent === 'function' ? ListFooterComponent() : ListFooterComponent;
    return isValidElement(footer) ? footer : null;
  };

  const renderEmpty = () => {
    if (renderListEmptyComponent) return renderListEmptyComponent;
    if (!withEmptyMessage && !noResultMessage) return null;
    return <Text style={[styles.empty, styleNoResultMessage]}>{t(noResultMessage ?? 'noResult')}</Text>;
  };

  const list = (
    <PlatformFlatList
      ListEmptyComponent={renderEmpty()}
      refreshing={isRefreshing}
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.5}
      {...rest}
      // Sideways, a pull would only take the gesture from the page around the list.
      onRefresh={'onRefresh' in props ? onRefresh && (() => onRefresh()) : horizontal ? undefined : noRefresh}
      ListFooterComponent={renderFooter()}
      ListHeaderComponent={headerComponent ?? ListHeaderComponent}
    />
  );
  if (simple) return list;

  return (
    <View style={horizontal ? styles.besideWrapper : styles.wrapper}>
      {isLoading && !paginate ? <Spinner size="small" color={colors.grey} style={styles.spinner} /> : null}
      {list}
    </View>
  );
}

const styles = StyleSheet.create({
  // As the platform's list itself: as high as its rows, and no higher than the room it is given.
  wrapper: { flexGrow: 1, flexShrink: 1 },
  besideWrapper: { flexShrink: 1 },
  spinner: { alignSelf: 'center', marginVertical: 8 },
  besideRows: { width: css.SCREEN_WIDTH, alignItems: 'center', justifyContent: 'center' },
  loadMore: {
    alignSelf: 'center',
    marginTop: sizes.generalMargin,
    marginBottom: 100,
    paddingHorizontal: 24,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.secondary,
  },
  loadMoreText: { color: colors.trueWhite },
  empty: { width: '100%', fontSize: 12, color: colors.txtGrey },
});
