public sealed class SystemMenusElement : ITableRecord
{
    public enum FunctionType : byte { None, NPC, Field, NPCTransfer }

    public enum CategoryType : byte { None, Category1, Category2, Category3, Category4, Category5, Category6, Category7, Category8, Category9 }

    public int id;
    public CategoryType category;
    public string name = "";
    public FunctionType functionType;

    // Type of the NPC whose services the entry opens; ID of that NPC's shop, or of the map or NPC to which the entry takes the player.
    public byte npcType;
    public int number;

    // IDs of the quest and the achievement that must be completed first; 0 or less means that there is no such requirement.
    public int dispQuestID, dispAchieveID;
    public int dispMinLv, dispMaxLv;

    // ID of the NPC to whom the player is led while the requirements are not met.
    public int transportNPCNo;
    public PermitLanguage permitLanguage = new("");

    public string categoryName => GetCategoryTypeText(category);

    public bool hasLvCondition => dispMinLv >= 1 || dispMaxLv > 0;

    public static string GetCategoryTypeText(CategoryType type) =>
        type is >= CategoryType.Category1 and <= CategoryType.Category9
            ? StringTable.GetStringTable($"ConvenienceWindowUI{(int)type + 2}")
            : "";

    public bool IsForLevel(int playerLv) => (dispMinLv <= 0 || playerLv >= dispMinLv) && (dispMaxLv <= 0 || playerLv <= dispMaxLv);

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.U8(ref category);
        c.Str8(ref name, id, column: 1);
        c.U8(ref functionType);
        c.U8(ref npcType);
        c.I32(ref number, functionType switch { FunctionType.Field => "Fields", FunctionType.NPCTransfer => "NPCs", _ => null });
        c.I32(ref dispQuestID, "Quests");
        c.I32(ref transportNPCNo, "NPCs");
        c.I32(ref dispMinLv);
        c.I32(ref dispMaxLv);
        permitLanguage = new(c.Str8(nameof(permitLanguage)));
        if (c.buildVersion > 0)
            c.I32(ref dispAchieveID, "Acheivements");
    }
}
