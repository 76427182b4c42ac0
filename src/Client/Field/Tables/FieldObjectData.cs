/// <summary>Table of objects that are on a map for a limited time, or only before or after a quest.</summary>
public sealed class FieldObjectData : DataParseAllListAbstract<int, FieldObjectElement>
{
    /// <summary>Objects that are on a map now, objects that may appear later, and the quests on which they depend.</summary>
    public sealed record PlacementData(FieldObjectElement[] placement_elements, FieldObjectElement[] might_elements, int[] quest_ids);

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader =>
    {
        reader.ReadInt();
        return reader.ReadInt();
    }, ReadElement, thing => thing.map_no);

    public PlacementData FindAll(int map_no, DateTime now_time)
    {
        var enabled = FindInternal(map_no).FindAll(thing => CheckEnable(thing, now_time));
        return new(
            [.. enabled.Where(thing => thing.IsPastStartTime(now_time))],
            [.. enabled.Where(thing => !thing.IsPastStartTime(now_time))],
            [.. enabled.Select(thing => thing.quest_id).Where(quest => quest != 0).Distinct()]);
    }

    public string[] GetResourcePaths(int map_no, DateTime now_time, string low_suffix) =>
        [.. FindInternal(map_no).Where(thing => CheckEnable(thing, now_time)).Select(thing => thing.resource_path + low_suffix).Distinct()];

    static bool CheckEnable(FieldObjectElement thing, DateTime nowTime) => thing.IsCelarTimeCondition(nowTime) && thing.permitLanguage.IsPermitLanguage;
}
