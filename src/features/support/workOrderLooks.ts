import confusedActive from '@/assets/images/workOrder/confused-active.png';
import confused from '@/assets/images/workOrder/confused.png';
import happyFaceActive from '@/assets/images/workOrder/happy-face-active.png';
import happyFace from '@/assets/images/workOrder/happy-face.png';
import sadFaceActive from '@/assets/images/workOrder/sad-face-active.png';
import sadFace from '@/assets/images/workOrder/sad-face.png';
import type { StatusTone } from '@/components/widgets/StatusBadge';

type Status = number | string;

const STATUSES: Record<string, { text: 'processing' | 'processed'; tone: StatusTone }> = {
  0: { text: 'processing', tone: 'warning' },
  1: { text: 'processed', tone: 'info' },
};

/** Any status that the app does not know is a resolved one without actions. */
export const getStatusLook = (status: Status) =>
  STATUSES[status] ?? ({ text: 'resolved', tone: 'success' } as const);

/** Whether the member can answer and close it. */
export const isOpenStatus = (status: Status): boolean => String(status) in STATUSES;

export const canReopen = (status: Status): boolean => Number(status) === 9;

/** The colours of an urgency, by the server's name of it. */
export function getTimeClass(time: string): { tone: StatusTone; className?: string } {
  if (time === '非常紧急') return { tone: 'error', className: 'bg-error-0' };
  if (time === '紧急') return { tone: 'warning' };
  return { tone: 'success', className: 'bg-success-0' };
}

/** How content a member can be with an answer. */
export const EVALUATIONS = [
  {
    value: 1,
    text: 'unsatisfied',
    face: sadFace,
    activeFace: sadFaceActive,
    textClass: 'text-error-500',
  },
  {
    value: 3,
    text: 'normal',
    face: confused,
    activeFace: confusedActive,
    textClass: 'text-warning-500',
  },
  {
    value: 5,
    text: 'satisfied',
    face: happyFace,
    activeFace: happyFaceActive,
    textClass: 'text-success-500',
  },
] as const;

/** What is sent when no face was pressed. */
export const NO_EVALUATION = 2;
