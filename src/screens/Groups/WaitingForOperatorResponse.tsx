/*
 * Edits what callers hear while they wait: a melody and two spoken announcements. The route's
 * params give the first values, which then live in local state; each change goes through one
 * function that updates that state and calls onSubmit with all three values. The melody is picked
 * on another screen and comes back through a callback. On a plan with one group the switches open
 * an offer instead of changing anything.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { PaidNote } from '@/blocks/GroupForm';
import { ExtendedPlanAlert } from '@/blocks/UpSale';
import { CardLink, Page, SettingsGroup } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { ProductInfo } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useMelody } from '@/store/hooks/useMelody';
import { extendedLimit, findOption, isSubscribed } from '@/store/product/options';
import { getCurrentProductInfo, hasOneGroupPlan } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

const { waitingForOperatorResponse: waitingTexts, receiveCall } = texts.group;

interface Waiting {
  /**
   * Taken from the first parameter of the route's onSubmit, so the two types can't drift apart.
   */
  melody?: Parameters<ScreenProps<'WaitingForOperatorResponse'>['route']['params']['onSubmit']>[0];
  operatorAnswerLeftEnable: boolean;
  yourQueueNumberEnable: boolean;
}

/**
 * As const keeps each key a literal type, so waiting[key] is known to be a boolean. A key has to
 * match a field of Waiting, because the switches read and write through it.
 */
const announcements = [
  {
    key: 'operatorAnswerLeftEnable',
    text: waitingTexts.operatorAnswerLeft,
    hint: waitingTexts.operatorAnswerLeftHint,
    upSale: waitingTexts.operatorAnswerLeftUpSale,
    service: IServices.DYNAMIC_IVR,
  },
  {
    key: 'yourQueueNumberEnable',
    text: waitingTexts.yourQueueNumber,
    hint: waitingTexts.yourQueueNumberHint,
    upSale: waitingTexts.yourQueueNumberUpSale,
    service: IServices.DYNAMIC_SEQ_NUM,
  },
] as const;

/** The option behind an announcement, where it isn't connected yet and the plan sells it. */
const findOffer = (info: ProductInfo | null | undefined, code: IServices) => {
  // A groups option without a code passes as sold. One with a code has to be subscribed and have
  // exactly the extended limit; any other quantity gives no offer.
  const groups = findOption(info, IServices.ALLOW_GROUPS);
  const isSold = !groups.code || (isSubscribed(groups) && groups.limit_quantity === extendedLimit);
  const option = findOption(info, code);
  // An option that is already subscribed gives undefined, and so no note about its price.
  return isSold && !isSubscribed(option) ? option : undefined;
};

/** What callers hear until a member of the group answers. The group's form follows each change. */
export function WaitingForOperatorResponse(props: ScreenProps<'WaitingForOperatorResponse'>) {
  const { navigation, route } = props;
  const { params } = route;
  const stored = useMelody(params.melodyId);
  // The params are read on the first render only; after that this state is what counts, and
  // missing switches start as off.
  const [waiting, setWaiting] = useState<Waiting>({
    melody: params.waitingForOperatorResponseMelody,
    operatorAnswerLeftEnable: params.operatorAnswerLeftEnable ?? false,
    yourQueueNumberEnable: params.yourQueueNumberEnable ?? false,
  });
  const info = useSelector(getCurrentProductInfo);
  const isOneGroupPlan = useSelector(hasOneGroupPlan);
  const [alertText, setAlertText] = useState<string>();
  // A melody chosen here or handed over whole wins over the one found by its id.
  const melody = waiting.melody ?? stored;

  // The new values are put together once, so the state and the form get the same ones. With {
  // yourQueueNumberEnable: true } the other two are passed on as they were. While just a melody id
  // is known, the melody passed on is undefined, not the stored one.
  const change = (changes: Partial<Waiting>) => {
    const next = { ...waiting, ...changes };
    setWaiting(next);
    params.onSubmit(next.melody, next.operatorAnswerLeftEnable, next.yourQueueNumberEnable);
  };
  const chooseMelody = () =>
    navigation.navigate('Melodies', {
      headerText: waitingTexts.melody.title,
      enableZeroValue: false,
      selectedMelody: melody,
      // Called by the melody screen with the choice; the event is reported before the change is
      // passed on.
      onSubmit: (chosen) => {
        AnalyticsService.reportEvent(TEvent.Groups_Melody);
        change({ melody: chosen });
      },
    });

  return (
    <Page title={waitingTexts.title}>
      <VeltoText style={styles.intro}>{waitingTexts.description}</VeltoText>
      <SettingsGroup>
        <CardLink
          title={waitingTexts.melody.melody}
          text={melody?.name ?? texts.global.default}
          onPress={chooseMelody}
        />
        {announcements.map(({ key, text, hint, upSale, service }) => {
          // Worked out for both announcements, but the note is drawn only while the switch is on,
          // so turning it off hides the note.
          const offer = findOffer(info, service);
          return (
            <View key={key}>
              <SwitchRow
                text={text}
                rowDescription={hint}
                switcher={{
                  value: waiting[key],
                  onValueChange: () => {
                    // The value isn't touched here, so the switch stays where it was. The text
                    // opens the alert, and closing it sets the text back to undefined.
                    if (isOneGroupPlan) setAlertText(receiveCall.upSaleDescription(upSale));
                    else change({ [key]: !waiting[key] });
                  },
                }}
                style={styles.switch}
              />
              {waiting[key] && offer && <PaidNote service={offer} />}
            </View>
          );
        })}
      </SettingsGroup>
      <ExtendedPlanAlert description={alertText} onClose={() => setAlertText(undefined)} />
    </Page>
  );
}

const styles = StyleSheet.create({
  intro: { marginHorizontal: 16, fontSize: 15, lineHeight: 20, color: ETextColors.hint },
  switch: { paddingHorizontal: 16 },
});
