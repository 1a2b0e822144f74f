/*
 * Draws the legs of a call from top to bottom, each with a transfer row or conference title where
 * one is due, then its own row, the reason if nobody talked, and a player. The drawing function
 * calls itself for the members of a leg, so groups are indented under their own row. The id of the
 * current track is kept up here, above the players, so that all of them share it.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrackPlayerView } from '@/blocks/Player';
import { CallIcon, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, EViewColors } from '@/components/theme';
import type { FormattedLeg } from '@/store/history/formatCall';
import texts from '@/texts/catalogue';
import { TCallIconType } from '@/texts/enums/callTypes';
import { toClock } from '@/texts/format';
import { CallRow } from './CallRow';

const { audioConference, member, reason, transferGroup, transferNumber } = texts.history;

const isGroup = ({ call_type }: FormattedLeg) => call_type === 'group';

type TrackId = string | number | null;

/**
 * Levels must differ among siblings, since they serve as React keys, and a group's level must be
 * lower than those of its members for a shared recording to stay with the group.
 */
interface CallLegsProps {
  legs: readonly FormattedLeg[];
  /** The exchange whose call it is: its recordings are kept there. */
  productId?: string;
}

/** The ways that a call took, each with those it rang and its recording. One recording plays at a time. */
export function CallLegs({ legs, productId }: CallLegsProps) {
  // Null means that no track has been chosen yet.
  const [currentTrack, setCurrentTrack] = useState<TrackId>(null);

  /** A recording that several legs share is offered once, on the first of the call's own legs. */
  const getOwnRecording = ({ call_record_blob_id: id, level }: FormattedLeg) =>
    Number(id) && !legs.some((leg) => leg.level < level && leg.call_record_blob_id === id) ? id : undefined;

  // Serves as the callback of map for the call's own legs and for members alike, so `index` and
  // `list` refer to the siblings of this leg and not to the whole call.
  const drawLeg = (leg: FormattedLeg, index: number, list: readonly FormattedLeg[]) => {
    const isInConference = Boolean(leg.conference_id);
    // True when the sibling just before was in a conference too, which suppresses a second title
    // and the separator. At index 0 there is no such sibling, so a conference that opens the list
    // still gets its title.
    const goesOn = isInConference && Boolean(list[index - 1]?.conference_id);
    // The search covers the call's own legs: if a group holds recording 12, a member with the same
    // id gets no player. A missing id or '0' is no recording either, as Number makes it NaN or 0.
    const recording = getOwnRecording(leg);
    return (
      <Fragment key={leg.level}>
        {(leg.BlindTransfer || leg.ConsultTransfer) && (
          <CallRow
            icon={<VeltoImage name={TImage.revert} tintColor={EGeneralColors.primary} style={styles.icon} />}
            caption={isGroup(leg) ? transferGroup : transferNumber}
            text={leg.call_abonent_info}
            style={styles.row}
          />
        )}
        {index > 0 && !goesOn && <View style={styles.separator} />}
        {isInConference && !goesOn && (
          <CallRow
            icon={<CallIcon type={TCallIconType.conf} isDescribed style={styles.icon} />}
            text={audioConference}
            style={styles.row}
          />
        )}
        <View style={[styles.leg, isInConference && styles.inConference]}>
          <CallRow
            icon={<CallIcon type={leg.call_icon_type} isDescribed style={styles.icon} />}
            caption={isInConference ? member : leg.call_status_desc}
            time={leg.formattedStartTime}
            text={leg.call_abonent_info}
            duration={!isGroup(leg) && leg.talk_duration ? toClock(leg.formattedTalkDuration) : undefined}
          />
          {!leg.talk_duration && <CallRow caption={reason} text={leg.call_end_reason?.description} />}
          {recording && (
            <View style={styles.player}>
              <TrackPlayerView
                name={recording}
                currentTrackID={currentTrack}
                handleSetTrackID={setCurrentTrack}
                productId={productId}
              />
            </View>
          )}
        </View>
        {leg.members && <View style={styles.members}>{leg.members.map(drawLeg)}</View>}
      </Fragment>
    );
  };

  return legs.map(drawLeg);
}

const styles = StyleSheet.create({
  icon: { width: 18, height: 18 },
  row: { paddingVertical: 12, paddingHorizontal: 16 },
  leg: { gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  inConference: { paddingTop: 0 },
  separator: { height: 1, marginLeft: 56, backgroundColor: EViewColors.lightBorder },
  player: { justifyContent: 'center', height: 36 },
  members: { paddingLeft: 24 },
});
