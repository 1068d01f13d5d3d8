import { useState } from 'react';
import { Text, View } from 'react-native';

import darkPicture from '@/assets/images/base/no-data-dark.png';
import lightPicture from '@/assets/images/base/no-data.png';
import { DatePicker } from '@/components/forms/DatePicker/DatePicker';
import { Html } from '@/components/media/Html';
import { MemoRemarkContent } from '@/components/media/MemoRemarkContent';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonText } from '@/components/ui/Button';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { NationalStandard } from '@/components/widgets/NationalStandard';
import { RiskGrade } from '@/components/widgets/RiskGrade';
import { ScrollableTabBar, type TabItem } from '@/components/widgets/ScrollableTabBar';
import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { shareText } from '@/core/share';

import { Group } from '../Group';

const TITLES = ['Positions', 'Pending', 'Closed', 'MT5 持仓', 'Deposits', 'Withdrawals'];
const TABS = TITLES.map((title, index) => ({
  key: title,
  title,
  count: [3, 0, 120][index],
  component: <Text className="pt-3 text-sm text-text-700">{title}</Text>,
}));

const STEPS = [
  { title: 'Personal data', name: 'kyc_success', className: 'text-success-500', label: 'Approved' },
  { title: 'Documents', name: 'kyc_fail', className: 'text-error-500', label: 'Rejected' },
  { title: 'Address', name: 'kyc_pending', className: 'text-info-500', label: 'Pending review' },
  { title: 'Risk questions', name: 'kyc_none', className: 'text-text-900', label: 'To do' },
].map(({ title, ...glyph }) => ({ key: title, title, glyph: glyph as TabItem['glyph'] }));

const picture = (color: string) =>
  `data:image/svg+xml;base64,${btoa(
    `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="60"><rect width="80" height="60" fill="${color}"/></svg>`,
  )}`;

const ARTICLE = `
<h3>Fees</h3>
<p>A <b>bold</b> word, a <em>stressed</em> one, some <code>code</code> and a <a href="https://example.com">link</a>.</p>
<ol><li>The first point, long enough to run over the end of its line on a phone</li><li>The second</li></ol>
<blockquote>You can lose more than you expect.</blockquote>
<table><tr><th>Service</th><th>Fee</th></tr><tr><td>Deposit</td><td>None</td></tr></table>`;

function Tabs() {
  const [active, setActive] = useState(0);
  const bar = { tabs: TABS, activeTab: active, onTabChange: setActive };
  return (
    <Group title="Tab bar">
      <ScrollableTabBar
        {...bar}
        isShowCount
        rightSlot={
          <View className="ps-3">
            <Icon name="calendar" size={20} className="text-text-900" />
          </View>
        }
      />
      <ScrollableTabBar
        {...bar}
        tabs={TABS.slice(0, 3)}
        isShowBottomLine={false}
        isShowDivider={false}
        isShowComponent={false}
        activeTabBgClass="bg-background-100"
      />
      <ScrollableTabBar
        {...bar}
        tabs={TABS.slice(0, 4)}
        isShowCount
        leastCount={0}
        tabWidth="equal"
        isShowBottomLine={false}
        isShowDivider={false}
        isShowComponent={false}
        activeTabBgClass="bg-primary-50"
      />
      <ScrollableTabBar {...bar} tabs={STEPS} isShowComponent={false} />
    </Group>
  );
}

const TONES: StatusTone[] = ['success', 'error', 'warning', 'info', 'neutral', 'muted'];

function Statuses() {
  return (
    <Group title="Status">
      <View className="flex-row flex-wrap gap-2">
        {TONES.map((tone) => (
          <StatusBadge key={tone} tone={tone} text={tone} />
        ))}
      </View>
      <StatusBadge tone="error" text="Rejected" glyph="kyc_fail" look="plain" />
    </Group>
  );
}

function Dates() {
  const [isOpen, setOpen] = useState(false);
  const [range, setRange] = useState({ start: '', end: '', label: '全部' });
  return (
    <Group title="Date range">
      <Text className="text-sm text-text-900">
        {[range.label, range.start, range.end].filter(Boolean).join('  ') || 'No limit'}
      </Text>
      <Button variant="outline" onPress={() => setOpen(true)}>
        <ButtonText>Choose dates</ButtonText>
      </Button>
      <DatePicker
        datePickerOpen={isOpen}
        onClose={() => setOpen(false)}
        initialStartDate={range.start}
        initialEndDate={range.end}
        onDateRangeConfirm={(start, end, label) => setRange({ start, end, label })}
      />
    </Group>
  );
}

function Pictures() {
  return (
    <Group title="Pictures and grades">
      <View className="flex-row items-center gap-3">
        <AvatarImage />
        <AvatarImage uri={picture('teal')} />
        <AvatarImage uri="https://localhost/missing.png" style={{ width: 48, height: 48 }} />
        <NationalStandard code="JP" />
        <NationalStandard code="BR" borderRadius={4} />
        <ThemeImage
          lightImage={lightPicture}
          darkImage={darkPicture}
          resizeMode="contain"
          className="size-12"
        />
      </View>
      <View className="flex-row gap-8">
        <RiskGrade label="Low" value={3} />
        <RiskGrade label="Medium" value={7.9} />
        <RiskGrade label="High" value={8} />
      </View>
      <Button variant="outline" onPress={() => void shareText(picture('teal'))}>
        <ButtonText>Share</ButtonText>
      </Button>
    </Group>
  );
}

/** The tab bar, the date-range picker, texts from the server and the display widgets. */
export function DisplaysSection() {
  return (
    <>
      <Tabs />
      <Statuses />
      <Dates />
      <Pictures />
      <Group title="HTML">
        <Html html={ARTICLE} />
      </Group>
      <Group title="Remarks">
        <MemoRemarkContent memo="" />
        <MemoRemarkContent memo="Paid by card" />
        <MemoRemarkContent
          memo={`<p>Two receipts <img src="${picture('teal')}"> <img src="${picture('orange')}"> were <b>checked</b></p>`}
        />
      </Group>
    </>
  );
}
