/*
 * Shows a picture, a title, two descriptions and a footer, with one button that leads to the
 * employees. It connects nothing and holds no state: its texts come from the catalogue, and the
 * button goes through the shared navigation service, so the screen needs no props.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { EStackNames, NavigationService } from '@/navigation/NavigationService';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';

const { title, bannerUpSale } = texts.autoAttendant;
/**
 * `description2` is a list of runs in which the odd positions are bold: of runs 0, 1 and 2, only
 * run 1 is. Each run is also its own React key, so the runs must differ from one another.
 */
const { description1, description2, configure, footer } = bannerUpSale;

/**
 * The reset of the dashboard stack is passed as the fourth argument and not called here, so
 * `navigate` decides when it runs. The two undefined values only hold the places before it.
 */
const openEmployees = () =>
  NavigationService.navigate('Employees', undefined, undefined, () =>
    NavigationService.resetTabStack(EStackNames.DashboardStack),
  );

/** Presents the auto-attendant, which is set up in each employee's card. */
export const AutoAttendantUpSale = () => (
  <Page title={title} contentStyle={styles.content}>
    <VeltoImage name={TImage.bot_autosecretary} style={styles.picture} />
    <VeltoText accessibilityRole="header" style={offerStyles.title}>
      {title}
    </VeltoText>
    <VeltoText style={[offerStyles.text, offerStyles.centered, styles.text]}>{description1}</VeltoText>
    <VeltoText style={[offerStyles.text, offerStyles.centered, styles.text]}>
      {description2.map((run, at) => (
        <Fragment key={run}>{at % 2 ? <VeltoText style={offerStyles.bold}>{run}</VeltoText> : run}</Fragment>
      ))}
    </VeltoText>
    <VeltoButton type={IButtonType.main} title={configure} onPress={openEmployees} style={styles.button} />
    <VeltoText color={ETextColor.secondary} style={[styles.note, offerStyles.centered]}>
      {footer}
    </VeltoText>
  </Page>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 40, gap: 12 },
  picture: { marginBottom: 12 },
  text: { marginHorizontal: 16 },
  button: { alignSelf: 'stretch', marginTop: 12 },
  note: { fontSize: 13, lineHeight: 18 },
});
