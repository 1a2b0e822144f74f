/*
 * Lists cities and sends the user to a web page for the one pressed. The regions are requested
 * when the screen opens, on a pull and on a retry, all through `load`, and the request is stopped
 * on leaving. A press builds a query from the exchange's id and the city's anchor and dispatches
 * the opening of the configured address.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable, MenuGroup, Page, TextLoader } from '@/components';
import { useHandler } from '@/components/hooks';
import { EViewColors } from '@/components/theme';
import { ConfigService } from '@/services/ConfigService';
import { appAC, IVRAC } from '@/store/actionCreatorIndex';
import { getProductId, getRegions, getRegionsRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { toQueryString } from '@/texts/format';
import { LOADING } from '@/texts/spoken';
import { citiesMap } from './citiesMap';

const { buyNumber, choseCity } = texts.dashboard.settings.connectedNumbers;

/** Numbers that belong to no city. */
const OTHER_NUMBERS = '8800';

/** The cities in which a number can be bought. The web shop sells them. */
export function RegionChange() {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';

  // Without a chosen exchange the id is '' and nothing is requested.
  const load = useHandler(() => {
    if (productId) dispatch(IVRAC.loadRegionsStart(productId));
  });
  const leave = useHandler(() => {
    dispatch(IVRAC.stopLoadRegions());
  });
  // The cleanup stops the loading on unmount. It would also run, followed by a new load, if either
  // handler changed identity.
  useEffect(() => {
    load();
    return leave;
  }, [load, leave]);

  const openShop = (city: string) => {
    // A city found in `citiesMap` gives its own anchor; one that is not listed there gives 8800.
    const query = toQueryString(
      [
        ['productId', productId],
        ['anchor', citiesMap[city] ?? OTHER_NUMBERS],
      ],
      false,
    );
    dispatch(appAC.openLinkWithAuthorization(ConfigService.getEnvConfig().BUY_NUMBER_URL, query));
  };

  return (
    <Page isTransparent title={buyNumber} onRefresh={load}>
      <Loadable
        state={useSelector(getRegionsRequestState)}
        data={useSelector(getRegions)}
        onRetry={load}
        skeleton={<Skeleton />}
      >
        {(regions) => (
          <MenuGroup
            title={choseCity}
            rows={regions.map(({ region_name }) => ({
              text: region_name,
              // The name is passed on as the server sent it, so the keys of `citiesMap` have to
              // match it exactly.
              onPress: () => openShop(region_name),
            }))}
          />
        )}
      </Loadable>
    </Page>
  );
}

/**
 * Array.from walks the string character by character, which gives eight bars with '1' to '8' as
 * their keys.
 */
const Skeleton = () => (
  <View role="progressbar" accessibilityLabel={LOADING} style={styles.skeleton}>
    {Array.from('12345678', (line) => (
      <TextLoader key={line} height={23} colors={[EViewColors.lightBorder, EViewColors.transparent]} />
    ))}
  </View>
);

const styles = StyleSheet.create({ skeleton: { gap: 16 } });
