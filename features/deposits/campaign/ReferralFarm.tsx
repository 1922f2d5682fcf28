import { useMemo } from 'react';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import type { ReferralStatus } from '@/api/bankServices';
import { preferencesStore } from '@/core/stores/preferences';
import { LoopingCarousel } from '@/ui/lists/carousels/LoopingCarousel';
import { Picture } from '@/ui/look/Picture';
import { ClaimedAmount } from './ClaimedAmount';
import { CELLS_IN_ROW, farmPages, pageToOpen, type Cell } from './farm';

const pictures = {
  invited: require('@/assets/images/farm-status-1.svg'),
  eligible: require('@/assets/images/farm-status-2.svg'),
  claimed: require('@/assets/images/farm-status-3.svg'),
};

/** What the carousel leaves free beside it. */
const ROOM = 82;
/** Shares of its width. */
const HEIGHT = 0.7755;
const CELL = 0.19;

function FarmPage({ cells, width }: { cells: Cell[]; width: number }) {
  const side = width * CELL;
  return (
    // A mouse would drag a picture away instead of turning the page.
    <View
      aria-hidden
      style={{ flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none', userSelect: 'none' }}
    >
      <Picture
        source={require('@/assets/images/farm-ground.svg')}
        style={{ position: 'absolute', width: '100%', height: '100%' }}
      />
      <View style={{ width: side * CELLS_IN_ROW, flexDirection: 'row', flexWrap: 'wrap' }}>
        {cells.map((cell, index) => (
          <View key={index} style={{ width: side, height: side }}>
            {cell === 'empty' ? null : <Picture source={pictures[cell]} style={{ flex: 1 }} />}
          </View>
        ))}
      </View>
    </View>
  );
}

/** A field where something grows for each invited user until its prize is claimed, and what the prizes came to. */
export const ReferralFarm = observer(function ReferralFarm({
  claimedPrizesAmount,
  invitedUsersCount,
  claimedPrizesCount,
  eligiblePrizesCount,
}: ReferralStatus) {
  const width = useWindowDimensions().width - ROOM;
  const pages = useMemo(
    () => farmPages({ invitedUsersCount, claimedPrizesCount, eligiblePrizesCount }),
    [invitedUsersCount, claimedPrizesCount, eligiblePrizesCount],
  );
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      <LoopingCarousel
        // A new key after each change, so that it opens at the first prize to claim.
        key={[invitedUsersCount, claimedPrizesCount, eligiblePrizesCount].join()}
        items={pages}
        first={pageToOpen(pages)}
        width={width}
        height={pages.length ? width * HEIGHT : 0}
        offset={18}
        dotColour={preferencesStore.NEWCOLORS.minor}
        renderItem={(cells) => <FarmPage cells={cells} width={width} />}
      />
      <ClaimedAmount claimedPrizesAmount={claimedPrizesAmount} />
    </View>
  );
});
