using static StringTable.TableData;

public static class GuildUtil
{
    const int DaysOfWeek = 7;

    public static string GetLoginStatus(bool logined, byte useAutoType, DateTime? loginDate) =>
        !logined ? GetLastLoginTimeString(loginDate)
        : StringTable.GetStringTable(useAutoType == 1 ? ProfileUI26 : ProfileUI25);

    /// <summary>How long somebody has not been here.</summary>
    public static string GetLastLoginTimeString(DateTime? loginDate)
    {
        if (loginDate is null || loginDate == default(DateTime))
            return "-----";
        // Both are times of this device.
        var away = Clock.LocalTime.DateTime - loginDate.Value;
        return (int)away.TotalDays > DaysOfWeek ? StringTable.GetStringTable(GuildMemberInfoUI10)
            : away.TotalDays < 1 ? StringTable.GetStringTable(GuildMemberInfoUI12, Math.Clamp((int)away.TotalHours, 1, 24))
            : StringTable.GetStringTable(GuildMemberInfoUI11, (int)away.TotalDays);
    }
}
