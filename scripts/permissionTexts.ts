type Question =
  | 'NSUserTrackingUsageDescription'
  | 'NSCameraUsageDescription'
  | 'NSMicrophoneUsageDescription'
  | 'NSPhotoLibraryUsageDescription'
  | 'NSPhotoLibraryAddUsageDescription';

/**
 * Why the app asks for permission, as iPhones say in their question. They show the app's pickers and
 * menus in the same languages. Arabic, Persian and Uighur are left out: an iPhone would mirror the
 * layout for them, and they change the texts alone.
 */
export const PERMISSION_TEXTS: Record<string, Record<Question, string>> = {
  en: {
    NSUserTrackingUsageDescription:
      'Tells us which invitation or advertisement brought you, so that whoever invited you is credited.',
    NSCameraUsageDescription:
      'Takes the pictures of you and your documents that verify your identity.',
    NSMicrophoneUsageDescription: 'Records what you say when your identity is verified by video.',
    NSPhotoLibraryUsageDescription:
      'Lets you send a picture, such as a proof of payment or of who you are.',
    NSPhotoLibraryAddUsageDescription:
      'Saves your invitation codes and the posters of signals among your photos.',
  },
  'zh-Hans': {
    NSUserTrackingUsageDescription:
      '用于了解您是通过哪个邀请或广告而来，以便将推荐记录到邀请人名下。',
    NSCameraUsageDescription: '用于拍摄您本人及证件的照片，以验证您的身份。',
    NSMicrophoneUsageDescription: '用于在视频身份验证时录制您的声音。',
    NSPhotoLibraryUsageDescription: '用于发送图片，例如付款凭证或身份证明。',
    NSPhotoLibraryAddUsageDescription: '用于将您的邀请码和信号海报保存到相册。',
  },
  'zh-Hant': {
    NSUserTrackingUsageDescription:
      '用於了解您是透過哪個邀請或廣告而來，以便將推薦記錄到邀請人名下。',
    NSCameraUsageDescription: '用於拍攝您本人及證件的照片，以驗證您的身份。',
    NSMicrophoneUsageDescription: '用於在視訊身份驗證時錄下您的聲音。',
    NSPhotoLibraryUsageDescription: '用於傳送圖片，例如付款憑證或身份證明。',
    NSPhotoLibraryAddUsageDescription: '用於將您的邀請碼和信號海報儲存到相簿。',
  },
  vi: {
    NSUserTrackingUsageDescription:
      'Dùng để biết bạn đến từ lời mời hay quảng cáo nào, nhằm ghi nhận cho người đã mời bạn.',
    NSCameraUsageDescription: 'Dùng để chụp ảnh bạn và giấy tờ của bạn nhằm xác minh danh tính.',
    NSMicrophoneUsageDescription:
      'Dùng để ghi âm lời nói của bạn khi xác minh danh tính qua video.',
    NSPhotoLibraryUsageDescription:
      'Dùng để gửi hình ảnh, chẳng hạn như chứng từ thanh toán hoặc giấy tờ tùy thân.',
    NSPhotoLibraryAddUsageDescription:
      'Dùng để lưu mã mời và áp phích tín hiệu vào thư viện ảnh của bạn.',
  },
  fil: {
    NSUserTrackingUsageDescription:
      'Ginagamit para malaman kung aling imbitasyon o ad ang nagdala sa iyo, upang makilala ang nag-imbita sa iyo.',
    NSCameraUsageDescription:
      'Ginagamit para kunan ng larawan ikaw at ang iyong mga dokumento upang ma-verify ang iyong pagkakakilanlan.',
    NSMicrophoneUsageDescription:
      'Ginagamit para i-record ang sinasabi mo kapag bine-verify ang iyong pagkakakilanlan sa video.',
    NSPhotoLibraryUsageDescription:
      'Ginagamit para makapagpadala ka ng larawan, gaya ng patunay ng bayad o ng pagkakakilanlan.',
    NSPhotoLibraryAddUsageDescription:
      'Ginagamit para i-save sa iyong mga larawan ang mga invitation code mo at mga poster ng signal.',
  },
  fr: {
    NSUserTrackingUsageDescription:
      'Permet de savoir quelle invitation ou publicité vous a fait venir, afin de créditer l’auteur de l’invitation.',
    NSCameraUsageDescription:
      'Permet de photographier votre visage et vos documents pour vérifier votre identité.',
    NSMicrophoneUsageDescription:
      'Permet d’enregistrer ce que vous dites lors de la vérification de votre identité par vidéo.',
    NSPhotoLibraryUsageDescription:
      'Permet d’envoyer une image, comme un justificatif de paiement ou d’identité.',
    NSPhotoLibraryAddUsageDescription:
      'Permet d’enregistrer vos codes d’invitation et les affiches des signaux parmi vos photos.',
  },
  hi: {
    NSUserTrackingUsageDescription:
      'इससे पता चलता है कि आप किस आमंत्रण या विज्ञापन से आए हैं, ताकि आपको आमंत्रित करने वाले को श्रेय मिले।',
    NSCameraUsageDescription: 'इससे पहचान सत्यापित करने के लिए आपकी और आपके दस्तावेज़ों की फ़ोटो ली जाती है।',
    NSMicrophoneUsageDescription: 'इससे वीडियो पर पहचान सत्यापित करते समय आपकी आवाज़ रिकॉर्ड की जाती है।',
    NSPhotoLibraryUsageDescription: 'इससे आप तस्वीर भेज सकते हैं, जैसे भुगतान या पहचान का प्रमाण।',
    NSPhotoLibraryAddUsageDescription: 'इससे आपके आमंत्रण कोड और सिग्नल के पोस्टर आपकी फ़ोटो में सहेजे जाते हैं।',
  },
  ja: {
    NSUserTrackingUsageDescription:
      'どの招待や広告からお越しいただいたかを確認し、招待した方の実績に反映するために使用します。',
    NSCameraUsageDescription: '本人確認のため、お客様ご本人と書類の撮影に使用します。',
    NSMicrophoneUsageDescription: 'ビデオによる本人確認の際、お客様の声の録音に使用します。',
    NSPhotoLibraryUsageDescription:
      '支払い証明や本人確認書類などの画像を送信するために使用します。',
    NSPhotoLibraryAddUsageDescription:
      '招待コードやシグナルのポスターを写真に保存するために使用します。',
  },
  th: {
    NSUserTrackingUsageDescription: 'ใช้เพื่อให้ทราบว่าคุณมาจากคำเชิญหรือโฆษณาใด และบันทึกผลงานให้ผู้ที่เชิญคุณ',
    NSCameraUsageDescription: 'ใช้ถ่ายภาพคุณและเอกสารของคุณเพื่อยืนยันตัวตน',
    NSMicrophoneUsageDescription: 'ใช้บันทึกเสียงพูดของคุณเมื่อยืนยันตัวตนผ่านวิดีโอ',
    NSPhotoLibraryUsageDescription: 'ใช้ส่งรูปภาพ เช่น หลักฐานการชำระเงินหรือหลักฐานยืนยันตัวตน',
    NSPhotoLibraryAddUsageDescription: 'ใช้บันทึกรหัสเชิญและโปสเตอร์สัญญาณลงในรูปภาพของคุณ',
  },
  id: {
    NSUserTrackingUsageDescription:
      'Digunakan untuk mengetahui undangan atau iklan yang membawa Anda ke sini, agar tercatat atas nama pengundang Anda.',
    NSCameraUsageDescription:
      'Digunakan untuk memotret Anda dan dokumen Anda guna memverifikasi identitas.',
    NSMicrophoneUsageDescription:
      'Digunakan untuk merekam ucapan Anda saat identitas diverifikasi melalui video.',
    NSPhotoLibraryUsageDescription:
      'Digunakan untuk mengirim gambar, seperti bukti pembayaran atau bukti identitas.',
    NSPhotoLibraryAddUsageDescription:
      'Digunakan untuk menyimpan kode undangan dan poster sinyal ke foto Anda.',
  },
  es: {
    NSUserTrackingUsageDescription:
      'Permite saber a través de qué invitación o anuncio llegó usted, para atribuirlo a quien le invitó.',
    NSCameraUsageDescription:
      'Permite fotografiar su rostro y sus documentos para verificar su identidad.',
    NSMicrophoneUsageDescription:
      'Permite grabar lo que dice cuando se verifica su identidad por video.',
    NSPhotoLibraryUsageDescription:
      'Permite enviar una imagen, como un comprobante de pago o de identidad.',
    NSPhotoLibraryAddUsageDescription:
      'Permite guardar en sus fotos los códigos de invitación y los carteles de las señales.',
  },
  ru: {
    NSUserTrackingUsageDescription:
      'Позволяет узнать, по какому приглашению или объявлению вы пришли, чтобы засчитать это тому, кто вас пригласил.',
    NSCameraUsageDescription:
      'Позволяет сфотографировать вас и ваши документы для подтверждения личности.',
    NSMicrophoneUsageDescription:
      'Позволяет записать ваши слова при подтверждении личности по видео.',
    NSPhotoLibraryUsageDescription:
      'Позволяет отправить изображение, например чек об оплате или документ, удостоверяющий личность.',
    NSPhotoLibraryAddUsageDescription:
      'Позволяет сохранять коды приглашения и постеры сигналов среди ваших фотографий.',
  },
  pt: {
    NSUserTrackingUsageDescription:
      'Permite saber através de que convite ou anúncio chegou até nós, para o atribuir a quem enviou o convite.',
    NSCameraUsageDescription:
      'Permite fotografar o seu rosto e os seus documentos para verificar a sua identidade.',
    NSMicrophoneUsageDescription:
      'Permite gravar o que diz quando a sua identidade é verificada por vídeo.',
    NSPhotoLibraryUsageDescription:
      'Permite enviar uma imagem, como um comprovativo de pagamento ou de identidade.',
    NSPhotoLibraryAddUsageDescription:
      'Permite guardar os seus códigos de convite e os cartazes dos sinais nas suas fotografias.',
  },
};
