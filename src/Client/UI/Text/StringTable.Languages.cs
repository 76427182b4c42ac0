using System.Globalization;

public static partial class StringTable
{
    /// <summary>The language of the players whom the servers of this region serve.</summary>
    public static LanguageType languageType { get; set; } = LanguageType.Japanese;

    /// <summary>The language in which the game speaks to the player; it also decides how numbers and dates are written.</summary>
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

    /// <summary>The language into which chat messages are translated.</summary>
    public static LanguageType chatLanguageType = LanguageType.Japanese;

    /// <summary>Names one thing after the other, with the comma of the player's language.</summary>
    public static string Enumerate(IEnumerable<string?> names) => string.Join(uiLanguageType == LanguageType.Japanese ? "、" : ", ", names);

    public static string GetLanguageZipName() => GetLanguageZipName(uiLanguageType);

    public static string GetLanguageZipName(LanguageType languageType) => $"{FileLanguage(languageType)}Language.zip";

    /// <summary>The built-in words and those of the language archive bear the same name.</summary>
    public static string WordingsPath(LanguageType language) => $"data/{FileLanguage(language)}Wordings";

    /// <summary>Japanese always shows the tables as they are written.</summary>
    public static string? TableTextsPath(LanguageType language) => language switch
    {
        LanguageType.Japanese => null,
        LanguageType.Korean => "data/HangulTexts",
        _ => $"data/{FileLanguage(language)}Texts",
    };

    static string GetSystemWordingsPathOnLanguage() => WordingsPath(uiLanguageType);

    // Bengali has no files of its own and reads the English ones.
    static LanguageType FileLanguage(LanguageType language) =>
        language != LanguageType.Bengali && Enum.IsDefined(language) ? language : LanguageType.English;
}
