import { useId } from 'react';
import { SvgXml } from 'react-native-svg';
import drawings from '../images/drawings.json';
import type { IconProps } from './IconFrame';

/** The marks of other companies: the same files serve as pictures. */
const cardIcon = (xml: string) => (props: IconProps) => <SvgXml xml={xml} override={props} />;

export const MasterCardIcon = cardIcon(drawings.ic_credit_card_mc);
export const UnionPayIcon = cardIcon(drawings.card_union_pay);
export const VisaIcon = cardIcon(drawings.ic_credit_card_visa);

export const MirPayIcon = (props: IconProps) => {
  // Browsers look for a gradient in the whole page, and find none in a hidden screen that shows the mark too.
  const gradient = useId();
  return <SvgXml xml={drawings.card_mir.replaceAll('mirTail', gradient)} override={props} />;
};

export const VeltoParlonIcon = () => (
  <SvgXml xml={drawings.ic_vparlon} override={{ width: 25, height: 25 }} />
);
