/**
 * A server in trouble may put nothing in the place of a record or its name. One such gap must not take the whole list
 * along: lists are sorted and searched by names.
 */
export function withoutGaps<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    return value.flatMap((entry) => (entry === null ? [] : [withoutGaps(entry)])) as T;
  }
  const record = value as Record<string, unknown>;
  for (const field in record) record[field] = withoutGaps(record[field]);
  if ('id' in record && record.name === null) record.name = '';
  return value;
}
