import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Wheel } from '@/ui/choices/Wheel';
import { StepHeading } from '@/ui/pages/frames/StepHeading';

const days = Array.from({ length: 30 }, (_, index) => String(index + 1));

interface InterestDayWheelProps {
  /** A day of the month, 1 to 30. */
  interestDay: number;
  setInterestDay: (day: number) => void;
}

/** On which day of the month the bank pays a deposit's interest. */
export function InterestDayWheel({ interestDay, setInterestDay }: InterestDayWheelProps) {
  const { t } = useTranslation();
  return (
    <View style={{ flex: 1 }}>
      <StepHeading
        heading={t('SELECT_INTEREST_SETTLEMENT_DAY')}
        description={t('SELECT_INTEREST_SETTLEMENT_DAY_DESCRIPTION')}
      />
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <Wheel
          label={t('INTEREST_SETTLEMENT_DAY')}
          options={days}
          chosen={String(interestDay)}
          onChange={(day) => setInterestDay(Number(day))}
        />
      </View>
    </View>
  );
}
