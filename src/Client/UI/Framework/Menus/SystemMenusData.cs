/// <summary>
/// Destinations of the travel menu: people whose services open at once, fields, and people to whom the player is carried.
/// </summary>
public sealed class SystemMenusData : DataParseAllDicAbstract<int, SystemMenusElement>
{
    public override bool Create(byte[]? bytes) => Create("SystemMenus", bytes, reader => reader.ReadInt(), ReadElement, menu => menu.id);

    public SystemMenusElement? Find(int id) => FindInternal(id);

    /// <summary>
    /// Destinations for a player's level, by category. Conditions for quests and deeds are checked later, since such entries stay visible
    /// and show what is missing.
    /// </summary>
    public List<(string categoryName, List<SystemMenusElement> elements)> FindEnableElements(int playerLv) =>
        [.. values.Where(menu => menu.permitLanguage.IsPermitLanguage && menu.IsForLevel(playerLv))
            .GroupBy(menu => menu.categoryName)
            .Select(category => (category.Key, category.ToList()))];
}
