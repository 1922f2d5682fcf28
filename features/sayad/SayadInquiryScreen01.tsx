import { useState } from 'react';
import { SayadInquirySourceModal } from './SayadInquirySourceModal';
import { SayadIdStep } from './shared/SayadIdStep';

/** Which cheque the user wants to know about, and what their part in it is. */
export default function SayadInquiryScreen01() {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <SayadIdStep title="INQUIRY_SAYAD" isExact onNext={() => setIsAsking(true)}>
      {(sayadId) => (
        <SayadInquirySourceModal isModalVisible={isAsking} setIsModalVisible={setIsAsking} sayadId={sayadId} />
      )}
    </SayadIdStep>
  );
}
