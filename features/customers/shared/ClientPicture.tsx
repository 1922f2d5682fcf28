import type { CustomerType } from '@/api/customers';
import { RecordPicture, type RecordPictureSize } from '@/ui/files/RecordPicture';
import type { IconName } from '@/ui/icons/AppIcon';
import type { ClientForm } from './clientQueries';

const typeIcons: Record<CustomerType, IconName> = { INDIVIDUAL: 'client-individual', BUSINESS: 'client-business' };

/** A person's picture, or the sign of a person or a company. */
export function ClientPicture({ client, ...size }: RecordPictureSize & { client: ClientForm }) {
  // A draft's `avatarUrl` is only an id.
  const picture = client.uploadedImageUrl || client.avatarUrl;
  return <RecordPicture {...size} picture={picture} icon={client.type && typeIcons[client.type]} />;
}
