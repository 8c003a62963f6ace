import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TextIcon } from '@/components/atoms/TextIcon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Avatar } from '@/components/molecules/Avatar';
import { useProfiles } from '@/hooks/useProfiles';
import type { Document } from '@/models/Document';
import { stringifyDate } from '@/services/dates';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { documentCategoryLabel } from './categories';
import { DocumentActionButtons } from './DocumentActionButtons';
import { DocumentPicture } from './DocumentPicture';
import { usePatDocumentActions } from './usePatDocumentActions';

export interface DocumentCardProps {
  document: Document;
  /** The list that it is shown in. */
  documents: readonly Document[];
  /** What the list is for: see `DOCUMENT_CONTEXT`. */
  context?: string;
  /** Takes the document instead of opening it. */
  onChoose?: (document: Document) => void;
}

export const DocumentCard = memo(function DocumentCard({
  document,
  documents,
  context,
  onChoose,
}: DocumentCardProps) {
  const owner = useProfiles().find(({ id }) => id === document.profileId);
  const [, , , handleDocumentPress, handleDocumentSharePress] = usePatDocumentActions();
  const isNew = document.isSeen === false && document.isSentByPro();
  const label = documentCategoryLabel(document.category);
  const shares = document.sharedInformation?.practitionerDestinationSet?.length ?? 0;
  return (
    <View style={styles.card}>
      <TouchableOpacity
        testID="DocumentCard/Open"
        accessibilityLabel={[label, document.name, isNew && 'non lu'].filter(Boolean).join(', ')}
        onPress={() => (onChoose ? onChoose(document) : handleDocumentPress(document, documents, context))}
        style={styles.picture}
      >
        <DocumentPicture category={document.category} />
      </TouchableOpacity>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <Text numberOfLines={1} ellipsizeMode="middle" style={styles.small}>
          {document.name}
        </Text>
      </View>
      <View style={styles.row}>
        {owner ? (
          <View accessible accessibilityRole="image" accessibilityLabel={owner.getFullName()}>
            <Avatar noPress patient={owner} sizeBadge={16} styleText={styles.initials} />
          </View>
        ) : null}
        <Text style={[styles.small, styles.date]}>
          {stringifyDate(document.creationDate, { format: 'DD MMM YYYY' })}
        </Text>
        <TouchableOpacity
          testID="DocumentActionButtons/shareDocumentBottomSheet"
          accessibilityLabel={`Partagé ${shares} fois. Partager ${document.name ?? 'ce document'}`}
          onPress={() => handleDocumentSharePress(document, context)}
          style={styles.share}
        >
          <TextIcon iconName="share" iconColor={colors.mainGrey} styleText={styles.small}>
            {shares}
          </TextIcon>
        </TouchableOpacity>
        <View style={styles.menu}>
          <DocumentActionButtons
            document={document}
            context={context}
            dotSize={16}
            dotColor={colors.mainGrey}
          />
        </View>
      </View>
      {isNew ? <View style={styles.dot} /> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    width: 155,
    minHeight: 160,
    margin: 10,
    borderRadius: 10,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockLight,
  },
  picture: { height: 83, overflow: 'hidden', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  texts: { paddingTop: 4, paddingHorizontal: 8 },
  label: { fontFamily: fonts.semiBold, fontSize: 12, color: colors.mainGrey },
  small: { fontSize: 11, color: colors.mainGrey },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 'auto', paddingLeft: 8 },
  initials: { fontSize: 8 },
  date: { flex: 1, marginLeft: 4 },
  // The fingers get more room than the card has: what they press reaches over the date, and over the card's edge.
  share: {
    alignItems: 'flex-end',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginLeft: -16,
  },
  menu: { marginLeft: -8, marginRight: -12 },
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.primary,
  },
});
