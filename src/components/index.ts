// The component library's one way in for screens. Everything below them imports the module itself.

export { BarChart } from './charts/BarChart';
export { EquityChart } from './charts/EquityChart';
export { LineChart } from './charts/LineChart';
export { SimpleLineChart } from './charts/SimpleLineChart';

// The dialog's own name is ActionsheetSuccess; the sheet's is SuccessActionsheet.
export {
  ActionsheetSuccess as AlertDialog,
  type AlertDialogRef,
} from './dialogs/ActionsheetSuccess';
export { GlobalInfoDialog } from './dialogs/GlobalInfoDialog';
export { GlobalLoading } from './dialogs/GlobalLoading';
export { GlobalSecurityAlert } from './dialogs/securityAlert/GlobalSecurityAlert';
export { SuccessActionsheet as ActionsheetSuccess } from './sheets/SuccessActionsheet';
export { showInfoDialog } from '@/core/events';
export { Toast } from '@/core/toast';

export { AIOptimizeReviewDialog } from './forms/AIOptimizeReviewDialog';
export { CheckboxItem } from './forms/CheckboxItem';
export {
  CodeInput,
  type VerificationCodeInputProps,
  type VerificationCodeInputRef,
} from './forms/CodeInput';
export { CountryPicker } from './forms/CountryPicker';
export { CountrySelector } from './forms/CountrySelector';
export { ModernFileUploader as FileUploader } from './forms/FileUploader/ModernFileUploader';
export { InputNumber } from './forms/InputNumber';
export { LanguageSwitcher } from './forms/LanguageSwitcher';
export { MultiSelect } from './forms/MultiSelect';
export { MySwitch as Switch } from './forms/MySwitch';
export { PasswordInput } from './forms/PasswordInput';
export { PhoneInput } from './forms/PhoneInput';
export { RadioInlineGroup } from './forms/RadioInlineGroup';
export { Select } from './forms/Select';
export { Textarea } from './forms/Textarea';
export { VerificationCodeInput } from './forms/VerificationCodeInput';
export { DEFAULT_FILE_TYPES } from '@/core/upload/fileTypes';

export { InfoList } from './lists/InfoList';
export { List } from './lists/List';
export { ListItem } from './lists/ListItem';
export { NoDataView } from './lists/NoDataView';

export { ImageGallery } from './media/ImageGallery';
export { hasMemoContent } from './media/memo';
export { MemoRemarkContent } from './media/MemoRemarkContent';

export { Footer } from './page/Footer';
export { FormSection } from './page/FormSection';
export { KeyboardWrapper } from './page/KeyboardWrapper';
export { NavHeader } from './page/NavHeader';
export { Page } from './page/Page';

export { SecurityVerification } from './security/SecurityVerification';

export { CustomActionsheet } from './sheets/CustomActionsheet';

export { ErrorBoundary } from './startup/ErrorBoundary';
export { AppReviewConfigInitializer, DomainInitializer } from './startup/gates';

export { ProgressStep } from './steps/ProgressStep';
export { ProgressSteps } from './steps/ProgressSteps';

export { Icon } from './theme/Icon';

export { Input, InputField } from './ui/Input';

export { AvatarImage } from './widgets/AvatarImage';
export { Card, CardHeader } from './widgets/Card';
export { Checkbox } from './widgets/Checkbox';
export { Copy } from './widgets/Copy';
export { DashedUnderlineText } from './widgets/DashedUnderlineText';
export { DebounceButton } from './widgets/DebounceButton';
export { ErrorMessage } from './widgets/ErrorMessage';
export { Loading } from './widgets/Loading';
export { MinimumDepositNoticeCard } from './widgets/MinimumDepositNoticeCard';
export { NationalStandard } from './widgets/NationalStandard';
export { ProfitRate } from './widgets/ProfitRate';
export { RiskGrade } from './widgets/RiskGrade';
export { Search } from './widgets/Search';
export { SubmitRateLimitHint } from './widgets/SubmitRateLimitHint';
export { TextInner } from './widgets/TextInner';
export { ThemeImage } from './widgets/ThemeImage';
export { Title } from './widgets/Title';
export { Touchable } from './widgets/Touchable';
export { VerificationSection } from './widgets/VerificationSection';
