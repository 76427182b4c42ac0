/// <summary>The quick ways of the convenience menu: to a person, to a field, or through the air to a person.</summary>
public sealed class SystemMenusData : DataParseAllDicAbstract<int, SystemMenusElement>
{
    public override bool Create(byte[]? bytes) => Create("SystemMenus", bytes, reader => reader.ReadInt(), ReadElement, menu => menu.id);

    public SystemMenusElement? Find(int id) => FindInternal(id);

    /// <summary>What a player of that level may see, by category. Quests and achievements are looked at later: such entries show what is missing.</summary>
    public List<(string categoryName, List<SystemMenusElement> elements)> FindEnableElements(int playerLv) =>
        [.. values.Where(menu => menu.permitLanguage.IsPermitLanguage && menu.IsForLevel(playerLv))
            .GroupBy(menu => menu.categoryName)
            .Select(category => (category.Key, category.ToList()))];
}
