import { DestinationScreen } from './DestinationScreen';

export default function CardToCardDestinationScreen() {
  return <DestinationScreen name="card" />;
}
