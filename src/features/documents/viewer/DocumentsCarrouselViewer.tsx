/*
 * Shows documents side by side as pages as wide as the window, and keeps the header in step with
 * the page in view. The pages are picked once from the route's parameters. Scrolling reports the
 * page that came into view, which becomes `current`, and this in turn sets the title and the menu.
 * The panel reports its own height, which the pages need to fill it.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewToken } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { DocumentActionButtons } from '@/components/documents/DocumentActionButtons';
import { DocumentDetail } from '@/components/documents/DocumentDetail';
import { FlatList } from '@/components/molecules/FlatList';
import { PanelScreen } from '@/components/organisms/PanelScreen';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useAppDispatch } from '@/hooks/store';
import type { Document } from '@/models/Document';
import { apiPatDocumentsGetList, handleUpdateDocmuentIsSeen } from '@/models/operations/documents';
import type { DocumentsViewerParams, RouteParams } from '@/navigation/routeParams';
import { stringifyDate } from '@/services/dates';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

/**
 * With 80 percent, two neighbours can't both count as visible during a swipe, so the title changes
 * only when a page has nearly arrived. It stands outside the component because a React Native list
 * does not accept a new config between renders.
 */
const viewability = { itemVisiblePercentThreshold: 80 };

/** All of them, or the one that was pressed. */
const pagesOf = ({ documents = [], initialDocumentId }: Partial<DocumentsViewerParams> = {}): Document[] =>
  initialDocumentId ? documents.filter(({ id }) => id === initialDocumentId) : documents;

/**
 * Gives a function, as `headerRight` expects one to render, bound to the document that was in view
 * when it was made.
 */
const menuOf = (document: Document, context?: string) => () => (
  <DocumentActionButtons isFromViewer document={document} context={context} />
);

/** Documents to read, a page each. */
export function DocumentsCarrouselViewer() {
  const { params } = useRoute<RouteProp<RouteParams, 'documents_carrousel_viewer'>>();
  const navigation = useNavigation<NativeStackNavigationProp<RouteParams>>();
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // Stays 0 until the panel's first layout, so the pages have no height before that.
  const [height, setHeight] = useState(0);
  // The initializer runs once: later parameters do not change the pages. Without parameters, or
  // with an id that is not among the documents, this is an empty array and the list shows its
  // error text.
  const [pages] = useState(() => pagesOf(params));
  // Undefined when there are no pages; the effects below check for that.
  const [current, setCurrent] = useState(pages[0]);
  const { isReadOnly = false, context } = params ?? {};
  // The tabs lie over the lower end of the screens that they hold.
  const isAboveTabs = !navigation.getParent();

  // `pages` keeps its identity, so this runs on mount, for the page that opens first.
  useEffect(() => {
    if (pages[0]) handleUpdateDocmuentIsSeen(pages[0]);
  }, [pages]);

  // A layout effect, so that the header changes before the screen is painted. When reading only,
  // `headerRight` is left out rather than set to undefined.
  useLayoutEffect(() => {
    if (!current) return;
    navigation.setOptions({
      title: stringifyDate(current.creationDate),
      ...(!isReadOnly && { headerRight: menuOf(current, context) }),
    });
  }, [navigation, current, isReadOnly, context]);

  // Held in state because a React Native list refuses a new `onViewableItemsChanged` between
  // renders. The function can live as long as the screen, since `setCurrent` never changes. An
  // entry that reports a page going out of view is passed over, so `current` is kept until another
  // comes in.
  const [handleViewableItemsChanged] = useState(
    () =>
      ({ changed: [first] }: { changed: ViewToken<Document>[] }) => {
        if (first?.isViewable) setCurrent(first.item);
      },
  );
  // `isReplace` is true for page 0 and false for the ones after it.
  const loadMoreImages = (page: number) =>
    dispatch(apiPatDocumentsGetList({ page }, { isReplace: page === 0 }));

  return (
    <PanelScreen
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.panel, { marginBottom: isAboveTabs ? 0 : heightBottomTab }]}
    >
      <FlatList
        simple
        horizontal
        pagingEnabled
        data={pages}
        keyExtractor={({ id }) => String(id)}
        getItemLayout={(_pages, index) => ({ length: width, offset: width * index, index })}
        renderItem={({ item }) => (
          <View style={[styles.page, { width, height }]}>
            <DocumentDetail item={item} stylesPdfViewer={{ styleContainer: styles.full }} />
          </View>
        )}
        renderListEmptyComponent={
          <Text center style={[styles.nothing, { width }]}>
            {t('ERROR_LOADING_DOCUMENT')}
          </Text>
        }
        showsHorizontalScrollIndicator={false}
        viewabilityConfig={viewability}
        onViewableItemsChanged={handleViewableItemsChanged}
        onRefresh={null}
        paginate={loadMoreImages}
      />
    </PanelScreen>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: colors.lightGrey },
  page: { justifyContent: 'center' },
  full: { flex: 1 },
  nothing: { padding: 40, color: colors.txtDarkGrey },
});
