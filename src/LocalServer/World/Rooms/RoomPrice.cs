namespace LocalServer;

/// <summary>Price for entering a room: adventure points (DP), items, and points of the guild that the player leads.</summary>
public readonly record struct RoomPrice(int Dp = 0, int Item = 0, int Count = 0, long GuildPoints = 0)
{
    /// <summary>
    /// Takes either the whole price or nothing. The price is stored with the character until <see cref="Settle"/>, in case it has to be
    /// refunded.
    /// </summary>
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

    /// <summary>Confirms a price after the room was played, so that it is no longer refunded.</summary>
    public static void Settle(Character character, Server server)
    {
        if (character.RoomFee is null)
            return;
        character.RoomFee = null;
        server.Characters.Save(character);
    }

    /// <summary>Refunds a price, because the room was not played. Items are sent by letter, because the player may be offline.</summary>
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

/// <summary>Price that a character has paid for a room, and ID of the guild that paid its part.</summary>
public sealed record RoomFee(RoomPrice Price, int Guild);
