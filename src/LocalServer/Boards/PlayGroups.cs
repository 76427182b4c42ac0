using static DungeonElement;

namespace LocalServer;

/// <summary>Groups that play together: parties, guilds and alliances. Leaderboards identify guilds and alliances by ID.</summary>
public sealed class PlayGroups(Server server) : Feature(server)
{
    /// <summary>Whether a character belongs to a group of this kind.</summary>
    public bool Has(Character character, JoinGroupType kind) => kind switch
    {
        JoinGroupType.Party => Server.Get<Parties>().Of(character) is not null,
        JoinGroupType.Guild or JoinGroupType.Alliance => NoOf(character, kind) > 0,
        _ => true,
    };

    /// <summary>ID of a character's guild or alliance; 0 without one.</summary>
    public int NoOf(Character character, JoinGroupType kind) =>
        (kind == JoinGroupType.Alliance ? Server.Get<Alliances>().Of(character)?.Id : Server.Get<Guilds>().Of(character)?.Id) ?? 0;

    /// <summary>Name of a guild, or of the guild that leads an alliance; null if it has been disbanded.</summary>
    public string? NameOf(long no, JoinGroupType kind)
    {
        var guild = kind == JoinGroupType.Alliance ? Server.Get<Alliances>().Find((int)no)?.Guilds[0].No : (int)no;
        return guild is null ? null : Server.Get<Guilds>().Find(guild.Value)?.Name;
    }

    public Character[] MembersOf(long no, JoinGroupType kind)
    {
        if (kind == JoinGroupType.Alliance)
            return Server.Get<Alliances>().Find((int)no) is { } alliance ? [.. Server.Get<Alliances>().MembersOf(alliance)] : [];
        return Server.Get<Guilds>().Find((int)no) is { } guild ? [.. Server.Get<Guilds>().MembersOf(guild).Select(entry => entry.character)] : [];
    }
}
