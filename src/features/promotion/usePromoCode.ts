import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getInviteUrlNew } from '@/core/api/memberReferralApi';
import { getItemListApi, myLinkApi, type PromoOption } from '@/core/api/promotionApi';
import { readInviteServers, type InviteGroup } from '@/shared/invitations/inviteGroups';

import {
  buildLandingPromoLink,
  buildPictureCode,
  buildVideoCode,
  type VideoFlags,
} from './snippets';
import type { MaterialRow } from './useMaterials';
import {
  findLandingPreviewRow,
  findListRowBySizeAndLang,
  readSize,
  resolveLandingPageUrl,
  resolveMaterialPreviewSrc,
  startingFormat,
} from './variants';

interface Choice {
  size?: string;
  language?: string;
  platform?: PromoOption['value'];
  group?: InviteGroup;
}

/** The code or link of one material, in the format and for the group that the partner chooses. */
export function usePromoCode(material: MaterialRow, flags: VideoFlags) {
  const { title } = material.kind;
  const [choice, setChoice] = useState<Choice>({});
  /** A picture that does not show here would not show on the partner's page either. */
  const [broken, setBroken] = useState<string>();

  const loadedVariants = useLoaded([material.uuid], ([uuid]) => getItemListApi({ uuid }));
  const partner = useLoaded(title === 'landingPages' ? null : [], () =>
    myLinkApi({ type: 'partner' }),
  );
  const invites = useLoaded(title === 'videos' ? null : [], getInviteUrlNew);

  const variants = loadedVariants.data ?? [];
  const anchor = findLandingPreviewRow(variants, material.uuid);
  const start = startingFormat(variants, anchor);
  const { size = start.size, language = start.language } = choice;

  const platforms = partner.data?.platform ?? [];
  const platform = choice.platform ?? platforms[0]?.value ?? '';
  const groups = readInviteServers(invites.data?.invite_list).flatMap(({ groups }) => groups);
  const group = choice.group ?? groups[0];

  const shown = size && language ? findListRowBySizeAndLang(variants, size, language) : anchor;
  const own = resolveMaterialPreviewSrc(material);
  const wanted = resolveMaterialPreviewSrc(shown) || own;
  const preview = wanted === broken && own ? own : wanted;

  function buildText(): string {
    const landingPage = resolveLandingPageUrl(anchor) || resolveLandingPageUrl(material);
    if (title === 'landingPages')
      return group ? buildLandingPromoLink(landingPage, group.code) : '';

    const host = partner.data?.hosts[0]?.label;
    const partnerCode = partner.data?.code;
    if (!host || !partnerCode) return '';
    if (title === 'videos') return buildVideoCode(host, flags);

    // Until both are here it would be another picture, or invite for nobody.
    if (loadedVariants.data === undefined || invites.data === undefined || !preview) return '';
    const [width, height] = readSize(size);
    return buildPictureCode({
      host,
      partnerCode,
      inviteCode: group?.code ?? '',
      language: title === 'gifs' ? '' : language,
      platform: String(platform),
      picture: preview,
      width,
      height,
    });
  }

  const failed = [loadedVariants, partner, invites].filter(({ status }) => status === 'failed');
  return {
    variants,
    isLoading: loadedVariants.status === 'loading',
    isLoadingPlatforms: partner.status === 'loading',
    preview: title === 'videos' ? (anchor ?? material).download_src?.trim() || preview : preview,
    onPreviewError: () => setBroken(wanted),
    size,
    language,
    platforms,
    platform,
    group,
    invites,
    choose: (next: Choice) => setChoice({ ...choice, ...next }),
    text: buildText(),
    /** Asks again for what the code lacks. */
    retry: failed.length > 0 ? () => failed.forEach(({ reload }) => reload()) : undefined,
  };
}
