using System.Xml.Serialization;
using Morvik.Context;

/// <summary>Whether the game may be played now and by which versions. Read from an XML file before anything else.</summary>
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

    /// <summary>The entry in the player's language, else the English one, else the first.</summary>
    internal static T? InLanguage<T>(T[] entries, Func<T, string> codeOf, LanguageType language) where T : class =>
        entries.FirstOrDefault(entry => codeOf(entry) == ZovAuthService.ToLanguageTypeForZovAuth(language))
        ?? entries.FirstOrDefault(entry => codeOf(entry) == ZovAuthService.ToLanguageTypeForZovAuth(LanguageType.English))
        ?? entries.FirstOrDefault();
}

/// <summary>A notice in one language.</summary>
public sealed class MaintenanceInfo
{
    public bool Enable;
    [XmlElement("LangCode")] public string langCode = "";
    [XmlElement("Url")] public string url = "";
    [XmlElement("Text")] public string text = "";
}

/// <summary>The lowest version that may play, for the clients of one shop.</summary>
public sealed class AptitudeVersion
{
    [XmlElement("DistributionCode")] public string distributionCode = "";
    [XmlElement("Version")] public string version = "";
    [XmlElement("URL")] public string url = "";
    [XmlElement("Text")] public string text = "";
    [XmlArray("UpdateInfos")] public UpdateInfo[] updateInfos = [];

    public Version versionCode => UpdateInfo.Parse(version);
    public UpdateInfo updateInfo => FindUpdateInfo(StringTable.uiLanguageType);

    /// <summary>What the player is told, with the shop's own values where the language has none.</summary>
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

/// <summary>What differs for the players of one language.</summary>
public sealed class UpdateInfo
{
    [XmlElement("LangCode")] public string langCode = "";
    [XmlElement("Version")] public string version = "";
    [XmlElement("URL")] public string url = "";
    [XmlElement("Text")] public string text = "";

    public Version versionCode => Parse(version);

    /// <summary>Without a readable version every client may play. All have four parts: fewer would count as lower. Builds append theirs after a plus.</summary>
    internal static Version Parse(string text) =>
        Version.TryParse(text.Split('+')[0], out var v) ? new(v.Major, v.Minor, Math.Max(v.Build, 0), Math.Max(v.Revision, 0)) : new(0, 0, 0, 0);
}
