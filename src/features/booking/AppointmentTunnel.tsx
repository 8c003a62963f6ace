import { useEffect } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useStore } from 'react-redux';
import { ScrollView } from '@/components/atoms/ScrollView';
import { heightBottomTab } from '@/components/organisms/TabBar';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';
import { DynamicHeader } from './header/DynamicHeader';
import { resumeBooking } from './interruptedBooking';
import { bindPager, turnToLastPage } from './pager';
import { StepPage } from './StepPage';
import { restingPage, shownSteps } from './tunnelRules';
import { useAnswerFromAbove } from './useAnswerFromAbove';
import { useBookedCard } from './useBookedCard';
import { useOneBooking } from './useOneBooking';
import { useReasonSteps } from './useReasonSteps';
import { useTunnelBack } from './useTunnelBack';
import { useTunnelPickerManagement } from './useTunnelPickerManagement';

const HEADER_DELAY = 1000;

/** Books an appointment over a row of pages, one for each step. */
export function AppointmentTunnel() {
  const store = useStore<RootState>();
  const { width } = useWindowDimensions();
  const { tunnel, item, isBypassed } = useBookedCard();
  const { currentStep, setCurrentIndex } = useTunnelPickerManagement();
  useReasonSteps({ isBypassed });
  useOneBooking(item);
  useAnswerFromAbove();

  const offset = tunnel.currentIndex ?? 0;
  useTunnelBack(offset, currentStep);

  // A booking that the app's closing interrupted goes on at its last page, once its pages are there.
  useEffect(() => {
    if (resumeBooking(store)) turnToLastPage({ delay: 100, isAnimated: false });
  }, [store]);

  // Only where the pager comes to rest matters: a change of the store for each pixel would be a save for each pixel.
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = restingPage(nativeEvent.contentOffset.x, width);
    const rest = page === undefined ? offset : page * css.SCREEN_WIDTH;
    if (rest !== offset) setCurrentIndex(rest);
  };

  return (
    <View style={styles.screen}>
      {currentStep?.withHeader === false ? null : (
        <DynamicHeader tunnelData={tunnel} cardHcd={item} animStartDelay={HEADER_DELAY} />
      )}
      <ScrollView
        ref={bindPager}
        horizontal
        pagingEnabled
        scrollEnabled={currentStep?.lockTunnel !== true}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={handleScroll}
        testID="AppointmentTunnel/Pager"
      >
        {shownSteps(tunnel).map((step, cpnIndex) => (
          <StepPage
            key={step.name}
            step={step}
            isCurrent={step.name === currentStep?.name}
            isPast={cpnIndex * css.SCREEN_WIDTH < offset}
            cpnIndex={cpnIndex}
            tunnelData={tunnel}
            item={item}
            isBypassed={isBypassed}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // The tab bar floats over the screen.
  screen: { flex: 1, paddingBottom: heightBottomTab, backgroundColor: colors.background },
});
