/// <summary>The dungeons into which somebody else goes for the player.</summary>
public sealed class LeavingSystemData : DataParseAllDicAbstract<int, LeavingSystemElement>
{
    public override bool Create(byte[]? bytes) => Create("LeavingSystem", bytes, reader => reader.ReadInt(), ReadElement, dungeon => dungeon.dungeonID);

    public LeavingSystemElement? Find(int id) => FindInternal(id);
}

public sealed class LeavingSystemElement : ITableRecord
{
    /// <summary>Room for this many lengths of a run; only the first is used.</summary>
    const int categoryMaxNum = 3;

    public int dungeonID;
    public string dungeonName = "";

    /// <summary>The power that it takes, as players read it; 0 for none.</summary>
    public int inspection;

    /// <summary>In seconds.</summary>
    public int leavingTime;
    public int consumptionDP;

    /// <summary>What a whole run brings.</summary>
    public int rewardItemNo, rewardItemMaxNum, rewardExp;

    /// <summary>What has to be given for a run; 0 for nothing.</summary>
    public int admissionItemNo;
    public int admissionItemNeedNum = 1;

    /// <summary>What has to be done before; 0 for nothing.</summary>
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
