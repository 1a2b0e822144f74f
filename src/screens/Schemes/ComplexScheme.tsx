import { UpSaleScreen } from '@/blocks/UpSale';
import { useIsInFront } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EFontWeight } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const { complexScheme, complexSchemeDesc, lkEditSchemeUrlQueries } = texts.dashboard.settings.ivrSchemeCreate;
const [start, end] = complexSchemeDesc;

interface ComplexSchemeProps {
  isVisible: boolean;
  name: string;
  onClose: () => void;
}

/** A scheme that only the web cabinet can edit is opened there. */
export function ComplexScheme({ isVisible, name, onClose }: ComplexSchemeProps) {
  // The user may have gone to another tab while the scheme was loading.
  const isInFront = useIsInFront();
  return (
    <UpSaleScreen
      isModal
      isModalVisible={isVisible && isInFront}
      icon={TImage.ic_complex_scheme}
      title={complexScheme}
      message={
        <>
          {start}
          {name && <VeltoText weight={EFontWeight.bold}>{`${name} `}</VeltoText>}
          {end}
        </>
      }
      urlQueries={lkEditSchemeUrlQueries}
      cancelCallback={onClose}
    />
  );
}
