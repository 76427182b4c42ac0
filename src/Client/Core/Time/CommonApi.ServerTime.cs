public partial class CommonApi
{
    /// <summary>Requests the server's time, converted to the time zone of the device.</summary>
    public static TaskHandle GetServerTime(Action<DateTime> dst) =>
        GameCommandApi.CallCommand(args => dst(args.UnixTime(0)), "GetSrvTime");

    /// <summary>Requests the server's time, converted to the time zone of the game's events.</summary>
    public static TaskHandle GetServerTimeOnLocale(Action<DateTime> dst) => GameCommandApi.CallCommand(
        // Converts the time directly from UTC. If it were converted through the device's time zone, an hour would be lost or doubled when
        // daylight saving time begins or ends.
        args => dst(GetUtcTimeOnLocale(UnixTimeStampToUnivarsalDateTime(args.Long(0)))), "GetSrvTime");

    /// <summary>Remaining time in its largest unit, rounded up.</summary>
    public static string GetRestTimeText(TimeSpan rest_time, bool is_date_indication)
    {
        if (rest_time.TotalHours < 1)
            return StringTable.GetStringTable(StringTable.TableData.GuildRoomUI145, rest_time > TimeSpan.Zero ? (int)rest_time.TotalMinutes + 1 : 0);
        return is_date_indication && rest_time.TotalDays >= 1
            ? StringTable.GetStringTable(StringTable.TableData.GuildRoomUI4, (int)rest_time.TotalDays + 1)
            : StringTable.GetStringTable(StringTable.TableData.GuildRoomUI135, (int)rest_time.TotalHours + 1);
    }
}
