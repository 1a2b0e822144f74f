import { useSelector } from 'react-redux';
import type { IServices } from '@/texts/enums/services';
import { findOption } from '../product/options';
import { getCurrentProductInfo } from '../product/selectors';
import type { RootState } from '../state';

/** A paid option of the chosen exchange; an empty record when that lacks it. */
export const usePaidOption = (code: IServices) =>
  useSelector((state: RootState) => findOption(getCurrentProductInfo(state), code));
