/// <summary>
/// Entries of the travel menu. An entry opens the services of an NPC at once, or takes the player to another map or to an NPC.
/// </summary>
public sealed class SystemMenusData : DataParseAllDicAbstract<int, SystemMenusElement>
{
    public override bool Create(byte[]? bytes) => Create("SystemMenus", bytes, reader => reader.ReadInt(), ReadElement, menu => menu.id);

    public SystemMenusElement? Find(int id) => FindInternal(id);

    /// <summary>
    /// Menu entries that are available at the player's level, by category. Requirements for quests and achievements are not checked here:
    /// such entries stay visible and show what is missing.
    /// </summary>
    public List<(string categoryName, List<SystemMenusElement> elements)> FindEnableElements(int playerLv) =>
        [.. values.Where(menu => menu.permitLanguage.IsPermitLanguage && menu.IsForLevel(playerLv))
            .GroupBy(menu => menu.categoryName)
            .Select(category => (category.Key, category.ToList()))];
}
