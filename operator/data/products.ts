import type { Group, Line, Member, ProductState, Service } from '../model';
import type { ProductProfile } from './accounts';
import { groupNames, people } from './people';

export const sipDomain = 'sip.example.ru';
const robotRole = '8';

export const memberIds = ({ id, members }: ProductProfile) =>
  Array.from(
    { length: members },
    (_, index) => `${Number(id) % 100000}${String(index + 1).padStart(3, '0')}`,
  );

export const groupIds = ({ id, groups }: ProductProfile) =>
  Array.from({ length: groups }, (_, index) => `${Number(id) % 100000}${501 + index}`);

const createMember = (id: string, index: number): Member => {
  const person = people[index % people.length] ?? people[0];
  const login = `user${index + 1}`;
  const isRobot = person.position === 'Робот';
  const mobile = isRobot ? '' : `7903555${String(1000 + index)}`;
  return {
    id,
    name: index < people.length ? person.name : `${person.name} ${Math.floor(index / people.length) + 1}`,
    extension: String(101 + index),
    email: isRobot ? '' : `${login}@example.ru`,
    mobile,
    department: person.department,
    position: person.position,
    dial_algorithm: 'DEFAULT_NUMBER',
    role_id: isRobot ? robotRole : index === 0 ? '1' : '2',
    sip_access: true,
    subst_ani_abonent_id: null,
    default_number_id: `${id}1`,
    login,
    numbers: [
      {
        id: `${id}1`,
        number: `${login}@${sipDomain}`,
        protocol: 'PROTOCOL_SIP',
        is_active: true,
        wait_time: 20,
        order: 0,
        number_editable: true,
      },
      ...(mobile
        ? [
            {
              id: `${id}2`,
              number: mobile,
              protocol: 'PROTOCOL_PHONE',
              is_active: true,
              wait_time: 20,
              order: 1,
              number_editable: true,
            },
          ]
        : []),
    ],
    auto_secretary: { status: isRobot ? 'NOT_AVAILABLE' : 'NOT_SET', rules: [] },
  };
};

const createGroup = (id: string, index: number, members: readonly string[]): Group => ({
  id,
  name: groupNames[index % groupNames.length] ?? groupNames[0],
  desc: '',
  extension: String(501 + index),
  dial_alg_group: 'serial_by_priority',
  dial_alg_users: 'default_number',
  auto_redirect: 'no',
  auto_dial: false,
  auto_dial_abonent_id: null,
  use_dynamic_ivr: 'no',
  use_dynamic_seq_num: 'no',
  melody_id: null,
  members: members
    .filter((_, position) => position % groupNames.length === index % groupNames.length)
    .map((memberId, position) => ({ id: memberId, priority: position + 1, active: true })),
});

const createLines = ({ id }: ProductProfile): Line[] => {
  const regions = [
    { number: '74951112233', region_id: '1', region_name: 'Москва' },
    { number: '74951112234', region_id: '1', region_name: 'Москва' },
    { number: '78123334466', region_id: '2', region_name: 'Санкт-Петербург' },
    { number: '78005553535', region_id: '6', region_name: 'Прочие регионы' },
  ];
  return regions.map((region, index) => ({
    ...region,
    abonent_id: `${Number(id) % 100000}${801 + index}`,
    profile_id: `${Number(id) % 100000}${901 + index}`,
    number_desc: '',
    number_title: '',
    number_type: 'DID',
    active_fwd_schema_id: null,
  }));
};

const service = (code: string, name: string, fee: number, more: Partial<Service> = {}): Service => ({
  code,
  name,
  status: 900,
  quantity: 1,
  quantity_free: 0,
  is_primary: false,
  not_switch_off: false,
  limit_quantity: null,
  service_fee: fee,
  ...more,
});

const createServices = (): Service[] => [
  service('ALLOW_GROUPS', 'Группы сотрудников', 0, { limit_quantity: 10 }),
  service('PROFILE', 'Сотрудники', 150, { quantity_free: 3 }),
  service('BA_LITE', 'Бизнес-аналитика Lite', 590),
  service('CALLS_REC', 'Запись разговоров', 0),
  service('BW_LIST', 'Чёрный и белый список', 90),
];

export const createProduct = (profile: ProductProfile): ProductState => {
  const members = memberIds(profile);
  return {
    profile,
    id: profile.id,
    members: members.map(createMember),
    groups: groupIds(profile).map((id, index) => createGroup(id, index, members)),
    lines: createLines(profile),
    services: createServices(),
  };
};
