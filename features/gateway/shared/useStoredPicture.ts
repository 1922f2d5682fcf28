import { useState } from 'react';
import { mediaIdFromAddress } from '@/ui/files/storedFiles';

/** A picture of the gateway that is uploaded as soon as it is chosen: `fields` go into an `ImageAttachmentPicker`. */
export function useStoredPicture(address = '', storedId = mediaIdFromAddress(address)) {
  const [url, setUrl] = useState(address);
  const [mediaId, setMediaId] = useState(storedId);
  const [isUploading, setIsUploading] = useState(false);
  return {
    url,
    mediaId,
    isUploading,
    fields: {
      url,
      setUrl,
      setMediaId,
      isUploading,
      setIsUploading,
      mediaCategory: 'ipg-contract',
    } as const,
  };
}
