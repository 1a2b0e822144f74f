export * from './enums/account';
export * from './enums/callStatus';
export * from './enums/product';
export * from './enums/push';
export * from './enums/screens';
export { IScreensNames as IScreenNames } from './enums/screens';
export * from './enums/timetable';
