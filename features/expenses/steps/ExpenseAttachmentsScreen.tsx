import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import { ExpenseFormLayout, stepOf } from './ExpenseFormLayout';

/** The pictures that go with it. New ones are sent when the entry is saved. */
export const ExpenseAttachmentsScreen = stepOf(
  observer(function ExpenseAttachmentsForm() {
    const { t } = useTranslation();
    const { kind, expenseInfo } = useExpense();
    const [newAttachments, setNewAttachments] = useState(expenseInfo.newAttachments);
    const [attachments, setAttachments] = useState(expenseInfo.attachments);
    return (
      <ExpenseFormLayout
        heading={kind.texts.attachments}
        description={kind.texts.attachmentsDescription}
        input={{ newAttachments, attachments }}
        fields={() => ({ newAttachments, attachments })}
      >
        {businessStore.hasAuthority('UPLOAD_EXPENSE') ? (
          <AttachmentUploader
            attachments={newAttachments}
            setAttachments={setNewAttachments}
            currentAttachments={attachments}
            setCurrentAttachments={setAttachments}
            attachmentTitle={t(kind.texts.attachments)}
            uploadTitle={t(kind.texts.upload)}
            style={{ marginTop: 16 }}
          />
        ) : null}
      </ExpenseFormLayout>
    );
  }),
);
