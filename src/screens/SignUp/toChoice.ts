import type { ChosenNumber } from '@/navigation/params/signUp';
import type { DidNumber } from '@/server/operations/models';

/** What the summary needs to know of a chosen number. */
export const toChoice = (didNumber: DidNumber): { params: ChosenNumber } => ({
  params: {
    didNumber,
    number: didNumber.numFormated,
    numberFee: Number(didNumber.abonCost ?? 0),
    addNumberFee: Number(didNumber.installCost),
  },
});
