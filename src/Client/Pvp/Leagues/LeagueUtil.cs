using System.Globalization;

public sealed partial class LeagueUtil : LeagueUtilBase
{
    const string Form = "yyyy/MM/dd HH:mm:ss";

    /// <summary>From when on players are matched in the newer way.</summary>
    public static DateTime GetLeagueMatchingV2Date()
    {
        var (key, usual) = GameSystemBase.DevelopFlag
            ? (GameConstants.LEAGUE_MATCHING_V2_DATE_DEBUG, "2017/11/06 00:00:00")
            : (GameConstants.LEAGUE_MATCHING_V2_DATE, "2017/12/18 00:00:00");
        var text = GlobalResources.instance.constData.GetValue(key, usual);
        return DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date : DateTime.ParseExact(usual, Form, CultureInfo.InvariantCulture);
    }
}
