/*
 * Builds an exchange's phone lines, site widgets and listed numbers. Ids come from the helpers in
 * `ids`, while texts and regions come from fixed tables read by place. Lines and widgets point to
 * schemes by id, and some of these references are empty or lead nowhere on purpose of the data
 * below.
 */
import type { Line, ListNumber, ProductProfile, Scheme } from '../model';
import { lineIds, lineProfileIds, listNumberIds, schemeIds } from './ids';

export interface Region {
  region_id: string;
  region_name: string;
  prefix: string;
}

/**
 * Lines refer to a region by its place here, not by `region_id`: `region: 5` is the entry with id
 * 6. Inserting one in the middle shifts the regions of existing lines.
 */
export const regions: readonly Region[] = [
  { region_id: '1', region_name: 'Москва', prefix: '495' },
  { region_id: '2', region_name: 'Санкт-Петербург', prefix: '812' },
  { region_id: '3', region_name: 'Казань', prefix: '843' },
  { region_id: '4', region_name: 'Орёл', prefix: '486' },
  { region_id: '5', region_name: 'Бологое', prefix: '482' },
  { region_id: '6', region_name: 'Прочие регионы', prefix: '800' },
];

/** Region, type and texts of the first lines; further ones go round the regions. */
const firstLines: readonly { region: number; title?: string; desc?: string; sip?: boolean }[] = [
  { region: 0, title: '+7 495 111-22-01', desc: 'Реклама на радио' },
  { region: 0, title: '+7 495 111-22-02' },
  { region: 1, title: '+7 812 111-22-03', desc: 'Филиал, бывший номер в Москве' },
  { region: 5, title: '8 800 111-22-04' },
  { region: 0, title: 'office@sip.example.ru', sip: true },
  { region: 3, title: '+7 486 111-22-06' },
  { region: 1, title: '+7 812 111-22-07' },
];

export const createLines = (profile: ProductProfile): Line[] =>
  lineIds(profile).map((abonent_id, index) => {
    // Index 7 is past the table and takes region 7 % 6 = 1, so its number is 78121112208 and its
    // title ends in `812 111-22-08`.
    const { region, title, desc, sip } = firstLines[index] ?? { region: index % regions.length };
    const { region_id, region_name, prefix } = regions[region] ?? {
      region_id: '6',
      region_name: '',
      prefix: '800',
    };
    // Seven digits long, which the cuts into 3, 2 and 2 digits in the title count on.
    const ending = String(1_112_201 + index);
    // Lines alternate between the first two schemes. With only one scheme the odd places get null,
    // apart from index 5, whose id is fixed.
    const schemes = schemeIds(profile);
    return {
      number: sip ? 'office@sip.example.ru' : `7${prefix}${ending}`,
      abonent_id,
      // The first two lines are always switched together.
      profile_id: lineProfileIds(profile)[Math.max(index, 1)] ?? abonent_id,
      region_id,
      region_name,
      number_desc: desc ?? '',
      number_title:
        title ?? `Магазин ${index}: ${prefix} ${ending.slice(0, 3)}-${ending.slice(3, 5)}-${ending.slice(5)}`,
      number_type: sip ? 'SIP' : 'DID',
      // One line without a scheme, one with a scheme that is gone.
      active_fwd_schema_id: index === 3 ? null : index === 5 ? '1' : (schemes[index % 2] ?? null),
    };
  });

export const createWidgets = (profile: ProductProfile, schemes: readonly Scheme[]) => {
  const [schemeId] = schemeIds(profile);
  // Looked up among the schemes passed in, so a widget shows the current name, or null and no name
  // once the scheme is gone. The number in `lines` is that of the first line `createLines` makes.
  const scheme = schemes.find(({ id }) => id === schemeId);
  const names = profile.lines > 0 ? ['Сайт компании', 'Интернет-магазин', 'Страница акции'] : [];
  return {
    call_site: names.map((name, index) => ({
      id: String(index + 1),
      name,
      schema_id: scheme?.id ?? null,
      schema_name: scheme?.name ?? '',
      lines: ['74951112201'],
    })),
    multi_channel: profile.lines > 0 ? [{ id: '1', name: 'Чат и звонки' }] : [],
  };
};

export const createListNumbers = (profile: ProductProfile): ListNumber[] => {
  // `listNumberIds` gives exactly three ids; a fourth entry needs a larger amount there.
  const [first = '', second = '', third = ''] = listNumberIds(profile);
  return [
    { number_id: first, number_type: 'tel', number: '+7 (495) 999-88-77', comment: 'Навязчивая реклама' },
    { number_id: second, number_type: 'tel', number: '+7 (926) 111-22-33', comment: '' },
    {
      number_id: third,
      number_type: 'sip',
      number: 'spam@sip.example.ru',
      comment: 'Автодозвон "с опросом"',
    },
  ];
};
