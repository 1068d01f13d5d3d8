import { useTranslation } from 'react-i18next';

import { LanguageSwitcher } from '@/components/forms/LanguageSwitcher';
import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';
import { selectCurrentLanguageName } from '@/store/slice/LanguageSlice';

import type { MenuEntry } from './menuEntry';

interface MenuRowProps {
  entry: MenuEntry;
  showBorder: boolean;
}

const always = () => true;

function MenuRow({ entry, showBorder }: MenuRowProps) {
  const { t } = useTranslation(['mine', 'ibMine']);
  const navigation = useAppNavigation();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const language = useAppSelector(selectCurrentLanguageName);
  const isShown = useAppSelector(entry.isShown ?? always);
  if (!isShown) return null;

  const { picture, darkPicture, opens } = entry;
  const row = {
    leftText: t(entry.text),
    leftSlot: (
      <ThemeImage
        lightImage={picture}
        darkImage={darkPicture}
        resizeMode="contain"
        className="size-5"
      />
    ),
    showBorder,
  };
  if (opens === 'languages') {
    return <LanguageSwitcher triggerComponent={<ListItem {...row} rightText={language} />} />;
  }
  return (
    <ListItem
      {...row}
      onPress={() => {
        if (entry.needsLogin && !isLoggedIn) navigation.goToLogin();
        else opens(navigation);
      }}
    />
  );
}

interface MenuListProps {
  entries: readonly MenuEntry[];
  /** The last group of a menu ends without a line. */
  isLast?: boolean;
}

/** A group of rows of a personal menu. */
export const MenuList = ({ entries, isLast = false }: MenuListProps) => (
  <List>
    {entries.map((entry, index) => (
      <MenuRow key={entry.text} entry={entry} showBorder={!isLast || index < entries.length - 1} />
    ))}
  </List>
);
