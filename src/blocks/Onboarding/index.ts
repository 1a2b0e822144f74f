export { onboardingStyles } from './onboardingStyles';
