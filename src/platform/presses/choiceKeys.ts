/** Phones choose by touch alone. */
export const answerChoiceKeys = () => {};
