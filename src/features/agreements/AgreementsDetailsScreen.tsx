import { useTranslation } from 'react-i18next';
import { ScrollView, Text, View } from 'react-native';

import { Footer } from '@/components/page/Footer';
import { Page } from '@/components/page/Page';
import { Icon } from '@/components/theme/Icon';
import { Card } from '@/components/widgets/Card';
import { Checkbox } from '@/components/widgets/Checkbox';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { AgreementDocument } from '@/shared/agreements/AgreementDocument';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { AWAITING } from './agreement';
import { SignScreen } from './signature/SignScreen';
import { useSigning } from './useSigning';

/** One agreement to read, and to sign while it waits for that. */
export default function AgreementsDetails() {
  const { t } = useTranslation('contractAgreement');
  const { status, type_text, url, uuid } = useAppRoute('agreementsDetails').params;
  const realname = useAppSelector(selectUserInfo)?.realname ?? '';
  const { signature, setSignature, hasAgreed, toggleConsent, isBusy, sign } = useSigning(uuid);
  const isAwaiting = status === AWAITING;

  return (
    <Page
      title={t('title')}
      isScrollView={false}
      // The footer keeps clear of the bottom itself.
      safeAreaEdges={isAwaiting ? ['top'] : ['top', 'bottom']}
      contentPadX={false}
      contentPadTop={false}
    >
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        contentContainerClassName="gap-3 px-3 py-4"
      >
        <View className="gap-1.5">
          <View className="flex-row items-center gap-1">
            <Icon
              name={isAwaiting ? 'kyc_pending' : 'kyc_success'}
              size={16}
              className={isAwaiting ? 'text-info-500' : 'text-success-500'}
            />
            <Text className="text-sm text-text-900">
              {t(isAwaiting ? 'details.pending' : 'details.signed')}
            </Text>
          </View>
          <Text numberOfLines={1} className="text-lg font-semibold text-text-900">
            {type_text}
          </Text>
        </View>
        <Card className="gap-4">
          <AgreementDocument
            url={url}
            label={type_text}
            className="h-[480px] overflow-hidden rounded-lg"
          />
          {isAwaiting && (
            // What is being sent is not changed any more.
            <View className="gap-4" pointerEvents={isBusy ? 'none' : 'auto'}>
              <SignScreen
                realname={realname}
                signatureData={signature}
                setSignatureData={setSignature}
              />
              <Checkbox
                checked={hasAgreed}
                onPress={toggleConsent}
                className="me-0 items-start gap-2"
              >
                <Text className="shrink text-xs text-text-700">{t('details.agreeCheckbox')}</Text>
              </Checkbox>
            </View>
          )}
        </Card>
      </ScrollView>
      {isAwaiting && (
        <Footer>
          <DebounceButton text={t('details.confirmSign')} loading={isBusy} onPress={sign} />
        </Footer>
      )}
    </Page>
  );
}
