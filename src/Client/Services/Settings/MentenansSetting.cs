using System.Xml.Serialization;
using Morvik.Context;

/// <summary>
/// Tells whether the game is open or closed for maintenance, and which versions of the game are accepted. It is downloaded as an XML file
/// before all other settings.
/// </summary>
[XmlRoot("Maintenance")]
public sealed class MentenansSetting
{
    public bool isEmergency;
    [XmlArray("EmergencyInfos")] public MaintenanceInfo[] emergencyInfos = [];
    public bool isMaintenance;
    [XmlArray("MaintenanceInfos")] public MaintenanceInfo[] mentenansInfos = [];
    [XmlArray("AptitudeVersions")] public AptitudeVersion[] aptitudeVersions = [];

    public MaintenanceInfo emergencyInfo => FindEmergencyInfo(StringTable.uiLanguageType);
    public MaintenanceInfo mentenansInfo => FindMentenansInfo(StringTable.uiLanguageType);
    public AptitudeVersion aptitudeVersion => FindAptitudeVersion(Morvik.Core.Environment.currentDistributionCode);

    public MaintenanceInfo FindEmergencyInfo(LanguageType langType) => FindNotice(emergencyInfos, isEmergency, langType);

    public MaintenanceInfo FindMentenansInfo(LanguageType langType) => FindNotice(mentenansInfos, isMaintenance, langType);

    public AptitudeVersion FindAptitudeVersion(DistributionCode distributionType)
    {
        var channel = Morvik.TypeUtil.DistributionCodeForSettingPrefix(distributionType);
        return aptitudeVersions.FirstOrDefault(version => version.distributionCode == channel) ?? aptitudeVersions.FirstOrDefault() ?? new();
    }

    static MaintenanceInfo FindNotice(MaintenanceInfo[] notices, bool isForAll, LanguageType language)
    {
        if (InLanguage(notices, notice => notice.langCode, language) is not { } notice)
            return new();
        notice.Enable |= isForAll;
        return notice;
    }

    /// <summary>Finds the entry in the given language. If there is none, the English entry is returned, or else the first one.</summary>
    internal static T? InLanguage<T>(T[] entries, Func<T, string> codeOf, LanguageType language) where T : class =>
        entries.FirstOrDefault(entry => codeOf(entry) == ZovAuthService.ToLanguageTypeForZovAuth(language))
        ?? entries.FirstOrDefault(entry => codeOf(entry) == ZovAuthService.ToLanguageTypeForZovAuth(LanguageType.English))
        ?? entries.FirstOrDefault();
}

/// <summary>A notice to players in one language.</summary>
public sealed class MaintenanceInfo
{
    public bool Enable;
    [XmlElement("LangCode")] public string langCode = "";
    [XmlElement("Url")] public string url = "";
    [XmlElement("Text")] public string text = "";
}

/// <summary>Lowest version of the game that is still accepted. Each store has its own entry.</summary>
public sealed class AptitudeVersion
{
    [XmlElement("DistributionCode")] public string distributionCode = "";
    [XmlElement("Version")] public string version = "";
    [XmlElement("URL")] public string url = "";
    [XmlElement("Text")] public string text = "";
    [XmlArray("UpdateInfos")] public UpdateInfo[] updateInfos = [];

    public Version versionCode => UpdateInfo.Parse(version);
    public UpdateInfo updateInfo => FindUpdateInfo(StringTable.uiLanguageType);

    /// <summary>Notice about the new version in the given language. Missing values are taken from the store's general entry.</summary>
    public UpdateInfo FindUpdateInfo(LanguageType langType)
    {
        var info = MentenansSetting.InLanguage(updateInfos, info => info.langCode, langType) ?? new();
        return new()
        {
            langCode = info.langCode,
            version = Or(info.version, version),
            url = Or(info.url, url),
            text = Or(info.text, text),
        };
    }

    static string Or(string own, string common) => own.Length > 0 ? own : common;
}

/// <summary>Notice about a new version in one language.</summary>
public sealed class UpdateInfo
{
    [XmlElement("LangCode")] public string langCode = "";
    [XmlElement("Version")] public string version = "";
    [XmlElement("URL")] public string url = "";
    [XmlElement("Text")] public string text = "";

    public Version versionCode => Parse(version);

    /// <summary>
    /// Reads a version number. An invalid text gives version 0, which accepts every client. Missing parts become 0, because they would
    /// otherwise count as lower than 0. The name of the build after a plus sign is ignored.
    /// </summary>
    internal static Version Parse(string text) =>
        Version.TryParse(text.Split('+')[0], out var v) ? new(v.Major, v.Minor, Math.Max(v.Build, 0), Math.Max(v.Revision, 0)) : new(0, 0, 0, 0);
}
