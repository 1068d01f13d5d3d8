import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, Text, View } from 'react-native';

import {
  PortalActionsheet,
  type PortalActionsheetRef,
} from '@/components/sheets/PortalActionsheet';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';

import type { ContentReviewItem } from './contentReview/ContentReviewItem';
import { resolveEmptyFieldMessage } from './contentReview/emptyFieldMessage';
import { HighlightText } from './contentReview/HighlightText';
import { ReviewedField } from './contentReview/ReviewedField';

export interface AIOptimizeReviewDialogRef {
  /** Shows the texts, or the server's suggestions. */
  open: (texts?: string[]) => void;
  close: () => void;
}

interface AIOptimizeReviewDialogProps {
  ref?: Ref<AIOptimizeReviewDialogRef>;
  items: readonly ContentReviewItem[];
  title?: string;
  submitButtonText?: string;
  /** Gets the texts in the order of the items, and whether the user wrote them. */
  onSubmit: (texts: string[], isEdited: boolean) => void;
  onClose?: () => void;
}

/** Shows the server's rewording of texts that it objects to, to take over or to edit. */
export function AIOptimizeReviewDialog({
  ref,
  items,
  title,
  submitButtonText,
  onSubmit,
  onClose,
}: AIOptimizeReviewDialogProps) {
  const { t } = useTranslation('personalData');
  const sheet = useRef<PortalActionsheetRef>(null);
  const [mode, setMode] = useState<'view' | 'original' | 'edit'>('view');
  const [texts, setTexts] = useState<readonly string[]>([]);
  const [errors, setErrors] = useState<readonly (string | undefined)[]>([]);
  const isEditing = mode === 'edit';
  const shown = items.map((item, index) => texts[index] ?? item.aiValue);

  useImperativeHandle(ref, () => ({
    open(next = []) {
      setMode('view');
      setTexts(next);
      setErrors([]);
      sheet.current?.open();
    },
    close: () => sheet.current?.close(),
  }));

  const edit = (index: number, text: string) => {
    setTexts(shown.map((old, i) => (i === index ? text : old)));
    setErrors(errors.map((old, i) => (i === index ? undefined : old)));
  };

  const submit = () => {
    Keyboard.dismiss();
    const missing = items.map((item, index) =>
      shown[index]?.trim() ? undefined : resolveEmptyFieldMessage(item),
    );
    setErrors(missing);
    if (missing.some(Boolean)) return;
    sheet.current?.close();
    onSubmit(shown, isEditing);
  };

  return (
    <PortalActionsheet
      ref={sheet}
      snapPoints={['80%']}
      useBorder={false}
      title={title ?? t('aiOptimize.dialogTitle')}
      onClose={onClose}
      footerComponent={
        <View className="flex-row gap-3 px-4 py-3">
          {!isEditing && (
            <Button className="h-12 flex-1 bg-background-100" onPress={() => setMode('edit')}>
              <ButtonText className="text-text-900">{t('aiOptimize.editByMyself')}</ButtonText>
            </Button>
          )}
          <Button className="h-12 flex-1" onPress={submit}>
            <ButtonText>{submitButtonText ?? t('aiOptimize.submit')}</ButtonText>
          </Button>
        </View>
      }
    >
      <View className="gap-4 px-4 pb-4">
        <Notice isWarning={!isEditing}>
          {t(isEditing ? 'aiOptimize.editWarning' : 'aiOptimize.viewWarning')}
        </Notice>
        {items.map((item, index) => (
          <View key={item.key ?? index}>
            <ItemTitle item={item} />
            <ReviewedField
              item={item}
              text={shown[index] ?? ''}
              onChangeText={isEditing ? (text) => edit(index, text) : undefined}
            />
            <ErrorMessage error={errors[index]} />
          </View>
        ))}
        {mode === 'view' && (
          <Pressable
            role="button"
            hitSlop={14}
            onPress={() => setMode('original')}
            className="self-start"
          >
            <Text className="text-sm text-info-500">{t('aiOptimize.viewOriginal')}</Text>
          </Pressable>
        )}
        {mode === 'original' && <Originals items={items} />}
      </View>
    </PortalActionsheet>
  );
}

function Notice({ isWarning, children }: { isWarning: boolean; children: string }) {
  const color = isWarning ? 'text-warning-500' : 'text-text-600';
  return (
    <View
      className={cn(
        'flex-row gap-2 rounded-lg p-3',
        isWarning ? 'bg-warning-0' : 'bg-background-50',
      )}
    >
      <Icon name="kyc_none" size={12} className={cn('mt-[3px]', color)} />
      <Text className={cn('flex-1 text-xs leading-[18px]', color)}>{children}</Text>
    </View>
  );
}

function ItemTitle({ item }: { item: ContentReviewItem }) {
  if (item.showTitle === false) return null;
  return <Text className="mb-2 text-sm text-text-900">{item.title}</Text>;
}

/** The user's own texts, with the words that the server objects to marked. */
function Originals({ items }: { items: readonly ContentReviewItem[] }) {
  const { t } = useTranslation('personalData');
  return (
    <>
      <View className="flex-row items-center gap-1">
        <Icon name="revise" size={14} className="text-text-900" />
        <Text role="heading" className="text-sm font-medium text-text-900">
          {t('aiOptimize.originalDisplay')}
        </Text>
      </View>
      {items.map((item, index) => (
        <View key={item.key ?? index}>
          <ItemTitle item={item} />
          <View
            className={cn(
              'rounded-lg border border-border-200 px-3 py-2.5',
              item.multiline && 'min-h-[180px]',
            )}
          >
            <HighlightText text={item.value} words={item.words ?? []} />
          </View>
        </View>
      ))}
    </>
  );
}
