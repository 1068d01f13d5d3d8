import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

import { PromoCode } from './PromoCode';
import type { VideoFlags } from './snippets';
import type { MaterialRow } from './useMaterials';

export interface PromoCodeSheetRef {
  open: (material: MaterialRow) => void;
  close: () => void;
}

/** Hands out the code or link of a material. Only the answers about videos outlast an opening. */
export function PromoCodeSheet({ ref }: { ref: Ref<PromoCodeSheetRef> }) {
  const { t } = useTranslation('minePublicize');
  const [isOpen, setOpen] = useState(false);
  const [opened, setOpened] = useState<{ count: number; material: MaterialRow }>();
  const [flags, setFlags] = useState<VideoFlags>({ loop: false, muted: false, autoplay: false });
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({
    open(material) {
      setOpened((last) => ({ count: (last?.count ?? 0) + 1, material }));
      setOpen(true);
    },
    close,
  }));

  if (!opened) return null;
  const { codeButton } = opened.material.kind;
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={close}
      title={t(codeButton === 'promoLink' ? 'promoLink' : 'copyCode')}
    >
      <PromoCode
        key={opened.count}
        material={opened.material}
        flags={flags}
        onFlagsChange={setFlags}
        onClose={close}
      />
    </CustomActionsheet>
  );
}
