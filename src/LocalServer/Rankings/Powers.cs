namespace LocalServer;

/// <summary>Combat power of all characters, including those who are offline, and the rankings by combat power.</summary>
public sealed class Powers : Feature
{
    const int MostRows = 1000;

    /// <summary>Combat power of offline characters, which does not change until they return.</summary>
    readonly Dictionary<int, Power> _away = [];

    public Powers(Server server) : base(server)
    {
        OnPlayer<InspectionRankingBoardOrderRequestPacket>((player, _) => player.Session.Send(new InspectionRankingBoardOrderResponsePacket
        {
            rankingInfo = [.. Order().Take(MostRows).Select((row, at) => new InspectionRankingBoardOrderResponsePacket.RankingData
            {
                characterNo = row.character.No, rank = at + 1, characterName = row.character.Name, inspection = row.power.Value,
                feaure_no = row.character.Job, level = row.character.Level, equipRank = row.power.EquipRank,
            })],
        }));
        // Players who hide their combat power can still see it themselves, but are not ranked.
        OnPlayer<InspectionRankingBoardMyRankRequestPacket>((player, _) => player.Session.Send(new InspectionRankingBoardMyRankResponsePacket
        {
            rank = 1 + Order().FindIndex(row => row.character == player.Character), characterName = player.Character.Name,
            inspection = Of(player.Character).Value, equipRank = Of(player.Character).EquipRank,
        }));
        OnPlayer<GuildInspectionRankingListRequestPacket>((player, _) => player.Session.Send(new GuildInspectionRankingListResponsePacket
        {
            rankingInfo = [.. GuildOrder().Take(MostRows).Select((row, at) => new GuildInspectionRankingListResponsePacket.RankingData
            {
                guildNo = row.guild.Id, rank = at + 1, characterName = row.guild.Name, inspection = row.power,
            })],
        }));
        OnPlayer<GuildInspectionRankingMyRankRequestPacket>((player, _) =>
            player.Session.Send(server.Get<Guilds>().Of(player.Character) is not { } guild ? new() : new GuildInspectionRankingMyRankResponsePacket
            {
                guildNo = guild.Id, rank = PlaceOf(guild), guildName = guild.Name, inspection = Of(guild),
            }));
        server.Presence.Came += character => _away.Remove(character.No);
        server.Presence.Left += character => _away.Remove(character.No);
    }

    public Power Of(Character character)
    {
        if (Server.World.Find(character.No) is { Status: var status })
            return Corrections.Of(character, Server) is null ? new(status.inspection, status.equipRank) : Elsewhere(character);
        if (!_away.TryGetValue(character.No, out var power))
            _away[character.No] = power = Elsewhere(character);
        return power;
    }

    /// <summary>Sum of the combat power of all members of a guild.</summary>
    public long Of(Guild guild) => Server.Get<Guilds>().MembersOf(guild).Sum(entry => (long)Of(entry.character).Value);

    /// <summary>Rank of a guild by combat power.</summary>
    public int PlaceOf(Guild guild) => 1 + GuildOrder().FindIndex(row => row.guild == guild);

    // Calculates the combat power independently of the current map, because some maps make all players equally strong.
    Power Elsewhere(Character character)
    {
        var free = character.OutsideOfFields();
        var status = Numbers.Of(free, Server.Get<Bonuses>().Of(free), Server);
        return new(status.inspection, status.equipRank);
    }

    List<(Character character, Power power)> Order() => [.. Server.Characters.All().Where(character => !character.HidesPower)
        .Select(character => (character, power: Of(character))).OrderByDescending(row => row.power.Value).ThenBy(row => row.character.No)];

    List<(Guild guild, long power)> GuildOrder() => [.. Server.Get<Guilds>().All
        .Select(guild => (guild, power: Of(guild))).OrderByDescending(row => row.power).ThenBy(row => row.guild.Id)];
}

/// <param name="Value">Combat power of a character: all its status values combined in one number.</param>
/// <param name="EquipRank">Quality of its gear.</param>
public readonly record struct Power(int Value, float EquipRank);
