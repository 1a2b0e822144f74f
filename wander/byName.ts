import type { RouteParams } from '@/navigation/routeParams';
import { EAutoAttendantStatus } from '@/server/operations/models/autoAttendant';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { createEmployeeNumberAction } from '@/texts/enums/screenModes';

type Opening = {
  [Name in keyof RouteParams]: { route: Name; tab: string; params: RouteParams[Name] };
}[keyof RouteParams];

/** A screen that no control opens, the tab that it belongs to, and what it would be opened with. */
export type Named = Opening | { route: 'MainPayments'; tab: string; params?: undefined };

export const openedByName: readonly Named[] = [
  { route: 'MainPayments', tab: 'Финансы' },
  {
    route: 'Telephony',
    tab: 'Сотрудники',
    params: {
      title: 'Анна Соколова',
      member: {
        id: '1',
        name: 'Анна Соколова',
        login: 'anna',
        numbers: [{ id: '2', number: '79035551000', protocol: EProtocol.PROTOCOL_PHONE }],
        auto_secretary: { status: EAutoAttendantStatus.NOT_SET, rules: [] },
      },
    },
  },
  {
    route: 'CreateEmployeeNumber',
    tab: 'Сотрудники',
    params: {
      action: createEmployeeNumberAction.create,
      protocol: EProtocol.PROTOCOL_SIP,
      onSuccess: () => {},
    },
  },
];
