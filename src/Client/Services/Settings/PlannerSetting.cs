using System.Globalization;
using System.Xml.Serialization;

/// <summary>What the planners of the game change without a new client. Read from an XML file.</summary>
public sealed class PlannerSetting
{
    /// <summary>The current one; each download replaces it whole.</summary>
    public static PlannerSetting instance { get; private set; } = new();

    /// <summary>The version of the game's content. Clients with another one load it anew.</summary>
    [XmlElement("Version")] public string version = "0.0.0";

    [XmlElement("WvWCopyMode")] public int wvwCopyMode;
    [XmlElement("InGameWebStream")] public WebStream inGameWebStream = new();
    [XmlElement("CorrectionUTCTimeHours")] public int correctionUTCTimeHours;
    [XmlElement("CorrectionUTCTimeMinute")] public int correctionUTCTimeMinute;
    [XmlElement("EnableInternationalServer")] public bool enableInternationalServer;
    [XmlElement("VisiblePeltoMarketNPC")] public Platforms visiblePeltoMarketNPC = new();
    [XmlElement("DisableConvenienceSystem")] public bool disableConvenienceSystem;

    public bool isEventCopyMode => wvwCopyMode != 0;

    public static void Install(PlannerSetting setting)
    {
        instance = setting;
        CommonUtilBase.eventTimeOffset = new TimeSpan(setting.correctionUTCTimeHours, setting.correctionUTCTimeMinute, 0);
    }

    /// <summary>A film page in the game, during some days.</summary>
    public sealed class WebStream
    {
        public string URL = "", StartDate = "", EndDate = "";

        public DateTime startDate => Read(StartDate);
        public DateTime endDate => Read(EndDate);

        // A date that cannot be read lies far in the past, as an empty one does: the window stays closed.
        static DateTime Read(string date) =>
            DateTime.TryParseExact(date, "yyyy/M/d H:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out var read) ? read : new DateTime(1986, 1, 1);
    }

    public sealed class Platforms
    {
        public bool IOS, Android, Windows;
    }
}
