import { Device } from '@/services/Device';

/** The page with its keypad and the link below it has to be seen whole. */
const ROOM = 700;

export const isTight = Device.isSE || (Device.isAndroid && Device.windowHeightWithOutStatusBar < ROOM);
