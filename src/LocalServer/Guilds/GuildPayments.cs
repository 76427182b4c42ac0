using static ServerApiResult;

namespace LocalServer;

/// <summary>Exchanges items that members give for guild points.</summary>
public sealed class GuildPayments : Feature
{
    readonly Guilds _guilds;

    public GuildPayments(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<GuildPaymentRequest>((player, request) => Answer<GuildPaymentRespons>(player, Pay(player, [new() { uid = request.item_uid, count = request.amount }])));
        OnPlayer<GuildPaymentListRequest>((player, request) => Answer<GuildPaymentListRespons>(player, Pay(player, request.infoS!)));
    }

    // Takes either all of the offered items or none.
    ServerApiResult Pay(Player player, GuildPaymentListRequest.ListInfo[] wishes)
    {
        var constants = Server.Tables.constData;
        if (_guilds.Of(player.Character) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        var member = guild.Find(player.Character.No)!;
        if ((Server.Now - member.Joined).TotalDays < constants.deliveryGpJoinAfterDays
            || constants.deliveryGpReleaseAchieveNo is > 0 and var deed && !player.Character.Achievements.Contains(deed))
            return GAMEAPIRESULT_INVAILD_STATE;
        var given = new List<(Item pile, int count)>();
        var worth = 0L;
        foreach (var wish in wishes)
        {
            if (WhyNot(player, wish, out var pile, out var each) is not GAMEAPIRESULT_OK and var refusal)
                return refusal;
            // Refuses a stack that is listed twice, because it would count for more items than it contains.
            if (given.Exists(part => part.pile.Uid == pile!.Uid))
                return GAMEAPIRESULT_INVAILD_PARAMETER;
            given.Add((pile!, wish.count));
            worth += each * wish.count;
        }
        if (given.Count == 0)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (worth > constants.guildPointDeliveryCapacity || guild.Points + worth > constants.guildPointMax)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        Server.Database.Transact(() =>
        {
            player.Bag.Trade(given, []);
            guild.Points += worth;
            member.Paid += worth;
            _guilds.Save(guild);
        });
        Deeds.Note(player, DeedFlag.GuildGift, given.Sum(part => part.count));
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult WhyNot(Player player, GuildPaymentListRequest.ListInfo wish, out Item? pile, out long worth)
    {
        pile = Server.Items.Find(player.Character, wish.uid);
        worth = Server.Tables.itemData.Find(pile?.No ?? 0) is { isSale: not 0 } kind ? kind.paymentValue : 0;
        if (pile is not { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE })
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (worth < 1)
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        if (wish.count < 1 || wish.count > pile.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        if (pile.IsLocked)
            return GAMEAPIRESULT_ITEM_LOCKED;
        return player.Bag.IsInUse(pile) ? GAMEAPIRESULT_MOVE_EQUIP_ITEM : GAMEAPIRESULT_OK;
    }
}
