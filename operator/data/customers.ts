/** Who the sample companies talk to. */
export const customers = [
  { number: '79161234567', name: 'Ольга Титова' },
  { number: '74951234567', name: 'ООО «Берег»' },
  { number: '79037654321', name: '' },
  { number: '78123334455', name: 'Типография «Литера»' },
  { number: '79219876543', name: 'Сергей Власов' },
  { number: '74957778899', name: 'Кафе «У моста»' },
  { number: '79261112233', name: '' },
  { number: '78432221100', name: 'Завод «Импульс»' },
  { number: '79055556677', name: 'Наталья Шубина' },
  { number: 'partner@sip.example.ru', name: 'Партнер' },
  { number: '74862445566', name: '' },
  { number: '79109998877', name: 'Доставка цветов' },
] as const;
