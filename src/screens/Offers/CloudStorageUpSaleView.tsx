/*
 * Shows how full the cloud storage is and offers a fixed enlargement for a monthly fee. The
 * component keeps no state: the caller passes the storage, the state of its request and the
 * callbacks, and the content is built from the storage that Loadable hands to the render function.
 * A storage without a numeric fee still shows its usage, but its button is disabled.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, Loadable, Page, VeltoButton, VeltoImage, VeltoSeparator } from '@/components';
import { TImage } from '@/components/images';
import { ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import type { CloudStorageInfo } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';

interface CloudStorageUpSaleViewProps {
  storage?: CloudStorageInfo | null;
  requestState: RequestState;
  onRetry: () => void;
  isSending: boolean;
  onExtend: () => void;
}

const words = texts.cloudStorageUpSale;
const { add, extend, gb, mb, perMonth } = texts.global;
/** Gigabytes that one order adds. */
const EXTRA = 5;

/**
 * The critical flag wins over the insufficient one, so a storage with both set gets the critical
 * message. With neither, the ordinary offer needs a numeric fee; 0 counts as one, while null or
 * undefined gives an empty line.
 */
const getDescription = ({ extra_5GB_fee, criticalSpace, insufficientSpace }: CloudStorageInfo) => {
  if (criticalSpace) return words.upSaleMessageCriticalScreen;
  if (insufficientSpace) return words.upSaleMessageInsufficientScreen;
  return typeof extra_5GB_fee === 'number' ? words.upSaleMessageBannerScreen : '';
};

/**
 * The button says "add" when allSpace is above words.extendIndicator and "extend" when it is equal
 * or below. The rounding serves the display only; this comparison uses the exact value.
 */
export const CloudStorageUpSaleView = (props: CloudStorageUpSaleViewProps) => (
  <Page title={words.cloudStorage} isBusy={props.isSending}>
    <Loadable state={props.requestState} data={props.storage} onRetry={props.onRetry}>
      {(storage) => (
        <>
          <VeltoText style={offerStyles.secondary}>{getDescription(storage)}</VeltoText>
          <View style={styles.row}>
            <VeltoImage name={TImage.ic_cloud_storage} />
            <VeltoText style={[offerStyles.text, styles.space]}>
              {`${words.isUsed} ${Math.round(storage.occupied_space)} ${mb} ${words.outOf} ${Math.round(storage.allSpace)} ${mb}`}
            </VeltoText>
          </View>
          <VeltoSeparator />
          <View style={styles.row}>
            <VeltoText style={[offerStyles.amount, offerStyles.bold]}>{`${EXTRA}${gb}`}</VeltoText>
            <VeltoText style={[offerStyles.secondary, styles.space]}>{words.additionalSpace}</VeltoText>
            <VeltoText color={ETextColor.accent} style={styles.fee}>
              {`${storage.extra_5GB_fee ?? ''} ${perMonth}`}
            </VeltoText>
          </View>
          <VeltoSeparator />
          <VeltoButton
            type={IButtonType.main}
            title={`${storage.allSpace > words.extendIndicator ? add : extend} ${EXTRA}${gb}`}
            disabled={typeof storage.extra_5GB_fee !== 'number'}
            onPress={props.onExtend}
          />
        </>
      )}
    </Loadable>
  </Page>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  space: { flex: 1 },
  fee: { fontSize: 15, lineHeight: 22 },
});
