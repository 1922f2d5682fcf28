/*
 * Opens two kinds of document preview: a window for an invoice that exists only in memory, and a
 * page that prints ready-made HTML. The window is driven by local state, while the HTML travels as
 * a navigation parameter to the PDF stack, which shares a navigator with the entrance page.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import PdfStack, { type PrintedDocument } from '@/features/documents/PdfStack';
import { Group, say } from '@/showcase/Group';
import { InvoicePreviewModal } from '@/showcase/parked/documents/InvoicePreviewModal';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

const Stack = createAppStack();

/**
 * The name doubles as _id, so two lines of one document need different names. The second line used
 * below has markup and an entity as its name, which shows whether such text is printed as written
 * or read as HTML.
 */
const line = (name: string, quantity: number, unitPrice: number) => ({
  _id: name,
  name,
  quantity,
  unitPrice,
  taxable: 10,
});

/** Not saved yet: the page gets it from the app. */
const unsaved: PrintedDocument = {
  createDate: Date.UTC(2026, 8, 5),
  customerInfo: { customerDisplayName: say('Shokufeh Pastry', 'قنادی شکوفه') },
  items: [line(say('Coffee', 'قهوه'), 3, 14_500_000), line('<b>&amp;</b>', 2, 9_800_000)],
};

/**
 * Sixty numbered paragraphs in one string, from 1 to 60 as the index starts at 0, so a lost row is
 * easy to spot where pages break.
 */
const rows = Array.from({ length: 60 }, (_, index) => `<p>${say('Row', 'ردیف')} ${index + 1}</p>`).join('');

function Entrance() {
  const navigation = useNavigation<AppNavigation>();
  const [isOpen, setIsOpen] = useState(false);
  // The two buttons send the same rows and page size and differ only in this flag.
  const print = (shouldBeContinuous: boolean) =>
    navigation.navigate('PdfStack', {
      screen: 'PdfPreview',
      params: { selectedTemplate: rows, templateWidth: 595, templateHeight: 842, shouldBeContinuous },
    });
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="InvoicePreviewModal">
        <SecondaryButton title="InvoicePreviewModal" onPress={() => setIsOpen(true)} />
        <InvoicePreviewModal isModalVisible={isOpen} setIsModalVisible={setIsOpen} data={unsaved} />
      </Group>
      <Group name="PdfPreview">
        <SecondaryButton title="PdfPreview" onPress={() => print(false)} />
        <SecondaryButton title="shouldBeContinuous" onPress={() => print(true)} />
      </Group>
    </ScrollView>
  );
}

/** Documents on paper that no screen of the app opens. */
export default function PaperSection() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Entrance" component={Entrance} />
      <Stack.Screen name="PdfStack" component={PdfStack} />
    </Stack.Navigator>
  );
}
