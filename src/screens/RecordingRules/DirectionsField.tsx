/*
 * Lets the user choose which calls are recorded, in a sheet with one row for all directions and an
 * indented row for each single one. The field holds no state: ticks and value come from
 * `directions`, and a tap hands the parent a function that changes the choice. An empty choice can
 * be made and is shown as an error, not prevented. Closing the sheet reports to analytics, whether
 * or not anything changed.
 */
import { StyleSheet } from 'react-native';
import { TImage } from '@/components/images';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import {
  type Direction,
  everyDirection,
  getRecordDirectionsValue,
  isEveryDirection,
  toggleDirection,
} from './directions';
import { SheetField } from './SheetField';

const { callDirections, callDirectionsTypes } = texts.dashboard.settings.callRecordSettings;

interface DirectionsFieldProps {
  directions: readonly Direction[];
  disabled?: boolean;
  /** Changes the newest choice: the taps may be faster than the screen. */
  onChange: (change: (chosen: readonly Direction[]) => readonly Direction[]) => void;
}

/** Which calls are recorded: those that come in, go out or stay in the house. */
export const DirectionsField = ({ directions, disabled, onChange }: DirectionsFieldProps) => {
  // Returns a handler for one row. That handler passes on a function, not a finished list, so two
  // quick taps build on each other even if no render came between them.
  const toggle = (tapped: Direction | 'all') => () => onChange((chosen) => toggleDirection(chosen, tapped));
  return (
    <SheetField
      icon={TImage.ic_directions}
      title={callDirections}
      value={getRecordDirectionsValue(directions)}
      disabled={disabled}
      errorText={directions.length ? undefined : texts.global.notEmptyMessage}
      getRows={() => [
        {
          title: callDirectionsTypes.all,
          icon: isEveryDirection(directions) && 'check',
          onPress: toggle('all'),
        },
        ...everyDirection.map((direction) => ({
          title: callDirectionsTypes[direction],
          icon: directions.includes(direction) && 'check',
          style: styles.indented,
          onPress: toggle(direction),
        })),
      ]}
      onClose={() => AnalyticsService.reportEvent(TEvent.Record_Calls)}
    />
  );
};

const styles = StyleSheet.create({ indented: { paddingLeft: 16 } });
