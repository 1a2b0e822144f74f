/*
 * Builds the main call history tab out of one useCallList result. A frozen account gets a notice
 * in place of the calls; otherwise the page holds the filter, the period picker, the list and the
 * export menu. List and menu are given the same sections, so an export covers the calls loaded so
 * far, not the whole history.
 */
import { useState } from 'react';
import { withAccountStatusNotification } from '@/blocks/AccountNotice';
import { Filter } from '@/blocks/Filter';
import { EPeriodType, Period } from '@/blocks/Period';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { BlockHistoryNotification } from './components/BlockHistoryNotification';
import { ExportMenu } from './components/ExportMenu';
import { HistoryList } from './components/HistoryList';
import { HistoryOnboardingModal } from './components/HistoryOnboardingModal';
import { useCallList } from './useCallList';

/** Older versions of Android let no application write the file that others read. */
const canExport = Device.isIOS || Number(Device.version) >= 29;

/** The tab with all calls of the exchange. */
export const History = withAccountStatusNotification(function History({
  navigation,
}: ScreenProps<'History'>) {
  // Both hooks stand above the frozen return, since React needs them in the same order when the
  // account freezes or recovers between renders.
  const calls = useCallList({ screen: IHistoryScreensNames.History, navigation });
  // Held by the screen because the button that opens the menu sits in the navigation bar, outside
  // ExportMenu.
  const [isMenuOpen, setIsMenuOpen] = useState(false);

  // No list is mounted in this branch, so the page itself takes the refresh handler and the
  // loading flag.
  if (calls.isFrozen) {
    return (
      <Page isTabRoot header={null} onRefresh={calls.refresh} isLoading={calls.isReadingAccount}>
        <BlockHistoryNotification />
      </Page>
    );
  }
  return (
    <Page
      isTabRoot
      isTransparent
      scrolls={false}
      title={texts.bottomTabNavigator.history}
      rightNavBarItem={canExport ? { icon: TImage.ic_share, onPress: () => setIsMenuOpen(true) } : undefined}
      top={
        <>
          <Filter screen={IHistoryScreensNames.History} />
          <Period
            type={EPeriodType.history}
            isScreenLoading={!calls.sections && calls.state !== RequestState.error}
          />
        </>
      }
    >
      <HistoryList
        {...calls}
        openCall={({ context_id }) => navigation.navigate('HistoryDetail', { id: context_id })}
      />
      <ExportMenu isOpen={isMenuOpen} onClose={() => setIsMenuOpen(false)} sections={calls.sections} />
      <HistoryOnboardingModal />
    </Page>
  );
});
