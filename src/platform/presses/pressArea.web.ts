import type { ViewProps } from 'react-native';

/**
 * For a view that answers the presses beside its controls. Browsers move the focus only after the end of a
 * touch: a field focused before the click would lose it again.
 */
export const pressArea = (press?: () => void) => ({ onClick: press }) as ViewProps;
