/*
 * Edits a recording rule for a phone number or a SIP address on two tabs that can be swiped. An
 * existing rule fills the tab of its own kind and leaves the other one without a rule. The current
 * page decides which input and which fields are saved, while both tabs share one button and one
 * useRuleSaving. The phone input holds bare digits as typed; the form that is saved is derived
 * from it on each render.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dismissKeyboard, Page, PageScroll, SwipeTabs, VeltoTabBar, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ECallRecNumberType } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { completeMobile, sipTargetCheck, toOnlyDigits, toSeven, typePhone } from '@/texts/format';
import { RuleFields } from './RuleFields';
import { useRuleFields, useRuleSaving } from './useRuleForm';

const { callRecordNumberList, ruleType } = texts.dashboard.settings.callRecordSettings;
const { sipDescription } = texts.dashboard.settings.blackList.addNew;
const MAX_NUMBER_LENGTH = 19;
const MAX_SIP_LENGTH = 50;

/**
 * The index is that of the tabs: 0 for the number, 1 for SIP. This order, the order of the tabs
 * and the test page === 1 have to agree, or a rule would be saved with the wrong number_type.
 */
const kinds = [ECallRecNumberType.number, ECallRecNumberType.sip];

/** Records the calls with one number or SIP address. Each tab keeps its own form, and the visible one is saved. */
export function CallRecordNumber({ navigation, route: { params } }: ScreenProps<'CallRecordNumber'>) {
  const rule = params?.rule;
  // A rule of another type, or without one, lands on the number tab.
  const isSipRule = rule?.number_type === ECallRecNumberType.sip;
  const numberRule = isSipRule ? undefined : rule;
  const sipRule = isSipRule ? rule : undefined;

  const [page, setPage] = useState(isSipRule ? 1 : 0);
  const [number, setNumber] = useState(numberRule?.number ?? '');
  const [sip, setSip] = useState(sipRule?.number ?? '');
  // Set on leaving the input, so no error shows during the first typing. The error also needs
  // isSipWrong, so it disappears as soon as the address is right.
  const [isSipMarked, setIsSipMarked] = useState(false);
  const phoneFields = useRuleFields(numberRule);
  const sipFields = useRuleFields(sipRule);
  // Covers both tabs, though only the visible one is saved: what was typed on the hidden one is a
  // change as well.
  const hasChanged =
    phoneFields.hasChanged ||
    sipFields.hasChanged ||
    number !== (numberRule?.number ?? '') ||
    sip !== (sipRule?.number ?? '');
  const { saveRule, leave, isSending, addButton } = useRuleSaving({ navigation, rule, hasChanged });

  const isSip = page === 1;
  // A stored address counts as right until it is changed.
  const isSipWrong = Boolean(sip) && sip !== sipRule?.number && !sipTargetCheck(sip);
  const fields = isSip ? sipFields : phoneFields;
  // Computed apart from the state, so the completed form never jumps into the input while the user
  // is typing.
  const typed = toOnlyDigits(completeMobile(toSeven(number)));
  // A stored number that wasn't touched is saved exactly as it came; only a changed or new one
  // takes the derived form. The SIP address needs no such step, as it is saved as typed.
  const address = isSip ? sip : number === numberRule?.number ? number : typed;
  // isSipWrong counts only on the SIP tab, so a half-typed address doesn't hold back a number on
  // the other one.
  const button = addButton(!address || fields.directions.length === 0 || (isSip && isSipWrong), () =>
    saveRule({ number: address, number_type: kinds[page] }, fields),
  );

  return (
    <Page
      title={ruleType.number}
      backButtonAction={leave}
      rightNavBarItem={Device.isIOS ? button : undefined}
      isBusy={isSending}
      scrolls={false}
    >
      <SwipeTabs
        initialPage={page}
        renderTabBar={(bar) => (
          <VeltoTabBar {...bar} backgroundColor={EGeneralColors.white} style={styles.tabBar} />
        )}
        onChangeTab={(next) => {
          // Closes the keyboard of the tab that is left, as the two inputs ask for different ones.
          dismissKeyboard();
          setPage(next);
        }}
        tabs={[
          {
            label: callRecordNumberList.number,
            // Bound to phoneFields rather than to the current fields, so this tab keeps its own
            // values while the other one is in front.
            render: () => (
              <PageScroll>
                <RuleFields fields={phoneFields} button={button}>
                  <VeltoTextInput
                    newStyle
                    leftIcon={TImage.call}
                    accessibilityLabel={texts.global.number}
                    placeholder={texts.global.number}
                    value={number}
                    onChangeText={(text) =>
                      setNumber(toOnlyDigits(typePhone(number, text, MAX_NUMBER_LENGTH)))
                    }
                    keyboardType="number-pad"
                    textContentType="telephoneNumber"
                  />
                </RuleFields>
              </PageScroll>
            ),
          },
          {
            label: callRecordNumberList.sip,
            // Spaces at either end are trimmed on each change, so they reach neither the check of
            // the address nor the rule.
            render: () => (
              <PageScroll>
                <RuleFields fields={sipFields} button={button}>
                  <View>
                    <VeltoTextInput
                      newStyle
                      leftIcon={TImage.mail}
                      accessibilityLabel={texts.global.sip}
                      placeholder={texts.global.sip}
                      value={sip}
                      onChangeText={(text) => setSip(text.trim())}
                      onBlur={() => setIsSipMarked(isSipWrong)}
                      maxLength={MAX_SIP_LENGTH}
                      autoCapitalize="none"
                      autoCorrect={false}
                      showError={isSipMarked && isSipWrong}
                      errorText={sipDescription}
                    />
                  </View>
                </RuleFields>
              </PageScroll>
            ),
          },
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ tabBar: { height: 50, backgroundColor: EGeneralColors.white } });
