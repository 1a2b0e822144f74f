const FREE = '0';

/** The monthly fee for messages of so many minutes. `pricing` is '{"1":"0","5":"50"}'; what it leaves out is free. */
export function getDurationPrice(pricing: string | null | undefined, minutes: number): string {
  const prices = new Map(
    (pricing ?? '').split(',').map((pair) => {
      const [duration, price = ''] = pair.replace(/[{}"\s]/g, '').split(':');
      return [duration, price];
    }),
  );
  return prices.get(String(minutes)) || FREE;
}

export const isFree = (price: string) => price === FREE;
