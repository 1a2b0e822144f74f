import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { appAC } from '@/store/actionCreatorIndex';

interface StatusBarLook {
  newStyle: IVeltoStatusBarStyle;
  afterCloseStyle?: IVeltoStatusBarStyle;
  /** With it the look also changes while another screen is in front. */
  navigation?: Pick<ScreenNavigation, 'addListener'>;
}

/** Gives a screen its own status bar for as long as it is in front. */
export function useSetStatusBar({ newStyle, afterCloseStyle, navigation }: StatusBarLook) {
  const dispatch = useDispatch();
  const show = useHandler(() => {
    dispatch(appAC.setStatusBarColor(newStyle));
  });
  const restore = useHandler(() => {
    if (afterCloseStyle) dispatch(appAC.setStatusBarColor(afterCloseStyle));
  });

  useEffect(() => {
    show();
    return restore;
  }, [show, restore]);

  useEffect(() => {
    const stops = navigation && [
      navigation.addListener('focus', show),
      navigation.addListener('blur', restore),
    ];
    return () => {
      for (const stop of stops ?? []) stop();
    };
  }, [navigation, show, restore]);
}
