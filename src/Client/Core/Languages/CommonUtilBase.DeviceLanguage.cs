using System.Globalization;
using static LanguageType;

public partial class CommonUtilBase
{
    // English formats for dates and times, such as 2027/01/04 18:00. Where months are written by name, the day comes first.
    static readonly CultureInfo EnglishDates = new("en-US")
    {
        DateTimeFormat =
        {
            ShortDatePattern = "yyyy/MM/dd", ShortTimePattern = "HH:mm",
            MonthDayPattern = "d MMMM", LongDatePattern = "dddd, d MMMM yyyy", LongTimePattern = "HH:mm:ss",
        },
    };

    public static CultureInfo systemLanguage
    {
        get
        {
            try
            {
                return CultureInfo.GetCultureInfo(Device.Main.Locale);
            }
            catch (CultureNotFoundException)
            {
                return CultureInfo.InvariantCulture;
            }
        }
    }

    public static LanguageType GetDeviceLanguage() =>
        GameSystemBase.IsOnesCompanyPlatform ? Japanese : Code(systemLanguage) switch
        {
            "ja" => Japanese,
            "ko" => Korean,
            "th" => Thai,
            "fr" => French,
            "de" => German,
            "pt" => Portuguese,
            "ru" => Russian,
            "es" => Spanish,
            "hi" => Hindi,
            "ar" => Arabic,
            "id" => Indonesian,
            "vi" => Vietnamese,
            "zh" => ChineseForm(systemLanguage),
            _ => English,
        };

    /// <summary>Language of the device, if its texts are built into the program; otherwise English.</summary>
    public static LanguageType GetTerminalLocale() =>
        GetDeviceLanguage() is var language && GameConstants.systemLanguageTypes.Contains(language) ? language : English;

    public static LanguageType GetUITerminalLocale() => GetDeviceLanguage();

    public static string GetCultureCode(LanguageType languageType) => languageType == Japanese ? "ja-JP" : "en-US";

    public static CultureInfo GetDateCultureInfo() =>
        GetCultureCode(StringTable.languageType) is var code && code == EnglishDates.Name ? EnglishDates : CultureInfo.GetCultureInfo(code);

    // Language code of a culture, such as "en". It is taken from the culture's name, because the other properties are missing on systems
    // without culture data.
    static string Code(CultureInfo culture) => culture.Name.Split('-')[0];

    // Simplified or traditional Chinese, depending on the country. If only "Chinese" is set, the script is unknown and English is used.
    static LanguageType ChineseForm(CultureInfo culture)
    {
        for (; culture.Name.Length > 0; culture = culture.Parent)
        {
            if (culture.Name is "zh-Hans" or "zh-CHS")
                return Chinese;
            if (culture.Name is "zh-Hant" or "zh-CHT")
                return Taiwanese;
        }
        return English;
    }
}
