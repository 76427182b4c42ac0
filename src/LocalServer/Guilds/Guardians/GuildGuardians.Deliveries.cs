using static ServerApiResult;

namespace LocalServer;

// Members deliver the items needed to summon a guardian. Surplus items stay with the member.
public sealed partial class GuildGuardians
{
    void RegisterDeliveries()
    {
        OnPlayer<GuildGuardianGetDeliveRequest>((player, _) => player.Session.Send(new GuildGuardianGetDeliveResponse
        {
            infoS = _guilds.Of(player.Character) is not { } guild ? [] :
                [.. guild.Deliveries.SelectMany(pile => pile.Value.Select(item =>
                    new GuardianDeliveData { guardian = pile.Key, item_no = item.Key, amout = item.Value }))],
        }));
        OnPlayer<GuildGuardianDeliveRequest>((player, request) =>
        {
            var piles = Bag.Choose(player.Bag.Free(request.item_no), request.amout);
            Answer<GuildGuardianDeliveResponse>(player, request.amout < 1 || piles.Sum(pile => pile.count) < request.amout
                ? GAMEAPIRESULT_TOO_LOW_COSTITEM : Deliver(player, request.guardian_no, piles));
        });
        OnPlayer<GuildGuardianDeliveUIDRequest>((player, request) =>
            Answer<GuildGuardianDeliveUIDResponse>(player, FindAll(player, request.costItemS!.Select(pile => (pile.item_uid, (int)pile.item_amount))) is { } piles
                ? Deliver(player, request.guardianNo, piles) : GAMEAPIRESULT_ITEM_NOTFOUND_UID));
    }

    ServerApiResult Deliver(Player player, int no, List<(Item pile, int count)> piles)
    {
        if (_guilds.Of(player.Character) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (!Keeps(guild) || KindOf(no) is not { } kind || piles.Exists(part => !Array.Exists(kind.items, item => item.no == part.pile.No)))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var missing = kind.items.Where(item => item.no > 0).ToDictionary(item => item.no, item => Math.Max(0, item.amount - guild.Delivered(no, item.no)));
        return Give(player, guild, piles, (item, offered) =>
        {
            var count = Math.Min(offered, missing[item]);
            missing[item] -= count;
            return count;
        }, given => given.ForEach(part => Bring(guild, no, part.pile.No, part.count)));
    }

    static void Bring(Guild guild, int no, int item, int count)
    {
        if (!guild.Deliveries.TryGetValue(no, out var items))
        {
            items = [];
            guild.Deliveries[no] = items;
        }
        items[item] = items.GetValueOrDefault(item) + count;
    }

    /// <summary>Takes items from a player for the guild.</summary>
    /// <param name="player">Player who gives the items.</param>
    /// <param name="guild">Guild that receives them.</param>
    /// <param name="piles">Stacks and amounts that the player offers.</param>
    /// <param name="take">Returns how many of an item are needed, from its ID and the amount offered.</param>
    /// <param name="keep">Records the items that were given.</param>
    ServerApiResult Give(Player player, Guild guild, List<(Item pile, int count)> piles, Func<int, int, int> take, Action<List<(Item pile, int count)>> keep)
    {
        var given = piles.ConvertAll(part => (part.pile, count: take(part.pile.No, part.count)));
        given.RemoveAll(part => part.count < 1);
        // Refuses the delivery if nothing is needed any more, because another member has just delivered the items.
        if (given.Count == 0)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        Server.Database.Transact(() =>
        {
            player.Bag.Trade(given, []);
            keep(given);
            _guilds.Save(guild);
        });
        Deeds.Note(player, DeedFlag.GuildGift, given.Sum(part => part.count));
        return given.Sum(part => part.count) < piles.Sum(part => part.count) ? GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM : GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Finds the requested stacks in the player's bag and storage; null unless all of them exist, are not in use and are large enough.
    /// </summary>
    List<(Item pile, int count)>? FindAll(Player player, IEnumerable<(long uid, int count)> wishes)
    {
        var piles = new List<(Item pile, int count)>();
        foreach (var (uid, count) in wishes)
        {
            if (Server.Items.Find(player.Character, uid) is not { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE, IsLocked: false } pile
                || count < 1 || count > pile.Count || player.Bag.IsInUse(pile) || piles.Exists(part => part.pile.Uid == uid))
                return null;
            piles.Add((pile, count));
        }
        return piles;
    }
}
