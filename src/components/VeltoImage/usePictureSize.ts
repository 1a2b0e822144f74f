import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { Log } from '@/services/Log';

interface PictureSize {
  width: number;
  height: number;
}

/** A remote picture's own size; nothing before it is known, or when the picture can't be read. */
export function usePictureSize(uri?: string | null): PictureSize | undefined {
  const [size, setSize] = useState<PictureSize & { uri: string }>();
  useEffect(() => {
    if (!uri) return;
    let isCurrent = true;
    Image.getSize(
      uri,
      (width, height) => {
        if (isCurrent && width && height) setSize({ uri, width, height });
      },
      (error) => Log.message(`The picture ${uri} can't be read`, error),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return size?.uri === uri ? size : undefined;
}
