namespace LocalServer;

/// <summary>Skills that a character has as long as it wears something, a job ring or a thing whose script names one, and for a while out of books. They suit any weapon.</summary>
static class LentSkills
{
    const string Word = "learning_skill";

    public static IEnumerable<int> Of(Character character, Server server) =>
        ByRings(character, server).Concat(ByThings(character, server).Select(lent => lent.skill)).Concat(SkillBooks.Known(character, server).Keys);

    public static IEnumerable<int> ByRings(Character character, Server server) =>
        Worn(character, server).SelectMany(worn => server.Tables.featureRingSkillData.Find(worn.kind.itemNo)).Select(row => row.skillItemNo);

    public static IEnumerable<(int skill, Item item)> ByThings(Character character, Server server) => Worn(character, server)
        .SelectMany(worn => TaughtBy(worn.kind).Select(command => ((int)command.Number(0), worn.item)));

    /// <summary>What the script of a thing says about skills; books name the minutes as well.</summary>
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
