export interface PageButtonsProps {
  onPrevious?: () => void;
  onNext?: () => void;
}
