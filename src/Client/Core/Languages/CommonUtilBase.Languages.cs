using static LanguageType;

public partial class CommonUtilBase
{
    // Codes of the languages, in the order of the LanguageType enum. GetLocaleCodeCompress uses only the first five codes, and returns the
    // English one for all other languages.
    static readonly string[] localeCodes =
        ["jp", "kr", "ch", "en", "tw", "th", "fr", "de", "pt", "ru", "es", "hi", "en", "ar", "id", "vn"];

    public static string GetLocaleCode(LanguageType languageType) =>
        Enum.IsDefined(languageType) ? localeCodes[(int)languageType] : "en";

    public static string GetLocaleCodeCompress(LanguageType languageType) =>
        languageType is >= Japanese and <= Taiwanese ? GetLocaleCode(languageType) : "en";

    public static string GetSuffixOnLocale(LanguageType languageType) => "_" + GetLocaleCode(languageType);

    public static string GetUILanguageName(LanguageType languageType)
    {
        var name = StringTable.GetStringTable("LanguageName" + languageType);
        return name.Length > 0 ? name : languageType.ToString();
    }

    public static bool CheckPermitLocale(string? permitLangCSV) => CheckPermitLocale(StringTable.languageType, permitLangCSV);

    public static bool CheckPermitLocale(IReadOnlyCollection<string>? permitLangs) => CheckPermitLocale(StringTable.languageType, permitLangs);

    public static bool CheckPermitLocale(LanguageType languageType, string? permitLangCSV) =>
        CheckPermitLocale(languageType, permitLangCSV?.ToLowerInvariant().Split(',', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>Whether a language is in a list of permitted ones. An empty list permits all languages.</summary>
    public static bool CheckPermitLocale(LanguageType languageType, IReadOnlyCollection<string>? permitLangs) =>
        permitLangs is null or { Count: 0 } || permitLangs.Any(code => code.Trim() == GetLocaleCode(languageType));
}
