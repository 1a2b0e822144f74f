import { useState } from 'react';
import type { ChartSeries } from '../series';

/** Which series the charts show. One of them always stays: without the last one all come back. */
export function useActiveCallType(series: readonly Pick<ChartSeries, 'graph_title'>[]) {
  const all = Object.fromEntries(series.map(({ graph_title }) => [graph_title, true]));
  const [activeCallType, setActiveCallType] = useState<Readonly<Record<string, boolean>>>(all);
  const handleToggleLine = (isActive: boolean, key: string) => {
    const isLast = Object.values(activeCallType).filter(Boolean).length === 1;
    setActiveCallType(isLast && !isActive ? all : { ...activeCallType, [key]: isActive });
  };
  return { activeCallType, handleToggleLine };
}
