import { toLatinNumber, toPlainNumber } from '@/components/forms/typedNumber';
import { filterWholeNumber, isWholeNumber } from '@/components/forms/wholeNumber';
import type { CommissionRule } from '@/core/api/ibRebateRulesApi';
import { readAmount } from '@/core/format/amount';
import { toExactText } from '@/core/format/searchText';
import type { Numeric } from '@/core/trading/types';

export const normalizeSearchKeyword = (text: string): string => toExactText(text).toLowerCase();

/** Whether one of the symbols or groups that the rule covers has these letters. */
export function ruleMatchesTradeType({ symbol_title }: CommissionRule, keyword: string): boolean {
  const wanted = normalizeSearchKeyword(keyword);
  if (!wanted) return true;
  return (
    Array.isArray(symbol_title) &&
    symbol_title.some((title) => normalizeSearchKeyword(String(title ?? '')).includes(wanted))
  );
}

export const filterCommissionRulesByTradeType = (
  rules: readonly CommissionRule[],
  keyword: string,
): CommissionRule[] => rules.filter((rule) => ruleMatchesTradeType(rule, keyword));

/** Two servers can give their rules the same number. */
export const ruleId = ({
  server_id,
  rule_id,
}: Pick<CommissionRule, 'rule_id' | 'server_id'>): string => `${server_id}/${rule_id}`;

/** A rebate that has come, as a field begins with it: "3.50", and "1125" for "1,125". */
export const rebateText = (came: Numeric): string =>
  readAmount(came) ? String(came).replaceAll(',', '') : '';

/** A rebate as it was typed, such as "1,125" for little more than 1; nothing unless all of it is a number. */
export function readRebate(text: string): number | undefined {
  const plain = toPlainNumber(toLatinNumber(text).trim(), true);
  return /^[+-]?(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : undefined;
}

/** What a field for a percentage shows: a whole number from 1 to 100, or what the form refuses. */
export function readPercentage(text: string): string {
  const shown = filterWholeNumber(text);
  return isWholeNumber(shown) ? String(Math.min(100, Math.max(1, Number(shown)))) : shown;
}
