export { default } from '@/features/business/components/ComingSoonScreen';
