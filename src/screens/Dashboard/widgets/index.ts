import type { ComponentType } from 'react';
import type { WidgetTag } from '@/services/mainScreenWidgets';
import { CallRecordsWidget, VoiceMailWidget } from './AudioWidgets';
import { BalanceWidget } from './BalanceWidget';
import { BusinessAnalytics } from './BusinessAnalytics';
import { CallsFc } from './CallsFc';
import { CallsWidget } from './CallsWidget';
import { GroupsWidget } from './GroupsWidget';
import { SchemesWidget } from './SchemesWidget';
import type { ShortListCard } from './ShortList';

/** The cards of the home screen by their tags. */
export const widgetsByTag: Readonly<Record<WidgetTag, ComponentType<ShortListCard>>> = {
  Balance: BalanceWidget,
  Calls: CallsFc,
  BusinessAnalyticsWidget: BusinessAnalytics,
  CallsWidget,
  GroupsWidget,
  CallRecordsWidget,
  VoiceMailWidget,
  SchemesWidget,
};
