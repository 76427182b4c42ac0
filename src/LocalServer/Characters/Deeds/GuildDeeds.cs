namespace LocalServer;

/// <summary>Achievements that the members of a guild complete together. Each member gets the reward once.</summary>
static class GuildDeeds
{
    /// <summary>Reports a member's action that may count towards guild achievements.</summary>
    public static void Note(Player player, AchieveType kind, int what, int count)
    {
        var server = player.Session.Server;
        if (server.Get<Guilds>().Of(player.Character) is not { } guild)
            return;
        var counting = Left(guild, server).FindAll(deed => deed.kind == kind && DeedRules.Counts(deed, what));
        foreach (var deed in counting)
            guild.Counted[deed.achive_no] = guild.Counted.GetValueOrDefault(deed.achive_no) + count;
        if (counting.Count == 0)
            return;
        server.Get<Guilds>().Save(guild);
        Look(guild, counting, server);
    }

    /// <summary>Completes guild achievements whose conditions are met, and tells all members who are online.</summary>
    public static void Look(Guild guild, Server server) => Look(guild, Left(guild, server), server);

    static void Look(Guild guild, List<AchievementElement> deeds, Server server)
    {
        foreach (var deed in deeds.Where(deed => Progress(guild, deed, server) >= Math.Max(deed.denominatorValue, 1)))
        {
            guild.Achievements[deed.achive_no] = server.Now;
            guild.Counted.Remove(deed.achive_no);
            server.Get<Guilds>().Save(guild);
            foreach (var member in server.World.Players.Where(player => guild.Has(player.Character)))
                member.Session.Send(new AchieveNotifyResponsePacket { achive_no = deed.achive_no });
        }
    }

    public static IEnumerable<AchieveClearInfo> Clears(Player player) => OwnGuild(player) is not { } guild ? []
        : guild.Achievements.Keys.Select(no => new AchieveClearInfo { achive_no = no, gained = !IsWaiting(player, no) });

    public static IEnumerable<AchieveStatus> Statuses(Player player) => OwnGuild(player) is not { } guild ? []
        : Left(guild, player.Session.Server).Select(deed => new AchieveStatus { achive_no = deed.achive_no, value_a = Progress(guild, deed, player.Session.Server) });

    /// <summary>Whether a player can claim the reward of a guild achievement.</summary>
    public static bool IsWaiting(Player player, int no) => OwnGuild(player) is { } guild && guild.Achievements.TryGetValue(no, out var made)
        && guild.Find(player.Character.No)!.Joined <= made && !player.Character.GuildRewards.Contains(no);

    static Guild? OwnGuild(Player player) => player.Session.Server.Get<Guilds>().Of(player.Character);

    static List<AchievementElement> Left(Guild guild, Server server) =>
        server.Tables.achievementData.FindAll(deed => deed.isGuildAchieve && !guild.Achievements.ContainsKey(deed.achive_no));

    static long Progress(Guild guild, AchievementElement deed, Server server) => deed.kind switch
    {
        AchieveType.GuildMemberCount => guild.Members.Count,
        AchieveType.GuildMemberClearCount => guild.Members.Count(member =>
            server.Characters.Find(member.No) is { } character && deed.targets.All(character.Achievements.Contains)),
        _ => guild.Counted.GetValueOrDefault(deed.achive_no),
    };
}
