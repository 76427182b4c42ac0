using System.Globalization;
using static LanguageType;

namespace Morvik.Core;

public static class Environment
{
    public const string maintenanceSettingFileName = "Maintenance_{0}.xml";
    public const LanguageType defaultLanguageType = English;
    public const int wwwRetryCount = 5;
    public const float wwwTimeout = 30;

    /// <summary>
    /// Address of the folder with the file that tells whether the game is closed for maintenance; empty for a development server, which has
    /// no such file.
    /// </summary>
    public static string webServerUrl => GameSystemBase.isDevelopServer
        ? ""
        : $"https://{GameConstants.GetMorvikSettingXmlHost(currentLanguageType == Japanese ? Japanese : English)}{GameConstants.morvikSettingXmlPath}";

    public static LanguageType currentLanguageType => StringTable.languageType;

    public static CultureInfo dateCultureInfo => CommonUtilBase.GetDateCultureInfo();

    /// <summary>Whether accounts can be transferred from another device.</summary>
    public static bool isInheriting => true;

    /// <summary>Whether skills and models are only being previewed, without a map. Distance limits do not apply then.</summary>
    public static bool isPreview { get; set; }

    public static float skillEffectiveMaxRange => GameConstants.Keep(static constants => constants.skillEffectiveMaxRange);

    public static float skillEffectiveMaxRangeSqr => isPreview ? 0 : skillEffectiveMaxRange * skillEffectiveMaxRange;

    public static PlatformCode currentPlatformCode => PlatformCode.PC;

    public static DistributionCode currentDistributionCode => DistributionCode.Windows;
}
