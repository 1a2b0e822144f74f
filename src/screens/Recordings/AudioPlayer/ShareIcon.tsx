/*
 * Shares the record that is in the player and shows a spinner in place of the button while the
 * sound is being fetched. A press builds a request from the record and the selected product, hands
 * it to shareSound and reports to analytics whether the file was shared or refused.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ShareOutcome, SoundButton, shareSound } from '@/blocks/Player';
import { Spinner } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { IFileType } from '@/server/files';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { getProductId } from '@/store/selectorIndex';
import type { PlayedRecord } from './types';

export function ShareIcon({ record }: { record: PlayedRecord }) {
  const productId = useSelector(getProductId);
  const [isFetching, setIsFetching] = useState(false);

  const share = async () => {
    setIsFetching(true);
    const request = { fileId: record.blob_id, fileType: IFileType.callRecord, productId };
    // isFetching is cleared through this callback and not after the await, so the button can
    // return before the outcome is known.
    const outcome = await shareSound(request, record.mediaTitle, () => setIsFetching(false));
    // Any other outcome ends here and sends no event.
    if (outcome !== ShareOutcome.shared && outcome !== ShareOutcome.refused) return;
    AnalyticsService.reportEvent(TEvent.RC_File_Action, {
      [TEventProp.success]: outcome === ShareOutcome.shared,
    });
  };

  return isFetching ? (
    <View style={styles.spinner}>
      <Spinner size="large" color={EGeneralColors.secondary} />
    </View>
  ) : (
    <SoundButton icon={TImage.ic_share_call_record} onPress={share} />
  );
}

const styles = StyleSheet.create({
  spinner: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
