using System.Globalization;
using System.Xml.Serialization;

/// <summary>Settings that the game's operators can change while the game is running.</summary>
public class PlannerSetting
{
    /// <summary>Settings from the last valid file. A new file replaces the object, so do not keep a reference to it.</summary>
    public static PlannerSetting instance = new();

    public enum WvWCopyMode { Normal, WvWDYXMode, PvPvEMode }

    [XmlElement("Version")]
    public string version = "0.0.0";

    [XmlElement("WvWCopyMode")]
    public int _WvWCopyMode;

    [XmlElement("InGameWebStream")]
    public InGameWebStream inGameWebStream = new();

    /// <summary>Difference between UTC and the time zone of the game's events; this is the part in hours.</summary>
    [XmlElement("CorrectionUTCTimeHours")]
    public int correctionUTCTimeHours;

    [XmlElement("CorrectionUTCTimeMinute")]
    public int correctionUTCTimeMinute;

    [XmlElement("EnableInternationalServer")]
    public bool enableInternationalServer;

    [XmlElement("VisiblePeltoMarketNPC")]
    public VisiblePeltoMarketNPC visiblePeltoMarketNPC = new();

    [XmlElement("DisableConvenienceSystem")]
    public bool disableConvenienceSystem;

    public WvWCopyMode wvwCopyMode => (WvWCopyMode)_WvWCopyMode;
    public bool isEventCopyMode => _WvWCopyMode != 0;

    /// <summary>A web page that is offered on the main screen for a limited time.</summary>
    public class InGameWebStream
    {
        const string Form = "yyyy/M/d H:mm";
        static readonly DateTime None = new(1986, 1, 1);

        [XmlElement("URL")]
        public string url = "";

        [XmlElement("StartDate")]
        public string _startDate = "";

        [XmlElement("EndDate")]
        public string _endDate = "";

        public DateTime startDate => Parse(_startDate);
        public DateTime endDate => Parse(_endDate);

        // Reads a date. If its format is invalid, a date long ago is returned, so that the page is closed and does not stay open for ever.
        static DateTime Parse(string text) =>
            DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : None;
    }

    /// <summary>Platforms on which the NPC who hands over items from the external market is visible.</summary>
    public class VisiblePeltoMarketNPC
    {
        public bool IOS, Android, Windows;
    }
}
