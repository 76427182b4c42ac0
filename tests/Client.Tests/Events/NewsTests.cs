/// <summary>News is shown once a day. The day begins at an hour that the game defines, not at midnight.</summary>
public class NewsTests : FieldTest
{
    const int No = 7;

    static readonly PopupMessageElement News = new() { id = No, startDate = "2024/01/01", startTime = "10:00", endDate = "2024/01/31", endTime = "22:00" };

    [Theory]
    [InlineData("2024-01-15 09:59", null, false)]
    [InlineData("2024-01-15 10:00", null, true)]
    [InlineData("2024-01-15 21:00", "2024-01-15 10:00", false)]
    [InlineData("2024-01-16 10:30", "2024-01-15 21:00", true)]
    [InlineData("2024-01-16 10:30", "2024-01-16 09:00", true)]
    [InlineData("2024-01-31 22:01", null, false)]
    public void NewsAppearsOncePerDayDuringItsHours(string now, string? last, bool isTold)
    {
        if (last is not null)
            PopupMessageExec.SaveDateTime(No, At(last));
        Assert.Equal(isTold, PopupMessageExec.IsDisplayPeriod(News, At(now)));
    }

    [Theory]
    [InlineData(19, 8)]
    [InlineData(20, 7)]
    public void NewsAboutNpcAppearsOnlyFromRequiredLevel(int level, int told)
    {
        GlobalResources.instance.npcData.Fill(new NPCElement { npcNo = 70, showLevel = 20 });
        GlobalResources.instance.popupMessageData.Fill<PopupMessageElement>(
            new() { id = 7, startDate = "2024/01/01", endDate = "2024/02/01 23:59", npcNo = 70 }, new() { id = 8, startDate = "2024/01/01", endDate = "2024/02/01 23:59" });
        PlayerController.inst.playerStatus.level = (short)level;
        Assert.Equal(told, PopupMessageExec.GetAppropriateElement(At("2024-01-15 12:00"))?.id);
    }

    [Theory]
    [InlineData("2024-01-02 04:00", "2024-01-02 03:59", true)]
    [InlineData("2024-01-02 23:59", "2024-01-02 04:00", false)]
    [InlineData("2024-01-03 03:00", "2024-01-02 23:00", false)]
    [InlineData("2024-01-03 03:30", "2024-01-02 03:00", true)]
    [InlineData("2024-01-03 03:58", "2024-01-02 03:59", false)]
    [InlineData("2024-01-02 12:00", "2024-01-05 12:00", false)]
    public void EventCalendarOpensOncePerDayStartingAtFour(string now, string last, bool isDue)
    {
        StoredTimes.Set(PickupEventListExec.PICKUP_DISPLAY_DATE_KEY, At(last));
        Assert.Equal(isDue, PickupEventListExec.IsElapsedDisplayableTime(At(now)));
    }

    [Fact]
    public void VisitedWorldWithFutureDateDoesNotHideOwnNews()
    {
        UserFolders.IsVisit = true;
        StoredTimes.Set(PickupEventListExec.PICKUP_DISPLAY_DATE_KEY, DateTime.MaxValue);
        Assert.False(PickupEventListExec.IsElapsedDisplayableTime(At("2024-01-02 12:00")));
        UserFolders.IsVisit = false;
        Assert.True(PickupEventListExec.IsElapsedDisplayableTime(At("2024-01-02 12:00")));
    }

    [Theory]
    [InlineData(LanguageType.Japanese, "jp")]
    [InlineData(LanguageType.Korean, "en")]
    public void EventListFallsBackToEnglish(LanguageType language, string locale)
    {
        StringTable.uiLanguageType = language;
        Assert.Equal([locale], PickupEventListExec.AdjustEventList([new() { locale = "en" }, new() { locale = "jp" }]).Select(row => row.locale));
    }

    static DateTime At(string time) => DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);
}
