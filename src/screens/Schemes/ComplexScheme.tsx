import { useEffect, useState } from 'react';
import { upSaleScreen as UpSaleScreen } from '@/blocks/UpSale';
import { TImage } from '@/components/images';
import { EFontWeight } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';

const { complexScheme, complexSchemeDesc, lkEditSchemeUrlQueries } = texts.dashboard.settings.ivrSchemeCreate;
const [start, end] = complexSchemeDesc;

interface ComplexSchemeProps {
  navigation: Pick<ScreenNavigation, 'addListener' | 'isFocused'>;
  isVisible: boolean;
  name: string;
  onClose: () => void;
}

/** A scheme that only the web cabinet can edit is opened there. */
export function ComplexScheme({ navigation, isVisible, name, onClose }: ComplexSchemeProps) {
  // The user may have gone to another tab while the scheme was loading.
  const [isInFront, setIsInFront] = useState(navigation.isFocused);
  useEffect(() => {
    const stopFocus = navigation.addListener('focus', () => setIsInFront(true));
    const stopBlur = navigation.addListener('blur', () => setIsInFront(false));
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [navigation]);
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
