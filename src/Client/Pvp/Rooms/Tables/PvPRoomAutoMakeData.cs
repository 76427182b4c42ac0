/// <summary>Table of the battle rooms that the server opens automatically.</summary>
public sealed class PvPRoomAutoMakeData : DataParseAllDicAbstract<int, PvPRoomAutoMakeElement>
{
    public bool enablePlayerRankLimit => buildVersion >= PvRuleElement.VersionWithRanks;

    public override bool Create(byte[]? bytes) => Create("PvPRoomAutoMake", bytes, reader => reader.ReadInt(), ReadElement, room => room.id);

    public PvPRoomAutoMakeElement? Find(int id) => FindInternal(id);
}

public sealed class PvPRoomAutoMakeElement : ITableRecord
{
    public int id;
    public string name = "";

    /// <summary>Opening times of the room, as text for players.</summary>
    public string[] makeRoomTimes = [];
    public int fieldNo;
    public int limitTimeMin, waitTimeMin;
    public int minPlayerRank, maxPlayerRank;

    /// <summary>IDs of the only equipment that players may wear in the room; empty if everything is allowed.</summary>
    public int[] entryApproveEquipItemNos = [];

    public bool hasPlayerRankLimit => minPlayerRank >= 1 || maxPlayerRank > 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "PvRules");
        c.Str16(ref name, id, column: 1);
        makeRoomTimes = c.Str16(nameof(makeRoomTimes)).Split(',', StringSplitOptions.RemoveEmptyEntries);
        c.I32(ref fieldNo, "Fields");
        c.I32(ref limitTimeMin);
        c.I32(ref waitTimeMin);
        c.I32(ref minPlayerRank);
        c.I32(ref maxPlayerRank);
        if (c.buildVersion >= PvRuleElement.VersionWithEquipment)
            entryApproveEquipItemNos = PvRuleElement.ItemNumbers(c.Str16(nameof(entryApproveEquipItemNos)));
        c.Refer(nameof(entryApproveEquipItemNos), "Items", entryApproveEquipItemNos);
    }
}
