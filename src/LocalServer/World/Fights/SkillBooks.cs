using static InventoryUseResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>IDs of the skills that the character has from books, with the end time of each.</summary>
    public Dictionary<int, DateTimeOffset> BookSkills = [];
}

/// <summary>Books that give their reader a skill for a limited time.</summary>
public sealed class SkillBooks : Feature
{
    public SkillBooks(Server server) : base(server) => server.Get<ItemUse>().Add(LentSkills.Word, (player, book) => Read(player.Character, book.Kind));

    public static Dictionary<int, DateTimeOffset> Known(Character character, Server server) =>
        character.BookSkills.Where(skill => skill.Value > server.Now).ToDictionary();

    /// <summary>Removes expired skills that were learned from books, and notifies the player.</summary>
    public static void Forget(Player player)
    {
        var server = player.Session.Server;
        foreach (var (skill, end) in player.Character.BookSkills.ToArray())
        {
            if (end > server.Now)
                continue;
            player.Character.BookSkills.Remove(skill);
            server.Characters.Save(player.Character);
            server.Presence.Notify(player.Character.No, "notify_skill_forgotten", skill);
        }
    }

    /// <summary>Reads a book. If that is not possible, returns the reason. Reading it again later restarts its full duration.</summary>
    Result Read(Character character, ItemElement book)
    {
        var consts = Server.Tables.constData;
        var known = Known(character, Server);
        foreach (var command in LentSkills.TaughtBy(book))
        {
            var skill = (int)command.Number(0);
            var end = Server.Now.AddMinutes(command.Number(1));
            if (known.TryGetValue(skill, out var old) && end - old < TimeSpan.FromMinutes(consts.skillBookReLearnTime))
                return Result.NG_ITEM_SKILL_REST_TIME_STILL_REMAIN;
            known[skill] = end;
        }
        if (known.Count > consts.skillBookLearnMax)
            return Result.NG_ITEM_SKILL_LEARNING_MAX;
        character.BookSkills = known;
        Server.Characters.Save(character);
        return Result.OK;
    }
}
