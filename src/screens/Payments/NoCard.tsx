/*
 * Offers to bind a card and, once the user agrees, puts the limit form in the place of the offer.
 * The request state from the parent decides whether there is a button, a retry or a note, while a
 * local flag decides between offer and form. The limit that is entered goes straight to the
 * parent, which has to do the binding.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Retry, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { isRequestStateError, isRequestStateSuccess, type RequestState } from '@/server/loaders';
import texts from '@/texts/catalogue';
import { type CardLimit, CardLimitForm } from './CardLimitForm';

const { payments } = texts;

interface NoCardProps {
  /** Of the request that asks whether there is a card. */
  state: RequestState;
  onRetry: () => void;
  onSubmit: (limit: CardLimit) => void;
}

/** Offers to bind a card, and asks for its limit in the same place. */
export function NoCard({ state, onRetry, onSubmit }: NoCardProps) {
  // Nothing here sets it back to false, so the form stays open until the component is unmounted.
  const [isAdding, setIsAdding] = useState(false);
  // A failed request replaces the button with a retry, since it is not certain then that there is
  // no card. While a request runs, the button shows that it is loading. A form already open stays
  // in place in both cases, so a reload doesn't lose what was typed.
  return (
    <>
      <View style={styles.offer}>
        <VeltoImage name={TImage.bank_card} />
        <VeltoText style={styles.title}>{isAdding ? payments.setLimit : payments.cardNotPaired}</VeltoText>
        {!isAdding && <VeltoText style={styles.text}>{payments.myCardsDescription1}</VeltoText>}
      </View>
      {isAdding && <CardLimitForm onSubmit={onSubmit} />}
      {isRequestStateError(state) && <Retry onPress={onRetry} />}
      {!isAdding && !isRequestStateError(state) && (
        <VeltoButton
          title={payments.addCard}
          isLoading={!isRequestStateSuccess(state)}
          onPress={() => setIsAdding(true)}
        />
      )}
      {isRequestStateSuccess(state) && (
        <VeltoText style={styles.note}>{payments.myCardsPayMasterMess}</VeltoText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  offer: { alignItems: 'center', marginTop: 24, marginBottom: 8 },
  title: { ...textStyles.title, marginTop: 24, textAlign: 'center' },
  text: { ...textStyles.paragraph, marginTop: 8, textAlign: 'center' },
  note: { ...textStyles.note, textAlign: 'center' },
});
