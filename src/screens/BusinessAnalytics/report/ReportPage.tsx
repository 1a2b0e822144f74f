import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Page, Retry } from '@/components';
import { EGeneralColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { filterScreenPeriod, getBusinessAnalyticFilters } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { calculateSubtitle } from '@/texts/format';
import { TopFilters } from '../filter/TopFilters';

const { aboutReport } = texts.dashboard.businessAnalytics.businessAnalyticsMain;

interface ReportPageProps
  extends Pick<ComponentProps<typeof TopFilters>, 'screen' | 'childText' | 'childHandler'> {
  title: string;
  /** What the report is good for. */
  about?: string;
  /** Given when the report has failed. */
  onRetry?: () => void;
  children: ReactNode;
}

/**
 * A whole report under the filters that all of them share. It asks for nothing by itself: the screen with the cards
 * lies below and follows the filters.
 */
export function ReportPage({ title, about, onRetry, children, ...filterProps }: ReportPageProps) {
  const period = useSelector(filterScreenPeriod);
  const { dateRange } = useSelector(getBusinessAnalyticFilters);
  return (
    <Page
      title={title}
      subTitle={calculateSubtitle(period, dateRange)}
      background={EGeneralColors.white}
      contentStyle={styles.content}
    >
      <TopFilters {...filterProps} notUpdate inverted={false} />
      {onRetry && <Retry onPress={onRetry} />}
      {children}
      {about && (
        <>
          <Band />
          <View style={styles.about}>
            <VeltoText accessibilityRole="header" style={styles.heading}>
              {aboutReport}
            </VeltoText>
            <VeltoText style={styles.text}>{about}</VeltoText>
          </View>
        </>
      )}
    </Page>
  );
}

/** Divides the parts of a report. */
export const Band = () => <View style={styles.band} />;

const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  content: { gap: 0, paddingTop: 8 },
  band: { height: 16, marginHorizontal: -side, backgroundColor: EGeneralColors.primaryWATSBackground },
  about: { gap: 8, paddingTop: 20 },
  heading: textStyles.heading,
  text: textStyles.paragraph,
});
