import { type ComponentType, memo, type PropsWithChildren, useId } from 'react';
import Svg, { Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { EGeneralColors } from '../theme';
import { getCurve } from './geometry';
import type { Plot, Series } from './types';

// The library's browser types forget its children.
const Definitions = Defs as ComponentType<PropsWithChildren>;

interface ChartLinesProps extends Plot {
  series: Series[];
}

/** The smooth lines with the fading areas under them. */
export const ChartLines = memo(function ChartLines(props: ChartLinesProps) {
  const { series, columnWidth, height, top, maximum, shift } = props;
  // Gradients are found by their id in the whole page, where other charts may stand.
  const id = useId();

  const renderLine = ({ index, color, values }: Series) => {
    // Half a column beyond both edges, so that the lines cross the whole view.
    const points = [values[0], ...values, values[values.length - 1]];
    const heights = points.map((value) => height * (1 - value / maximum));
    const curve = getCurve(heights, columnWidth);
    // A series that stands aside still begins at the view's edge.
    const line = `M${-index * shift} ${heights[0]}H0${curve}`;
    const gradient = `gradient${index}${id}`;
    const place = `translate(${index * shift - columnWidth / 2} ${top + (index * shift) / 2})`;
    return (
      <G key={index} transform={place}>
        <Definitions>
          <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={color} stopOpacity={0.5} />
            <Stop offset="0.4" stopColor={EGeneralColors.white} stopOpacity={0} />
          </LinearGradient>
        </Definitions>
        <Path fill={`url(#${gradient})`} d={`${curve}V${height}H0Z`} />
        <Path fill="none" stroke={color} strokeWidth={2} d={line} />
      </G>
    );
  };

  return (
    <Svg width="100%" height="100%">
      {series.map(renderLine)}
    </Svg>
  );
});
