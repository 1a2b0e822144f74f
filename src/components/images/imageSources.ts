import { Device } from '@/services/Device';
import { mapPictures } from './pictures';
import { resourceName } from './resourceName';

/** Phones hold every picture as a resource of the application under its name. */
const imageSources = mapPictures((name) => ({ uri: resourceName(name, Device.isIOS) }));

export default imageSources;
