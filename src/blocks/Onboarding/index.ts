export { onboardingStyles, useHintShade } from './onboardingStyles';
