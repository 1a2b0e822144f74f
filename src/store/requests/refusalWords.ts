/** The server's own words for a refusal, where a user can read them: some are codes or English. */
export function refusalWords(details: unknown): string | undefined {
  const [first] = [details].flat();
  return typeof first === 'string' && /[а-яё]/i.test(first) ? first : undefined;
}
