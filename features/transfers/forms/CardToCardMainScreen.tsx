import { TransferForm } from './TransferForm';

export default function CardToCardMainScreen() {
  return <TransferForm name="card" />;
}
