namespace LocalServer;

/// <summary>What it costs to go into a room: DP and things of the player, and points of the guild that he leads.</summary>
public readonly record struct RoomPrice(int Dp = 0, int Item = 0, int Count = 0, long GuildPoints = 0)
{
    /// <summary>Takes all of it, or nothing. Until <see cref="Settle"/> it is known with the character what it has paid.</summary>
    public static bool Take(Player player, RoomPrice price)
    {
        if (price == default)
            return true;
        var server = player.Session.Server;
        var character = player.Character;
        var guild = price.GuildPoints > 0 ? server.Get<Guilds>().LedBy(character) : null;
        var piles = price.Count > 0 ? player.Bag.Free(price.Item) : [];
        if (price.GuildPoints > 0 && guild is null || piles.Sum(pile => pile.Count) < price.Count)
            return false;
        return server.Database.TryTransact(() =>
        {
            if (!AdventurePoints.Take(character, price.Dp, server) || guild is not null && !server.Get<Guilds>().Spend(guild, price.GuildPoints))
                return false;
            if (price.Count > 0)
                player.Bag.Trade(Bag.Choose(piles, price.Count), []);
            character.RoomFee = new(price, guild?.Id ?? 0);
            server.Characters.Save(character);
            return true;
        });
    }

    /// <summary>The room was played, so that the price stays paid.</summary>
    public static void Settle(Character character, Server server)
    {
        if (character.RoomFee is null)
            return;
        character.RoomFee = null;
        server.Characters.Save(character);
    }

    /// <summary>Nothing came of the room. Things come by letter, since their owner may be away.</summary>
    public static void GiveBack(Character character, Server server)
    {
        if (character.RoomFee is not var (price, guildNo))
            return;
        server.Database.Transact(() =>
        {
            AdventurePoints.GiveBack(character, price.Dp, server);
            if (server.Get<Guilds>().Find(guildNo) is { } guild)
            {
                guild.Points += price.GuildPoints;
                server.Get<Guilds>().Save(guild);
            }
            if (price.Count > 0)
                server.Get<Letters>().Send(character, Texts.RoomPriceTitle, Texts.RoomPrice, [new() { No = price.Item, Count = price.Count, GotAt = server.Now }]);
            Settle(character, server);
        });
    }
}

/// <summary>What somebody has paid for a room, and which guild did so with him.</summary>
public sealed record RoomFee(RoomPrice Price, int Guild);
