using System.Globalization;

// Tables of score events in which players collect points in separate battle rooms.

public sealed class TotalPointRankingEventData : DataParseAllDicAbstract<int, TotalPointRankingEventElement>
{
    public override bool Create(byte[]? bytes) => Create("TotalPointRankingEvent", bytes, reader => reader.ReadInt(), ReadElement, row => row.eventID);

    public TotalPointRankingEventElement? Find(int eventID) => FindInternal(eventID);

    public TotalPointRankingEventElement? FindFromTime(DateTime nowTime) => values.FirstOrDefault(row => row.IsRunning(nowTime));

    /// <summary>The next event that has not started yet.</summary>
    public TotalPointRankingEventElement? FindNext(DateTime now) => values.Where(row => row.startDate > now).MinBy(row => row.startDate);
}

public sealed class TotalPointRankingEventElement : ITableRecord
{
    /// <summary>An item that increases the player's points while it is in the bag.</summary>
    public readonly record struct BonusItemData(int itemNo, float bonusRate);

    public int eventID;
    public string eventName = "";
    public DateTime startDate, endDate;
    public BonusItemData[] bonusItemDataList = [];

    public bool IsRunning(DateTime now) => startDate <= now && now < endDate;

    /// <summary>Bonus for the items in a bag as a fraction: 0.5 means 50 % more points. Only the best item counts.</summary>
    public float BonusOf(IEnumerable<int> itemNos) => itemNos.Distinct()
        .Select(no => Array.Find(bonusItemDataList, bonus => bonus.itemNo == no)).Select(bonus => bonus.bonusRate - 1).Append(0).Max();

    /// <summary>
    /// Adds a bonus to points and rounds up. Tiny fractions are ignored, because they are only rounding errors of floating-point numbers.
    /// </summary>
    public static int Raise(int points, float bonus) => (int)Math.Ceiling(Math.Round(points * (double)(bonus + 1), 3));

    public void Fields(RecordCodec c)
    {
        c.I32(ref eventID);
        c.Str8(ref eventName, eventID, column: 1);
        startDate = DataAbstract.ParseDateTime(c.Str8("startDate"), DataAbstract.UnlimitStartDate);
        endDate = DataAbstract.ParseDateTime(c.Str8("endDate"), DataAbstract.UnlimitEndDate);
        bonusItemDataList = [.. c.Str8("bonusItems").Split(';').Select(bonus => bonus.Split(' ')).Where(parts => parts.Length > 1).Select(Bonus)];
        c.Refer("bonusItems", "Items", bonusItemDataList.Select(bonus => bonus.itemNo));
    }

    static BonusItemData Bonus(string[] parts)
    {
        _ = int.TryParse(parts[0], CultureInfo.InvariantCulture, out var itemNo);
        _ = float.TryParse(parts[1], CultureInfo.InvariantCulture, out var rate);
        return new(itemNo, rate);
    }
}

public sealed class TotalPointRankingEventRoomData : DataParseAllDicAbstract<int, TotalPointRankingEventRoomElement>
{
    public override bool Create(byte[]? bytes) => Create("TotalPointRankingEventRoom", bytes, ReadKey, ReadElement, room => room.roomID);

    public TotalPointRankingEventRoomElement? Find(int roomID) => FindInternal(roomID);

    public List<TotalPointRankingEventRoomElement> FindArrayFromEventID(int eventID) => FindAllInternal(room => room.eventID == eventID);

    // Each row begins with the ID of the event, followed by the ID of the room.
    static int ReadKey(BinaryStreamReader reader)
    {
        reader.ReadInt();
        return reader.ReadInt();
    }
}

public sealed class TotalPointRankingEventRoomElement : ITableRecord
{
    public int eventID, roomID;
    public string roomName = "";
    public int limitTimeSec, waitTimeSec;
    public int mapNo;

    /// <summary>Combat power that players should have for this room.</summary>
    public int suppositionInspection;

    /// <summary>
    /// Points for taking all of the monsters' health (less damage gives proportionally fewer), and extra points for defeating all monsters.
    /// </summary>
    public int ratePoint, subjugationPoint;

    /// <summary>ID of the item that players pay to enter the room; 0 for none.</summary>
    public int key_item_no;

    public void Fields(RecordCodec c)
    {
        c.I32(ref eventID, "TotalPointRankingEvent");
        c.I32(ref roomID);
        // Translations are found by the room's ID, because all rooms of an event have the same event ID.
        c.Str8(ref roomName, roomID, column: 1);
        c.I32(ref limitTimeSec);
        c.I32(ref waitTimeSec);
        c.I32(ref mapNo, "Fields");
        c.I32(ref suppositionInspection);
        c.I32(ref ratePoint);
        c.I32(ref subjugationPoint);
        c.I32(ref key_item_no, "Items");
    }
}

public sealed class TotalPointRankingEventRankingRewardData : DataParseAllListAbstract<int, TotalPointRankingEventRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.eventID);

    public List<TotalPointRankingEventRankingRewardElement> FindArray(int eventID) => FindInternal(eventID);
}

public sealed class TotalPointRankingEventRankingRewardElement : ScoreRankPrize
{
    public override void Fields(RecordCodec c)
    {
        c.I32(ref eventID, "TotalPointRankingEvent");
        c.I32(ref rewardMinRank);
        c.I32(ref rewardMaxRank);
        Worth(c);
    }
}

public sealed class TotalPointRankingEventPointRewardData : DataParseAllListAbstract<int, TotalPointRankingEventPointRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.eventID);

    public TotalPointRankingEventPointRewardElement? Find(int pointRewardID) => FindInternal(prize => prize.pointRewardID == pointRewardID);

    public List<TotalPointRankingEventPointRewardElement> FindArray(int eventID) => FindInternal(eventID);

    public TotalPointRankingEventPointRewardElement? FindNext(int point, int eventID) => FindArray(eventID).Find(prize => prize.rewardPoint > point);
}

public sealed class TotalPointRankingEventPointRewardElement() : ScorePointPrize("TotalPointRankingEvent");
