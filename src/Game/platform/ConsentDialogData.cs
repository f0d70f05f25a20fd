/*
 * Supplies the consent message with its two link phrases, their addresses and the caption of the
 * closing button. ConsentFlow asks GetLocalizedDialog for the system language and hands the parts
 * to the native dialog. The message keeps {0} and {1} as they are; the phrases and addresses
 * travel beside it as two arrays that must stay in the same order.
 */
namespace Game;

/// <summary>The request to read the privacy policy and the terms, in one language.</summary>
public record ConsentDialogData(string Message, string Privacy, string Terms, string Close)
{
    /// <summary>
    /// The keys must match the language name exactly, including case: "korean" finds nothing and
    /// ends up with English, so that entry has to stay. In a new entry {0} must stand for the
    /// privacy policy and {1} for the terms. The phrases are inflected to fit their sentence, as in
    /// Russian and Turkish, so change a message and its phrases together.
    /// </summary>
    static readonly Dictionary<string, ConsentDialogData> Dialogs = new()
    {
        ["English"] = new(
            "Please read {0} and {1} to store and support your account data, and agree to the terms.",
            "privacy policy", "terms of service", "Confirm"),
        ["Korean"] = new(
            "계정의 데이터를 저장하고 지원하기 위해 {0}과 {1}을 읽고 약관에 동의해 주세요.",
            "개인정보 보호정책", "이용약관", "확인"),
        ["Japanese"] = new(
            "アカウントデータを保存およびサポートするために、{0}と{1}をお読みいただき、同意してください。",
            "プライバシーポリシー", "利用規約", "確認"),
        ["ChineseTraditional"] = new(
            "請閱讀{0}和{1}以存儲和支持您的帳戶數據，並同意這些條款。",
            "隱私政策", "使用條款", "確認"),
        ["German"] = new(
            "Bitte lesen Sie die {0} und die {1}, um Ihre Kontodaten zu speichern und zu unterstützen, und stimmen Sie den Bedingungen zu.",
            "Datenschutzrichtlinie", "Nutzungsbedingungen", "Bestätigen"),
        ["French"] = new(
            "Veuillez lire la {0} et les {1} pour stocker et prendre en charge les données de votre compte, et accepter les conditions.",
            "politique de confidentialité", "conditions d’utilisation", "Confirmer"),
        ["Arabic"] = new(
            "يرجى قراءة {0} و{1} لتخزين ودعم بيانات حسابك، والموافقة على الشروط",
            "سياسة الخصوصية", "شروط الاستخدام", "تأكيد"),
        ["Russian"] = new(
            "Пожалуйста, прочтите {0} и {1}, чтобы сохранить и поддержать данные",
            "политику конфиденциальности", "условия использования", "Подтвердить"),
        ["Turkish"] = new(
            "Hesap verilerinizi depolamak ve desteklemek için lütfen {0} ve {1} okuyun ve şartları kabul edin.",
            "gizlilik politikasını", "kullanım şartlarını", "Onayla"),
        ["Spanish"] = new(
            "Lea la {0} y los {1} para almacenar y respaldar los datos de su cuenta, y acepte los términos.",
            "política de privacidad", "términos de us", "Confirmar"),
        ["Italian"] = new(
            "Si prega di leggere l’{0} e i {1} per memorizzare e supportare i dati del proprio account e accettare i termini.",
            "informativa sulla privacy", "termini di utilizzo", "Conferma"),
        ["Portuguese"] = new(
            "Por favor, leia a {0} e os {1} para armazenar e apoiar os dados da sua conta, e concorde com os termos.",
            "política de privacidade", "termos de uso", "Confirmar"),
    };

    /// <summary>The phrases that the places {0} and {1} of the message stand for.</summary>
    public string[] LinkableTexts => [Privacy, Terms];

    /// <summary>
    /// Index 0 is the privacy page and index 1 the terms, as in LinkableTexts; swapping one array
    /// alone would send players to the wrong page. The addresses are put together on each read from
    /// the current Servers.Gateway.
    /// </summary>
    public string[] LinkableUrls => [$"{Servers.Gateway}/privacyPolicy.html", $"{Servers.Gateway}/tos.html"];

    /// <summary>English for a language without its own.</summary>
    public static ConsentDialogData GetLocalizedDialog(string language) => Dialogs.GetValueOrDefault(language) ?? Dialogs["English"];
}
