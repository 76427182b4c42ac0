using static LanguageType;

public static partial class GameConstants
{
    /// <summary>Languages whose texts are built into the program.</summary>
    public static readonly LanguageType[] systemLanguageTypes =
        [Japanese, Korean, Chinese, English, Taiwanese, Thai, French, German, Portuguese, Russian, Spanish];

    public static readonly LanguageType[] uiLanguageTypes = [.. systemLanguageTypes, Indonesian, Vietnamese, Arabic, Hindi];

    public static readonly LanguageType[] chatLanguageTypes = uiLanguageTypes;

    /// <summary>
    /// Languages that the player can choose for the interface. Japanese players have their own servers and can only use Japanese; all
    /// others share their servers and can choose.
    /// </summary>
    public static LanguageType[] GetEnableUiLanguageTypes(bool isDevelop, LanguageType systemLocale) =>
        !isDevelop && systemLocale == Japanese ? [Japanese] : Offered(uiLanguageTypes, isDevelop);

    public static LanguageType[] GetEnableTranslateLanguageTypes(bool isDevelop, LanguageType systemLocale) =>
        !isDevelop && systemLocale == Japanese ? [] : Offered(chatLanguageTypes, isDevelop);

    public static bool GetEnableTranslateLanguage(bool isDevelop, LanguageType systemLocale) =>
        GetEnableTranslateLanguageTypes(isDevelop, systemLocale).Length > 1;

    static LanguageType[] Offered(LanguageType[] all, bool isDevelop) =>
        isDevelop ? all : [.. all.Where(language => language != Japanese)];
}
