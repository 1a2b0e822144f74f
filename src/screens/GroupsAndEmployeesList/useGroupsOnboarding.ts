/*
 * Decides when two hints about groups are shown and gives the screen their state and the ways to
 * close them. The first is checked on mounting, when the product information arrives and on each
 * focus; the second only when the screen calls `checkAfter`. Both leave a mark in the local store
 * before they open, and whether they are open is read back from the store of alerts.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EAlert } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { LocalStore } from '@/services/LocalStore';
import { NeedShowOnBoardingService } from '@/services/NeedShowOnBoardingService';
import { alertAC } from '@/store/actionCreatorIndex';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import { getCurrentProductInfo, selectIsOpen } from '@/store/selectorIndex';
import { IServices } from '@/texts/enums/services';

const { needToShowBeforeOnboardingStuff: before, needToShowAfterOnboardingStuff: after } = EAlert;
/**
 * Made once out here, so `useSelector` gets the same selector on each render.
 */
const isBeforeShown = selectIsOpen(before);
const isAfterShown = selectIsOpen(after);

/** The hints before and after the first group, each offered once until the next log-off. */
export function useGroupsOnboarding(navigation: Pick<ScreenNavigation, 'addListener' | 'isFocused'>) {
  const dispatch = useDispatch();
  const hasInfo = Boolean(useSelector(getCurrentProductInfo)?.id);
  const groups = usePaidOption(IServices.ALLOW_GROUPS);
  const show = (id: EAlert) => dispatch(alertAC.addAlert({ id, silent: true }));

  const checkBefore = useHandler(async () => {
    // Without the product information the check ends without leaving a mark, so it can be repeated
    // once `hasInfo` turns true.
    if (!hasInfo || !navigation.isFocused()) return;
    if (!(await NeedShowOnBoardingService.getInstance().needShowOnStuffScreen())) return;
    // Written before the subscription is looked at, so the mark is also left where the option is
    // not subscribed and no hint opens.
    await LocalStore.storeData('ONBOARDING_CREATE_GROUP_BEFORE_SHOWN', 'true');
    if (isSubscribed(groups)) show(before);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: with the product's information the question can be answered
  useEffect(() => {
    checkBefore();
  }, [checkBefore, hasInfo]);
  // `addListener` returns the function that removes the listener, and the effect hands it on as
  // its clean-up.
  useEffect(() => navigation.addListener('focus', checkBefore), [navigation, checkBefore]);

  const checkAfter = useHandler(async () => {
    if (await LocalStore.retrieveData('ONBOARDING_CREATE_GROUP_AFTER_SHOWN')) return;
    // The mark comes first, so a later call finds it even while the hint is still open.
    await LocalStore.storeData('ONBOARDING_CREATE_GROUP_AFTER_SHOWN', 'true');
    show(after);
  });

  return {
    isBeforeShown: useSelector(isBeforeShown),
    isAfterShown: useSelector(isAfterShown),
    closeBefore: () => dispatch(alertAC.closeAlert(before)),
    closeAfter: () => dispatch(alertAC.closeAlert(after)),
    checkAfter,
  };
}
