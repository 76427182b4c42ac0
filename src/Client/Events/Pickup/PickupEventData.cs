/// <summary>Table of current in-game events, with links to where they take place.</summary>
public sealed class PickupEventData : DataAbstract<PickupEventElement>
{
    public static readonly Color defaultScheduleColor = new(110 / 255f, 1, 110 / 255f), defaultCategoryColor = Color.White;

    public override bool hasUniqueKeys => true;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class PickupEventElement : ITableRecord
{
    const int VersionWithSchedule = 4;

    public int eventNo;

    /// <summary>Language of the row: "jp", "kr", "ch", "tw", or "en" for all others.</summary>
    public string locale = "";
    public string title = "", titleSize = "", description = "";
    public DateTime? startDate, endDate;

    /// <summary>ID of the NPC who tells more about the event; 0 for none.</summary>
    public int npcNo;
    public string detailsWebURL = "", bannerImageURL = "";

    /// <summary>Period in which the event appears in the list.</summary>
    public DateTime? dispStartDate, dispEndDate;
    public int dispMinLv, dispMaxLv;

    /// <summary>ID of the prize draw in the paid shop that the event advertises; 0 for none.</summary>
    public int gachaId;

    public Color scheduleColor = PickupEventData.defaultScheduleColor, categoryColor;
    public string? categoryName;

    /// <summary>Priority in the list; higher values come first.</summary>
    public int sortPriority;

    public void Fields(RecordCodec c)
    {
        c.I32(ref eventNo);
        c.Str8(ref locale);
        c.Str8(ref title);
        c.Str8(ref titleSize);
        startDate = DataAbstract.TryParseDateTime(c.Str8(nameof(startDate)));
        endDate = DataAbstract.TryParseDateTime(c.Str8(nameof(endDate)));
        c.Str16(ref description);
        c.I32(ref npcNo, "NPCs");
        c.Str8(ref detailsWebURL);
        c.Str8(ref bannerImageURL);
        dispStartDate = DataAbstract.TryParseDateTime(c.Str8(nameof(dispStartDate))) ?? startDate;
        dispEndDate = DataAbstract.TryParseDateTime(c.Str8(nameof(dispEndDate))) ?? endDate;
        c.I16(ref dispMinLv);
        c.I16(ref dispMaxLv);
        c.I32(ref gachaId);
        if (c.buildVersion >= VersionWithSchedule)
        {
            scheduleColor = CommonUtilBase.ParseColor_RGBA(c.Str8(nameof(scheduleColor)), PickupEventData.defaultScheduleColor);
            categoryName = c.Str16(nameof(categoryName));
            categoryColor = CommonUtilBase.ParseColor_RGBA(c.Str8(nameof(categoryColor)), PickupEventData.defaultCategoryColor);
            c.I32(ref sortPriority);
        }
        if (sortPriority < 1)
            sortPriority = int.MaxValue - eventNo;
    }

    /// <summary>Whether the event appears in the list at this time. The period includes its first and last moment.</summary>
    public bool IsListed(DateTime now) => !(dispStartDate > now) && !(dispEndDate < now);
}
