import { memo, useEffect, useRef } from 'react';
import { Platform, StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { PatHeaderMainSearchInputConsultationReason } from '@/services/handles';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';

export interface MainSearchBarProps {
  value?: string | false;
  placeholder?: string;
  autoFocus?: boolean;
  /** Opens the search, which hides what lies below. */
  onFocus?: () => void;
  onBlur?: () => void;
  onChange?: (text: string) => void;
  iconName?: string | false;
  /** Shown while there is a text. */
  iconRightName?: string | false;
  onPressIconRight?: (() => void) | false;
  style?: StyleProp<ViewStyle>;
  /** The end of the names of the field and its icon. */
  testID?: string;
}

interface Field {
  focus: () => void;
  blur: () => void;
}

/** The mounted bars. The last one lies above the others, so the app's handle leads to it, whichever is drawn again. */
let bars: Field[] = [];

function setBars(next: Field[]) {
  bars = next;
  PatHeaderMainSearchInputConsultationReason.current = bars.at(-1) ?? null;
}

/**
 * The search opens when its field gets the focus. In a browser it opens when the field is used: the Tab key passes the
 * field on its way to what an open search hides.
 */
function useOpening({
  onFocus,
  onBlur,
  onChange,
}: Pick<MainSearchBarProps, 'onFocus' | 'onBlur' | 'onChange'>) {
  const isUsed = useRef(false);
  if (Platform.OS !== 'web') return { onFocus, onBlur, onChangeText: onChange };
  const open = () => {
    if (!isUsed.current) onFocus?.();
    isUsed.current = true;
  };
  return {
    onClick: open,
    onKeyPress: ({ nativeEvent }: { nativeEvent: { key: string } }) => {
      if (nativeEvent.key === 'ArrowDown') open();
    },
    onChangeText: (text: string) => {
      open();
      onChange?.(text);
    },
    onBlur: () => {
      isUsed.current = false;
      onBlur?.();
    },
  };
}

/** The round field in the search's headers. */
export const MainSearchBar = memo(function MainSearchBar({
  value = false,
  placeholder = '',
  autoFocus = false,
  onFocus,
  onBlur,
  onChange,
  iconName = false,
  iconRightName = false,
  onPressIconRight = false,
  style,
  testID = '',
}: MainSearchBarProps) {
  const input = useRef<TextInput>(null);
  const opening = useOpening({ onFocus, onBlur, onChange });
  const handle = useRef<Field>({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  });

  useEffect(() => {
    const own = handle.current;
    setBars([...bars, own]);
    return () => setBars(bars.filter((bar) => bar !== own));
  }, []);

  return (
    <View style={[styles.container, style]}>
      <TextInput
        ref={input}
        testID={`inputSearch/${testID}`}
        accessibilityLabel={t('pratCenterSpecSearch')}
        inputMode="search"
        returnKeyType="search"
        autoCorrect={false}
        autoFocus={autoFocus}
        value={value || ''}
        placeholder={placeholder}
        placeholderTextColor={colors.searchGrey}
        selectionColor={colors.primary}
        underlineColorAndroid="transparent"
        {...opening}
        style={styles.input}
      />
      {iconName ? (
        <View pointerEvents="none" style={styles.left}>
          <Icon type="MaterialIcons" name={iconName} size={25} color={colors.primary} />
        </View>
      ) : null}
      {iconRightName && value ? (
        <TouchableOpacity
          testID={`inputSearch/iconRight/${testID}`}
          accessibilityLabel="Effacer la recherche"
          disabled={!onPressIconRight}
          onPress={onPressIconRight || undefined}
          style={styles.right}
        >
          <Icon name={iconRightName} size={20} color={colors.searchGrey} />
        </TouchableOpacity>
      ) : null}
    </View>
  );
});

const HEIGHT = 48;

const styles = StyleSheet.create({
  container: { flex: 1, marginVertical: 10 },
  input: {
    width: '100%',
    height: HEIGHT,
    paddingHorizontal: 40,
    paddingVertical: 0,
    borderRadius: css.SCREEN_WIDTH / 2,
    backgroundColor: colors.trueWhite,
    fontFamily: fonts.regular,
    fontSize: 16,
    color: colors.txtDarkGrey,
  },
  left: { position: 'absolute', top: 0, left: 3, height: HEIGHT, justifyContent: 'center' },
  right: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
