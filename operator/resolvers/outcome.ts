/** What every change answers. */
export interface Outcome {
  status: number;
  details: string[] | null;
  errorFields: { errorCode: number; errorField: string }[] | null;
}

export const success: Outcome = { status: 1000, details: null, errorFields: null };

export const refuse = (status: number, ...details: string[]): Outcome => ({
  status,
  details: details.length > 0 ? details : null,
  errorFields: null,
});

/** For a company whose bank says no. */
export const declined = refuse(5005, 'Банк отклонил операцию');

export const refuseField = (errorField: string, errorCode: number): Outcome => ({
  status: errorCode,
  details: null,
  errorFields: [{ errorCode, errorField }],
});

/**
 * What people type can ask for a refusal, so that every message can be seen by hand: "отказ 3106" in a
 * text, "r3114@example.ru" as an e-mail address, +7 900 000-31-40 as a number.
 */
export const refusalIn = (value: unknown): number | undefined => {
  const text = String(value ?? '');
  const code =
    /отказ (\d{4})/i.exec(text)?.[1] ??
    /^r(\d{4})@/.exec(text)?.[1] ??
    /^[78]900000([1-9]\d{3})$/.exec(text.replace(/\D/g, ''))?.[1];
  return code === undefined ? undefined : Number(code);
};

/** The refusal that one of these fields asks for. */
export const askedRefusal = (fields: object): Outcome | undefined => {
  for (const [field, value] of Object.entries(fields)) {
    const code = typeof value === 'string' ? refusalIn(value) : undefined;
    if (code) {
      return refuseField(field, code);
    }
  }
  return undefined;
};
