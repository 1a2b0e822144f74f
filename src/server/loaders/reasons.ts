// What a loader tells where its screen finds the words.

/** Somebody has deleted the record meanwhile. */
export const RECORD_GONE = 'recordGone';
/** What the press was judged by has changed meanwhile. Nothing was sent. */
export const DATA_CHANGED = 'dataChanged';
/** All but the employee's groups is saved. */
export const GROUPS_REFUSED = 'groupsRefused';
/** The employee may be one beyond those that the plan includes, and nobody has agreed to his fee yet. */
export const FEE_NOT_ACCEPTED = 'feeNotAccepted';
/** Another group or an employee has the internal number. */
export const NUMBER_TAKEN = 'numberTaken';
