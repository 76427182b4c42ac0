namespace Morvik.AutoGuide.ActionNode;

/// <summary>Finds NPCs for auto-play graphs, by their ID or by the shop that they run on a map.</summary>
public static class PersonSearch
{
    public enum FindNPCType { NPCNo, FieldShopType }
    public enum FindFieldType { Manual, Current, Home }

    public static NPCElement? Find(FindNPCType by, int npcNo, FindFieldType field, int fieldNo, int shopNo, NPCType kind) => by == FindNPCType.NPCNo
        ? GlobalResources.instance.npcData.Find(npcNo)
        : GlobalResources.instance.npcData.Find(field switch
        {
            FindFieldType.Current => SceneManager.inst.currentField?.field_no ?? 0,
            FindFieldType.Home => NetManager.inst.homeFieldNo,
            _ => fieldNo,
        }, shopNo, kind);
}
