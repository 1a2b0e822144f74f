/*
 * Draws the agreements with a checkbox and a link each, and a start button that waits for all the
 * ticks. A failed load replaces the whole page with an error and a button to try again. Loading,
 * ticking and sending are the parent's work, reached through the callbacks, while opening an
 * agreement is handled here.
 */
import { StyleSheet, View } from 'react-native';
import { EDotType, IButtonType, Page, ResultPage, VeltoButton, VeltoRadioButton } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { RequestState } from '@/server/loaders';
import type { Agreement } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { signUpStyles } from './signUpStyles';

interface ContractsViewProps {
  /** Nothing until they have arrived. */
  agreements?: readonly Agreement[];
  /**
   * Decides between the error page and the normal one, and marks the normal page as busy during a
   * load.
   */
  state: RequestState;
  /**
   * Ids of the ticked agreements. The order doesn't matter, since they are only searched.
   */
  accepted: readonly string[];
  isSending: boolean;
  onToggle: (agreementId: string) => void;
  onRetry: () => void;
  onStart: () => void;
}

const words = texts.contracts;

/**
 * One provider code has a wording of its own. Any other code, or none, falls to the common one, so
 * an unknown provider still gets a text.
 */
const getText = ({ providerCode, agreementNumber }: Agreement) =>
  words.codes[providerCode === 'TERRA_LINIYA' ? providerCode : 'another'](agreementNumber ?? '');

const read = (url?: string | null) => {
  AnalyticsService.reportEvent(TEvent.SP_Show_Agreement);
  safeOpenURL('Contracts', url ?? '');
};

export function ContractsView(props: ContractsViewProps) {
  const { agreements, state, accepted, isSending, onToggle, onRetry, onStart } = props;
  // Comes before the normal page, so no list and no start button can be seen after a failed load.
  if (state === RequestState.error) {
    return (
      <ResultPage
        hidesBackButton
        title={words.title}
        image={TImage.ic_warning}
        result={words.contractError}
        footer={<VeltoButton type={IButtonType.main} title={texts.global.comeback} onPress={onRetry} />}
      />
    );
  }
  // Until the agreements arrive, the heading and the rows are missing and the button is disabled,
  // because negating undefined gives true. With agreements a and b, ticking a alone keeps it
  // disabled and ticking both frees it. The link stands beside the checkbox and not inside it, so
  // reading an agreement doesn't tick it.
  return (
    <Page hidesBackButton title={words.title} isBusy={state === RequestState.in_progress}>
      {words.description.map((text) => (
        <VeltoText key={text} style={signUpStyles.text}>
          {text}
        </VeltoText>
      ))}
      {agreements && (
        <VeltoText
          accessibilityRole="header"
          aria-level={2}
          category={ETextCategory.headline}
          color={ETextColor.primary}
        >
          {words.list}
        </VeltoText>
      )}
      {agreements?.map((agreement) => (
        <View key={agreement.agreementId}>
          <VeltoRadioButton
            isLast
            dotType={EDotType.checkBoxGreen}
            size={20}
            lines={null}
            text={getText(agreement)}
            isSelected={accepted.includes(agreement.agreementId)}
            onPress={() => onToggle(agreement.agreementId)}
            textStyle={signUpStyles.checkboxText}
          />
          <VeltoText
            accessibilityRole="link"
            onPress={() => read(agreement.agreementUrl)}
            style={styles.read}
          >
            {words.readContract}
          </VeltoText>
        </View>
      ))}
      <VeltoButton
        type={IButtonType.main}
        title={words.start}
        disabled={!agreements?.every(({ agreementId }) => accepted.includes(agreementId))}
        isLoading={isSending}
        onPress={onStart}
        style={styles.button}
      />
    </Page>
  );
}

/**
 * The link is aligned to the start so that it takes only the width of its text.
 */
const styles = StyleSheet.create({
  read: { ...textStyles.link, alignSelf: 'flex-start', marginLeft: 32, paddingVertical: 4 },
  button: { marginTop: 8 },
});
