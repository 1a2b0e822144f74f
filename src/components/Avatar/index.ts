export { Avatar } from './Avatar';
export { getShortTitle, stringToColour } from './nameLook';
