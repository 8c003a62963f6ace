import { memo } from 'react';
import type { CardHcd } from '@/models/CardHcd';
import { hasSameAnswers, type TunnelState } from '@/store/slices/tunnel';
import { DynamicHeaderView } from './DynamicHeaderView';
import { headerOf } from './headerOf';

interface DynamicHeaderProps {
  tunnelData: TunnelState;
  cardHcd: CardHcd;
  animStartDelay?: number;
}

/** Sums the booking up while it is filled in. */
export const DynamicHeader = memo(
  ({ tunnelData, cardHcd, animStartDelay }: DynamicHeaderProps) => (
    <DynamicHeaderView
      {...headerOf(tunnelData, cardHcd)}
      patient={tunnelData.patient}
      animStartDelay={animStartDelay}
    />
  ),
  (before, now) => before.cardHcd === now.cardHcd && hasSameAnswers(before.tunnelData, now.tunnelData),
);
