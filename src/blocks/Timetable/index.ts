export * from './scheduleText';
