namespace Morvik.AutoGuide.ActionNode;

/// <summary>Finds people for graphs: by their number, or by their shop in a field.</summary>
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
