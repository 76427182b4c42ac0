using System.Globalization;

public static partial class StringTable
{
    /// <summary>Language of the region for which these servers are operated.</summary>
    public static LanguageType languageType { get; set; } = LanguageType.Japanese;

    /// <summary>Language of the interface. It also determines the format of numbers and dates.</summary>
    public static LanguageType uiLanguageType
    {
        get => _uiLanguageType;
        set
        {
            _uiLanguageType = value;
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(value == LanguageType.Japanese ? "ja-JP" : "en-US");
            Markup.HasWideSigns = value is LanguageType.Japanese or LanguageType.Korean or LanguageType.Chinese or LanguageType.Taiwanese;
        }
    }

    static LanguageType _uiLanguageType = LanguageType.Japanese;

    /// <summary>Language into which chat messages are translated.</summary>
    public static LanguageType chatLanguageType = LanguageType.Japanese;

    /// <summary>Joins names to a list such as "A, B", with the comma of the player's language.</summary>
    public static string Enumerate(IEnumerable<string?> names) => string.Join(uiLanguageType == LanguageType.Japanese ? "、" : ", ", names);

    public static string GetLanguageZipName() => GetLanguageZipName(uiLanguageType);

    public static string GetLanguageZipName(LanguageType languageType) => $"{FileLanguage(languageType)}Language.zip";

    /// <summary>Path of the interface texts for a language. The built-in texts and the downloaded ones have the same path.</summary>
    public static string WordingsPath(LanguageType language) => $"data/{FileLanguage(language)}Wordings";

    /// <summary>
    /// Path of the translations of the table texts for a language; null for Japanese, because the tables are written in Japanese.
    /// </summary>
    public static string? TableTextsPath(LanguageType language) => language switch
    {
        LanguageType.Japanese => null,
        LanguageType.Korean => "data/HangulTexts",
        _ => $"data/{FileLanguage(language)}Texts",
    };

    static string GetSystemWordingsPathOnLanguage() => WordingsPath(uiLanguageType);

    // Name of a language in file names. There are no files for Bengali, so the English ones are used.
    static LanguageType FileLanguage(LanguageType language) =>
        language != LanguageType.Bengali && Enum.IsDefined(language) ? language : LanguageType.English;
}
