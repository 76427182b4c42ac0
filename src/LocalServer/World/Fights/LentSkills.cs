namespace LocalServer;

/// <summary>
/// Skills that a character has only while it wears a certain item, such as a job ring, or for a limited time after reading a book. They can
/// be used with any weapon.
/// </summary>
static class LentSkills
{
    /// <summary>Script command of items that lend a skill.</summary>
    public const string Word = "learning_skill";

    public static IEnumerable<int> Of(Character character, Server server) =>
        ByRings(character, server).Concat(ByThings(character, server).Select(lent => lent.skill)).Concat(SkillBooks.Known(character, server).Keys);

    public static IEnumerable<int> ByRings(Character character, Server server) =>
        Worn(character, server).SelectMany(worn => server.Tables.featureRingSkillData.Find(worn.kind.itemNo)).Select(row => row.skillItemNo);

    public static IEnumerable<(int skill, Item item)> ByThings(Character character, Server server) => Worn(character, server)
        .SelectMany(worn => TaughtBy(worn.kind).Select(command => ((int)command.Number(0), worn.item)));

    /// <summary>Returns the script commands of an item that lend skills. For books, they also contain the duration in minutes.</summary>
    public static IEnumerable<ScriptCommand> TaughtBy(ItemElement kind) =>
        kind.script.Contains(Word) ? ScriptCommand.Read(kind.script).Where(command => command.Word == Word) : [];

    static IEnumerable<(Item item, ItemElement kind)> Worn(Character character, Server server)
    {
        foreach (var uid in character.Worn.Values)
        {
            if (server.Items.Find(character, uid) is { } item && server.Tables.itemData.Find(item.No) is { } kind)
                yield return (item, kind);
        }
    }
}
