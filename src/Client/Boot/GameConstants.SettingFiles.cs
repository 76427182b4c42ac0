using static LanguageType;

// Addresses of the region's settings files. Each file exists in a separate version for every language.
public static partial class GameConstants
{
    public const string morvikSettingXmlPath = "/" + ResourceFolder;

    public static string MorvikSettingFileName => $"MorvikSetting{FileSuffix}.xml";

    public static string PlannerSettingFileName => $"PlannerSetting{FileSuffix}.xml";

    public static string PlannerSettingFileURL => ServerInfo.currentServerInfo?.ResourceServerXmlUrl + PlannerSettingFileName;

    /// <summary>
    /// Address of web pages and pictures that are the same for all versions of the game; empty for a development server, which has none.
    /// </summary>
    public static string WebResURL => GameSystemBase.isDevelopServer ? "" : ResourceServer + ResourceFolder;

    static string FileSuffix => StringTable.languageType switch
    {
        Japanese => "",
        Korean => "Kr",
        Chinese => "Cn",
        Taiwanese => "Tw",
        Thai => "Th",
        French => "Fr",
        German => "De",
        Portuguese => "Pt",
        Russian => "Ru",
        Spanish => "Es",
        _ => "En",
    };

    public static string GetMorvikSettingXmlHost(LanguageType language) =>
        language is Japanese or Korean or Taiwanese ? morvikSettingXmlHostTw : morvikSettingXmlHostEn;

    public static string GetMorvikSettingXmlURL(LanguageType language) => SettingFolder(language) + MorvikSettingFileName;

    /// <summary>Addresses of the two pages with the terms of service.</summary>
    public static (string, string) GetTermURL(LanguageType hostLanguage, LanguageType language)
    {
        var folder = GameSystemBase.isDevelopServer ? ServerInfo.currentServerInfo!.ResourceServerUrl : SettingFolder(hostLanguage);
        var code = language switch
        {
            Japanese => "JP",
            Korean => "KR",
            Chinese => "CN",
            Taiwanese => "TW",
            _ => "EN",
        };
        return ($"{folder}terms/pc/Win_Terms_{code}1.xml", $"{folder}terms/pc/Win_Terms_{code}2.xml");
    }

    static string SettingFolder(LanguageType language) => $"https://{GetMorvikSettingXmlHost(language)}{morvikSettingXmlPath}";
}
