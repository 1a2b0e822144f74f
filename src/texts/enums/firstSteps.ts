/** The steps that set up a new exchange. */
export enum InitialConfigurationSteps {
  step1 = 'step1',
  step2 = 'step2',
  step3 = 'step3',
  step4 = 'step4',
  step5 = 'step5',
}

/** The tab that the arrow points at, counted from 1. */
export enum IArrowPosition {
  employees = '2',
  more = '5',
}
