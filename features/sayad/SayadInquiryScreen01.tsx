import { useState } from 'react';
import { SayadInquirySourceModal } from './SayadInquirySourceModal';
import { SayadIdStep } from './shared/SayadIdStep';

/** Which cheque the user wants to know about, and what their part in it is. */
export default function SayadInquiryScreen01() {
  const [isAsking, setIsAsking] = useState(false);
  /** A new key for each opening, so that late answers to earlier questions are ignored. */
  const [openings, setOpenings] = useState(0);
  const ask = () => {
    setOpenings(openings + 1);
    setIsAsking(true);
  };
  return (
    <SayadIdStep title="INQUIRY_SAYAD" isExact onNext={ask}>
      {(sayadId) => (
        <SayadInquirySourceModal
          key={openings}
          isModalVisible={isAsking}
          setIsModalVisible={setIsAsking}
          sayadId={sayadId}
        />
      )}
    </SayadIdStep>
  );
}
