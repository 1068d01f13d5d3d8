import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PickerSearch } from '@/components/forms/picker/PickerSearch';
import { NoDataView } from '@/components/lists/NoDataView';
import { BackButton } from '@/components/page/BackButton';
import { Page } from '@/components/page/Page';
import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';

import { SEARCHES } from './searches';

const MAX_LENGTH = 30;

/** Finds what can be copied of one product. It searches when the typing ends, not along with it. */
export default function SearchPage() {
  const { t } = useTranslation('pamm', { keyPrefix: 'searchPage' });
  const { type, tradeAllowed = true } = useAppRoute('searchPage').params;
  const { goBack } = useAppNavigation();
  const [text, setText] = useState('');
  const [keyword, setKeyword] = useState('');
  const search = () => setKeyword(text);
  const Results = type && SEARCHES[type];

  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <View className="flex-row items-center bg-background-0 px-3 pb-1">
        <BackButton onPress={goBack} />
        <PickerSearch
          value={text}
          placeholder={t('placeholder')}
          maxLength={MAX_LENGTH}
          onChangeText={setText}
          onClear={() => {
            setText('');
            setKeyword('');
          }}
          onSubmitEditing={search}
          onBlur={search}
          className="m-0 h-9 flex-1"
        />
        <Button variant="link" onPress={goBack} className="ps-3">
          <ButtonText>{t('cancel')}</ButtonText>
        </Button>
      </View>
      {Results ? <Results keyword={keyword} tradeAllowed={tradeAllowed} /> : <NoDataView />}
    </Page>
  );
}
