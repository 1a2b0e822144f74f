import { useSelector } from 'react-redux';
import { MainLoader } from '@/components';
import { getIsLoggingOff } from '@/store/selectorIndex';

/** Covers everything while a log-off runs, so that nothing can be touched with a half-removed sign-in. */
export function AuthLoader() {
  return <MainLoader isContained isVisible={useSelector(getIsLoggingOff)} />;
}
