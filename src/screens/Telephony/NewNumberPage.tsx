/*
 * Lays out a page around a single field, leaving the value and its checks to the caller.
 */
import type { ComponentProps } from 'react';
import { CardField, CardNote, Page, SettingsGroup } from '@/components';
import texts from '@/texts/catalogue';

interface NewNumberPageProps {
  title: string;
  /**
   * Spread after autoFocus and onSubmitEditing, so it may replace them; isWrong follows it and
   * can't be replaced.
   */
  field: ComponentProps<typeof CardField>;
  isWrong: boolean;
  note: string;
  /**
   * Bars both ways to submit, the header's button and the keyboard's key.
   */
  canSubmit: boolean;
  onSubmit: () => void;
}

/** One field, what it is for, and the header's button. */
export const NewNumberPage = ({ title, field, isWrong, note, canSubmit, onSubmit }: NewNumberPageProps) => (
  <Page
    title={title}
    rightNavBarItem={{ title: texts.global.ready, disabled: !canSubmit, onPress: onSubmit }}
  >
    <SettingsGroup>
      <CardField autoFocus onSubmitEditing={() => canSubmit && onSubmit()} {...field} isWrong={isWrong} />
    </SettingsGroup>
    <CardNote text={note} />
  </Page>
);
