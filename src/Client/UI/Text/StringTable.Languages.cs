using System.Globalization;

public static partial class StringTable
{
    /// <summary>Language of the players in the region that these servers serve.</summary>
    public static LanguageType languageType { get; set; } = LanguageType.Japanese;

    /// <summary>Language of the interface. It also determines how numbers and dates are written.</summary>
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

    /// <summary>Joins names into a list, with the comma of the player's language.</summary>
    public static string Enumerate(IEnumerable<string?> names) => string.Join(uiLanguageType == LanguageType.Japanese ? "、" : ", ", names);

    public static string GetLanguageZipName() => GetLanguageZipName(uiLanguageType);

    public static string GetLanguageZipName(LanguageType languageType) => $"{FileLanguage(languageType)}Language.zip";

    /// <summary>Path of the interface texts for a language. The built-in texts and the downloaded ones have the same path.</summary>
    public static string WordingsPath(LanguageType language) => $"data/{FileLanguage(language)}Wordings";

    /// <summary>Path of the translated table texts for a language; null for Japanese, in which the tables are written.</summary>
    public static string? TableTextsPath(LanguageType language) => language switch
    {
        LanguageType.Japanese => null,
        LanguageType.Korean => "data/HangulTexts",
        _ => $"data/{FileLanguage(language)}Texts",
    };

    static string GetSystemWordingsPathOnLanguage() => WordingsPath(uiLanguageType);

    // Name of a language in file names. Bengali has no files of its own and uses the English ones.
    static LanguageType FileLanguage(LanguageType language) =>
        language != LanguageType.Bengali && Enum.IsDefined(language) ? language : LanguageType.English;
}
