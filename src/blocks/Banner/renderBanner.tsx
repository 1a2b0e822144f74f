/*
 * Takes the available banner from the store and draws it in one of two forms: texts on a coloured
 * ground with a small picture, or a single pressable picture as wide as the window. The outer
 * component decides whether there is something to show, the inner one measures the picture,
 * reports the showing and handles the press. The text form appears at once, while the picture form
 * waits until the size of its image is known.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Pressable, usePictureSize, VeltoImage } from '@/components';
import { useIsEnlarged } from '@/components/hooks';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors, StylesHelper } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { getBannerPress } from '@/navigation/offerRoutes';
import { useWindowSize } from '@/platform/device/windowSize';
import { touchArea } from '@/platform/presses/touchArea';
import type { Banner } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { BannerHelper } from '@/store/account/BannerHelper';
import { getCloudStorageInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { ECloudBanner } from '@/texts/enums/offers';

/** Smaller pictures would look heavy with a shadow. */
const SHADOW_FROM = 150;
/** A text banner's picture is drawn at this part of its size. */
const SCALE = 0.75;
/**
 * Counted twice in the minimum height as well, which keeps the same gap above and below the
 * picture.
 */
const PICTURE_INSET = 15;

/** The operator's offer that fits this customer. */
export const renderBanner = memo(function RenderBanner() {
  const banner = useSelector(BannerHelper.getAvailableBanner);
  const cloudInfo = useSelector(getCloudStorageInfo);
  // Stays falsy until the cloud info has loaded, so the offer is withheld once the fee is known to
  // be missing, not before. A fee of 0 is still a number and keeps it.
  const hasNoCloudOffer = cloudInfo && typeof cloudInfo.extra_5GB_fee !== 'number';
  if (!banner || (banner.route === ECloudBanner.cloud_storage && hasNoCloudOffer)) return null;
  // Another id mounts a new ShownBanner, so its effect runs again and two offers with the same
  // route are both reported.
  return <ShownBanner key={banner.id} banner={banner} />;
});

function ShownBanner({ banner }: { banner: Banner }) {
  const { route, url, imageUrl, text1, text2, color1 } = banner;
  const size = usePictureSize(imageUrl);
  const { width: windowWidth } = useWindowSize();
  const isEnlarged = useIsEnlarged();

  // Depends on the two strings and not on the banner object: a reloaded copy of the same offer
  // isn't counted as another showing. The route has precedence, and a banner with neither is not
  // reported.
  useEffect(() => {
    if (route) AnalyticsService.reportEvent(TEvent.Banner_Show, { type: route });
    else if (url) AnalyticsService.reportEvent(TEvent.Banner_Show, { url });
  }, [route, url]);

  // A handler found for the route wins over the url, which serves as the fallback.
  const open = getBannerPress(route) ?? (() => safeOpenURL('Banner', url ?? ''));

  if (text1) {
    // A picture 200 high is drawn 150 high and asks for a banner of at least 180. Until the size
    // is known both values are empty, and the picture has the 120 by 120 of its style.
    const picture = size && { width: size.width * SCALE, height: size.height * SCALE };
    // Where the texts are short, the picture still has room.
    const minHeight = picture && picture.height + 2 * PICTURE_INSET;
    return (
      <View style={[styles.banner, { minHeight, backgroundColor: color1 ?? EGeneralColors.primary }]}>
        {!isEnlarged && (
          <VeltoImage uri={imageUrl ?? ''} resizeMode="cover" style={[styles.picture, picture]} />
        )}
        <View style={[styles.texts, isEnlarged && styles.wideTexts]}>
          <VeltoText style={styles.title}>{text1}</VeltoText>
          <VeltoText style={styles.subTitle}>{text2}</VeltoText>
          <Pressable {...touchArea(5)} onPress={open} style={styles.button}>
            <VeltoText style={styles.buttonText}>{texts.dashboard.home.analytics.details}</VeltoText>
          </Pressable>
        </View>
      </View>
    );
  }
  if (!size) return null;
  // Keeps the proportions at full width: 750 by 200 in a window 375 wide becomes 100 high.
  const height = (size.height * windowWidth) / size.width;
  return (
    <Pressable
      accessibilityLabel={texts.dashboard.home.analytics.details}
      onPress={open}
      style={[styles.whole, size.height >= SHADOW_FROM && StylesHelper.elevationLevel1]}
    >
      <VeltoImage uri={imageUrl ?? ''} resizeMode="contain" style={{ width: windowWidth, height }} />
    </Pressable>
  );
}

const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  // From edge to edge, unlike the cards around.
  banner: { justifyContent: 'center', marginHorizontal: -side, overflow: 'hidden' },
  texts: { width: '50%', paddingVertical: 28, paddingLeft: Device.isSE ? 16 : 32, paddingRight: 8 },
  // Words would break beside the picture.
  wideTexts: { width: '100%', paddingRight: 32 },
  title: {
    marginBottom: 2,
    fontSize: 15,
    lineHeight: 18,
    fontWeight: EFontWeight.bold,
    color: EGeneralColors.white,
  },
  subTitle: { marginBottom: 8, fontSize: 15, lineHeight: 18, color: ETextColors.semiTransparentBlack },
  button: {
    alignSelf: 'flex-start',
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderRadius: 8,
    backgroundColor: EGeneralColors.primary,
  },
  buttonText: { fontSize: 15, textAlign: 'center', color: EGeneralColors.white },
  picture: {
    position: 'absolute',
    top: PICTURE_INSET,
    // Narrow phones have room for texts and picture only close to the sides.
    right: Device.isSE ? 8 : 25,
    width: 120,
    height: 120,
  },
  whole: { marginTop: -4, marginHorizontal: -side, backgroundColor: EViewColors.background },
});

/**
 * JSX needs the capitalised name to treat it as a component.
 */
export { renderBanner as Banner };
