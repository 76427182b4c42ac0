/// <summary>Table of idle runs ("While you sleep"), in which a helper fights in a dungeon for the player.</summary>
public sealed class LeavingSystemData : DataParseAllDicAbstract<int, LeavingSystemElement>
{
    public override bool Create(byte[]? bytes) => Create("LeavingSystem", bytes, reader => reader.ReadInt(), ReadElement, dungeon => dungeon.dungeonID);

    public LeavingSystemElement? Find(int id) => FindInternal(id);
}

public sealed class LeavingSystemElement : ITableRecord
{
    /// <summary>Number of durations per entry in the file. Only the first is used.</summary>
    const int categoryMaxNum = 3;

    public int dungeonID;
    public string dungeonName = "";

    /// <summary>Combat power that the player needs for the idle run; 0 for none.</summary>
    public int inspection;

    /// <summary>Duration of the idle run in seconds.</summary>
    public int leavingTime;
    public int consumptionDP;

    /// <summary>Rewards of a completed idle run.</summary>
    public int rewardItemNo, rewardItemMaxNum, rewardExp;

    /// <summary>ID of the item that an idle run costs; 0 for none.</summary>
    public int admissionItemNo;
    public int admissionItemNeedNum = 1;

    /// <summary>IDs of the achievement and the quest that must be completed before the idle run can be started; 0 for none.</summary>
    public int consumedAcheiveID, consumedQuestID;

    public void Fields(RecordCodec c)
    {
        const int unused = 4 * (categoryMaxNum - 1);
        c.I32(ref dungeonID);
        c.Str8(ref dungeonName, dungeonID, column: 1);
        c.I32(ref inspection);
        c.I32(ref leavingTime);
        c.Skip(unused);
        c.I32(ref consumptionDP);
        c.Skip(unused);
        c.I32(ref rewardItemMaxNum);
        c.Skip(unused);
        c.I32(ref rewardItemNo, "Items");
        c.Skip(unused);
        c.I32(ref admissionItemNo, "Items");
        c.I32(ref consumedAcheiveID, "Acheivements");
        c.I32(ref consumedQuestID, "Quests");
        if (c.buildVersion >= 1)
            c.I32(ref rewardExp);
        if (c.buildVersion >= 2)
            c.I32(ref admissionItemNeedNum);
        admissionItemNeedNum = Math.Max(admissionItemNeedNum, 1);
    }
}
