using System.Globalization;
using System.Xml.Serialization;

/// <summary>The switches that the game's operators set while it runs.</summary>
public class PlannerSetting
{
    /// <summary>The last file that could be read. It is replaced whole, so ask for it each time.</summary>
    public static PlannerSetting instance = new();

    public enum WvWCopyMode { Normal, WvWDYXMode, PvPvEMode }

    [XmlElement("Version")]
    public string version = "0.0.0";

    [XmlElement("WvWCopyMode")]
    public int _WvWCopyMode;

    [XmlElement("InGameWebStream")]
    public InGameWebStream inGameWebStream = new();

    /// <summary>What is added to universal time to get the time of the game's events.</summary>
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

    /// <summary>A page that the main screen offers for some time.</summary>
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

        // A text in another form would close the stream rather than show it for ever.
        static DateTime Parse(string text) =>
            DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : None;
    }

    /// <summary>Where the market of the players is open.</summary>
    public class VisiblePeltoMarketNPC
    {
        public bool IOS, Android, Windows;
    }
}
