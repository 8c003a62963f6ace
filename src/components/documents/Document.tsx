import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Avatar } from '@/components/molecules/Avatar';
import { useProfiles } from '@/hooks/useProfiles';
import type { Document as DocumentModel } from '@/models/Document';
import { handleUpdateDocmuentIsSeen } from '@/models/operations/documents';
import { messageSuccess } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';
import { documentCategoryLabel } from './categories';
import { DocumentPicture } from './DocumentPicture';

export interface DocumentProps {
  document: DocumentModel;
  onPress: (id: DocumentModel['id']) => void;
  /** After a call: a row for each document, and nothing counts as unread. */
  isTeleconsultationEnd?: boolean;
  styleContainer?: StyleProp<ViewStyle>;
}

/** A document as a small tile, where it is one of a few: at an appointment, in a call. */
export function Document({
  document,
  onPress,
  isTeleconsultationEnd = false,
  styleContainer,
}: DocumentProps) {
  const profiles = useProfiles();
  const owner = profiles.length > 1 && profiles.find(({ id }) => id === document.profileId);
  const { isSeen } = document;
  const isUnread = isSeen === false && document.isSentByPro() && !isTeleconsultationEnd;
  const isShared = Boolean(document.sharedInformation?.practitionerDestinationSet?.length);
  const label = documentCategoryLabel(document.category);

  // What the patient sent isn't news to them.
  const markOwn = useEffectEvent(() => {
    if (!document.isSentByPro()) handleUpdateDocmuentIsSeen(document);
  });
  useEffect(() => {
    if (isSeen === false) markOwn();
  }, [isSeen]);

  return (
    <View style={[styles.tile, isTeleconsultationEnd && styles.wide, styleContainer]}>
      <View style={styles.box}>
        <TouchableOpacity
          testID="Document/Open"
          accessibilityLabel={[label, document.name, isUnread && 'non lu', owner && owner.getFullName()]
            .filter(Boolean)
            .join(', ')}
          onPress={() => onPress(document.id)}
          style={styles.card}
        >
          <View style={styles.picture}>
            <DocumentPicture category={document.category} />
          </View>
          <Text center numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          {owner ? (
            <View style={styles.owner}>
              <Avatar noPress patient={owner} sizeBadge={25} />
            </View>
          ) : null}
          {isUnread ? <View style={styles.dot} /> : null}
        </TouchableOpacity>
        {isShared ? (
          <TouchableOpacity
            accessibilityLabel={t('DOCUMENT_ALREADY_SHARE_TO_PRACTITIONER')}
            hitSlop={10}
            onPress={() => messageSuccess(t('DOCUMENT_ALREADY_SHARE_TO_PRACTITIONER'))}
            style={styles.shared}
          >
            <Icon type="FontAwesome" name="check" size={11} color={colors.trueWhite} style={styles.check} />
          </TouchableOpacity>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: '50%', alignItems: 'center' },
  wide: { width: '100%' },
  box: { width: 155, maxWidth: '100%' },
  card: {
    minHeight: 110,
    borderRadius: 10,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockLight,
  },
  picture: { height: 83, overflow: 'hidden', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  label: {
    paddingHorizontal: 4,
    paddingVertical: 4,
    fontFamily: fonts.semiBold,
    fontSize: 12,
    color: colors.mainGrey,
  },
  owner: { position: 'absolute', top: 4, left: 4 },
  dot: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: colors.secondary,
  },
  shared: {
    position: 'absolute',
    top: 6,
    right: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: colors.primary,
  },
  check: { padding: 0 },
});
