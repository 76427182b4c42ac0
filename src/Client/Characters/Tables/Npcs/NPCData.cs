public sealed class NPCData : DataAbstract<NPCElement>
{
    public override bool hasUniqueKeys => true;

    public override bool Create(byte[]? bytes) => Create("NPCs", bytes, ReadElement);

    public NPCElement? Find(int npcNo) => FindInternal(npc => npc.npcNo == npcNo);
    public NPCElement? Find(Predicate<NPCElement> match) => FindInternal(match);
    public List<NPCElement> FindAll(int fieldNo) => FindAllInternal(npc => npc.fieldNo == fieldNo);
    public List<NPCElement> FindAll(Predicate<NPCElement> match) => FindAllInternal(match);

    public NPCElement? Find(int fieldNo, int shopNo, NPCType npcType) =>
        FindInternal(npc => npc.fieldNo == fieldNo && npc.npcType == npcType && npc.shopNos.Contains(shopNo));

    public List<NPCElement> FindAll(int shopNo, NPCType npcType) => FindAllInternal(npc => npc.npcType == npcType && npc.shopNos.Contains(shopNo));

    /// <summary>
    /// The NPC to whom the player reports a completed quest. If two NPCs have the same shop ID, this is the one who did not give the quest.
    /// </summary>
    public NPCElement? FindListener(int shopNo, int askedBy)
    {
        var people = FindAll(shopNo, NPCType.Quest);
        return people.Find(person => person.npcNo != askedBy) ?? people.FirstOrDefault();
    }
}
