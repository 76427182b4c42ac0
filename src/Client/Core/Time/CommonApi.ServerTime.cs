public partial class CommonApi
{
    /// <summary>The server's time as the device's clock would show it.</summary>
    public static TaskHandle GetServerTime(Action<DateTime> dst) =>
        GameCommandApi.CallCommand(args => dst(args.UnixTime(0)), "GetSrvTime");

    /// <summary>The server's time in the zone of the game's events.</summary>
    public static TaskHandle GetServerTimeOnLocale(Action<DateTime> dst) => GameCommandApi.CallCommand(
        // Not by way of the device's time: that loses or doubles an hour when its clock changes.
        args => dst(GetUtcTimeOnLocale(UnixTimeStampToUnivarsalDateTime(args.Long(0)))), "GetSrvTime");

    /// <summary>The time that is left in its largest unit, the current one counted in.</summary>
    public static string GetRestTimeText(TimeSpan rest_time, bool is_date_indication)
    {
        if (rest_time.TotalHours < 1)
            return StringTable.GetStringTable(StringTable.TableData.GuildRoomUI145, rest_time > TimeSpan.Zero ? (int)rest_time.TotalMinutes + 1 : 0);
        return is_date_indication && rest_time.TotalDays >= 1
            ? StringTable.GetStringTable(StringTable.TableData.GuildRoomUI4, (int)rest_time.TotalDays + 1)
            : StringTable.GetStringTable(StringTable.TableData.GuildRoomUI135, (int)rest_time.TotalHours + 1);
    }
}
