using System.Globalization;

/// <summary>Shows a news message when the player enters a town. Each message appears at most once a day.</summary>
public static class PopupMessageExec
{
    const string DateKey = "PopupMessageDisplayDate";

    /// <summary>Lowest level at which players get news. New players already have enough to read.</summary>
    internal const int FirstLevel = 10;

    public static void CreatePopupMessage(FieldElement? fieldElement, DateTime serverTime)
    {
        if (fieldElement is null || !IsDisplayField(fieldElement) || PlayerController.inst.playerStatus.level < FirstLevel)
            return;
        if (GetAppropriateElement(serverTime) is { } news)
            TweenMessageManager.Instance.AddPopupMessageQueue(new(news.message, news.npcNo, () => SaveDateTime(news.id, serverTime)));
    }

    public static bool IsDisplayField(FieldElement fieldElement) =>
        fieldElement.field_type == FieldType.Lobby && !Morvik.CommonUtil.CheckTutorialMap(fieldElement.field_no);

    public static PopupMessageElement? GetAppropriateElement(DateTime serverTime) =>
        GlobalResources.instance.popupMessageData.values.FirstOrDefault(news =>
            IsDisplayPeriod(news, serverTime) && news.permitLanguage.IsPermitLanguage && IsKnown(news.npcNo));

    // News may point to an NPC who only appears at a higher level. The player would find nobody there.
    static bool IsKnown(int npcNo) =>
        GlobalResources.instance.npcData.Find(npcNo)?.IsForLevel(PlayerController.inst.playerStatus.level) ?? true;

    public static bool IsDisplayPeriod(PopupMessageElement element, DateTime serverTime) =>
        Parse(element.startDate, element.startTime) is { } start && start <= serverTime
        && Parse(element.endDate, element.endTime) is { } end && end >= serverTime
        && IsElapsedDisplayableTime(element.id, serverTime, start, end);

    /// <summary>
    /// Whether a news message is due at this time of day and has not been shown today. Periods that continue past midnight are not
    /// supported and never match.
    /// </summary>
    public static bool IsElapsedDisplayableTime(int id, DateTime serverTime, DateTime start, DateTime end)
    {
        var from = serverTime.Date + start.TimeOfDay;
        var to = serverTime.Date + end.TimeOfDay;
        return !(GetSavedDateTime(id) >= from) && from <= serverTime && serverTime <= to;
    }

    public static DateTime? GetSavedDateTime(int id) => StoredTimes.Get($"{DateKey}_{id}");

    public static void SaveDateTime(int id, DateTime time) => StoredTimes.Set($"{DateKey}_{id}", time);

    static DateTime? Parse(string date, string time) =>
        DateTime.TryParse($"{date} {time}", CultureInfo.InvariantCulture, DateTimeStyles.None, out var moment) ? moment : null;
}
