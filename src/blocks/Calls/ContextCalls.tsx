import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CallIcon } from '@/components';
import { EViewColors } from '@/components/theme';
import { type FormattedCall, getCallStart, isPictureDescribed } from '@/store/history/formatCall';
import { getProductId } from '@/store/selectorIndex';
import { CallLegs } from './CallLegs';
import { CallOffer } from './CallOffer';
import { CallRow } from './CallRow';

interface ContextCallsProps {
  call: FormattedCall;
  /** The later call that returned this one. */
  recall?: FormattedCall;
  /** The exchange whose call it is. A push may tell of another than the chosen one. */
  productId?: string;
}

/** The course of a call with its recordings, the call that returned it, and what would have made more of it. */
export const ContextCalls = memo(function ContextCalls({ call, recall, productId }: ContextCallsProps) {
  const chosenId = useSelector(getProductId);
  return (
    <View style={styles.tree}>
      <CallLegs legs={call.context_calls} productId={productId} />
      {recall && (
        <>
          {call.context_calls.length > 0 && <View style={styles.separator} />}
          <CallRow
            icon={
              <CallIcon
                type={recall.icon_type}
                isDescribed={isPictureDescribed(recall)}
                style={styles.icon}
              />
            }
            caption={recall.external_number_desc}
            time={getCallStart(recall)}
            text={recall.internal_number_desc}
            style={styles.recall}
          />
        </>
      )}
      {/* What is offered would be bought for the chosen exchange. */}
      {chosenId && String(chosenId) === String(productId) && <CallOffer call={call} productId={chosenId} />}
    </View>
  );
});

const styles = StyleSheet.create({
  tree: { paddingVertical: 4 },
  separator: { height: 1, marginLeft: 56, backgroundColor: EViewColors.lightBorder },
  recall: { paddingVertical: 12, paddingHorizontal: 16 },
  icon: { width: 18, height: 18 },
});
