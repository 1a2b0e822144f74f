/*
 * Fetches the attachments of a chat through the file service and gives a picture's path on the
 * device. A pending attachment is not fetched, as its url already is the path of the picked file.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { FileService, IFileType } from '@/server/files';
import { getProductId } from '@/store/selectorIndex';
import type { ChatAttachment } from '@/store/support/conversation';

const files = FileService.getInstance();

/**
 * Slashes in the name would read as folders, so "a/b.png" gets the id "a_b.png".
 */
export const fetchAttachment = ({ url, name }: ChatAttachment, productId?: string) =>
  files.getFile({ fileId: name.replace(/[/\\]/g, '_'), fileType: IFileType.file, url, productId });

/** Where a picture lies on this device; nothing until it has come, or when it can't. */
export function useAttachment(attachment: ChatAttachment) {
  const productId = useSelector(getProductId);
  const [path, setPath] = useState<string>();
  const { url, name, isPending } = attachment;

  useEffect(() => {
    if (isPending) return;
    // Keeps a late answer for an earlier attachment from replacing the present path.
    let isShown = true;
    fetchAttachment({ url, name, type: '', size: 0 }, productId)
      .then((file) => isShown && setPath(file?.path))
      // The file's icon stays.
      .catch(() => undefined);
    return () => {
      isShown = false;
    };
  }, [url, name, isPending, productId]);

  return isPending ? url : path;
}
