namespace GELM.Quest;

// Where a character that plays by itself finds what a quest asks for.
public static partial class META
{
    /// <summary>A field with the monsters of a quest that the player can reach, or 0.</summary>
    public static int FindAutoDefeatTargetField(QuestElement quest) =>
        quest is { enableTrackProgress: true, isTargetDefeat: true } && quest.targetMobs.LastOrDefault(mob => mob.isValid) is { } mob
            ? FieldsOf(mob.monsterNo).FirstOrDefault(IsWithinReach) : 0;

    /// <summary>A field with monsters that drop what a quest wants, or 0.</summary>
    public static int FindAutoCollectTargetField(QuestElement quest) =>
        quest is { enableTrackProgress: true, isTargetCollect: true } && quest.targetItems.LastOrDefault(item => item.isValid) is { } item
            ? GlobalResources.instance.monsterDropData.FindByItemNo(item.itemNo).SelectMany(drop => FieldsOf(drop.monsterNo)).FirstOrDefault(IsWithinReach) : 0;

    static int[] FieldsOf(int monsterNo) => GlobalResources.instance.fieldMonsterData.GetFieldListInMobNo(monsterNo);

    static bool IsWithinReach(int fieldNo) =>
        fieldNo == NetManager.inst.channelFieldNo || GlobalResources.instance.mainTowerTransportData.FindByMapIdWithShopNo(0, fieldNo) is not null;
}
