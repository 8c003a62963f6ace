import { useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/components/molecules/FlatList';
import { heightBottomTab } from '@/components/organisms/TabBar';
import type { Document } from '@/models/Document';
import { DocumentCard } from './DocumentCard';
import { DocumentCardHeader, type DocumentCardHeaderProps } from './DocumentCardHeader';
import { EmptyDocument } from './EmptyDocument';
import { SkeletonDocuments } from './SkeletonDocuments';
import { usePatDocumentActions } from './usePatDocumentActions';

const SKELETON_TIME = 1000;

export interface DocumentFlatListProps extends DocumentCardHeaderProps {
  documents: readonly Document[];
  /** The filters above the grid. */
  header?: boolean;
  /** What the documents are shown for: see `DOCUMENT_CONTEXT`. */
  context?: string;
  /** Takes the pressed document, which opens otherwise. */
  onChoose?: (document: Document) => void;
  /** False for a plain block of cards, in a page that scrolls itself. */
  shouldScroll?: boolean;
  /** In place of the invitation to add a document. */
  emptyComponent?: ReactElement;
}

/** Documents as cards, two in a row. */
export function DocumentFlatList({
  documents,
  header = true,
  context,
  onChoose,
  shouldScroll = true,
  emptyComponent = <EmptyDocument />,
  ...filters
}: DocumentFlatListProps) {
  const [isRefreshing, reloadDocuments] = usePatDocumentActions();
  const [isSkeleton, setIsSkeleton] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsSkeleton(false), SKELETON_TIME);
    return () => clearTimeout(timer);
  }, []);

  if (isSkeleton) return <SkeletonDocuments hasHeader={header} />;
  return (
    <>
      {header ? <DocumentCardHeader {...filters} /> : null}
      {shouldScroll ? (
        <FlatList
          data={documents}
          numColumns={2}
          initialNumToRender={5}
          maxToRenderPerBatch={4}
          windowSize={9}
          keyExtractor={({ id }, index) => String(id ?? index)}
          renderItem={({ item }) => (
            <View style={styles.cell}>
              <DocumentCard document={item} documents={documents} context={context} onChoose={onChoose} />
            </View>
          )}
          showsVerticalScrollIndicator={false}
          refreshing={isRefreshing}
          onRefresh={reloadDocuments}
          renderListEmptyComponent={emptyComponent}
          contentContainerStyle={styles.content}
        />
      ) : (
        <View style={styles.block}>
          {documents.map((document, index) => (
            <DocumentCard
              key={document.id ?? index}
              document={document}
              documents={documents}
              context={context}
            />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // Half a row each, so that an odd last card stays in its column.
  cell: { width: '50%', alignItems: 'center' },
  // The tabs lie over the list's end, and above them the round button that adds a document.
  content: { flexGrow: 1, paddingBottom: heightBottomTab + 80 },
  block: { flexDirection: 'row', flexWrap: 'wrap' },
});
