/*
 * Stores a guild's items in the common item store, told apart by the garage place and the guild's
 * negative owner ID. Moving an item therefore means splitting a stack and changing the owner and
 * place of the split part. One request serves both directions: a positive amount goes to TakeOut,
 * anything else is negated and goes to PutIn. When guilds merge, the guest's stacks change owner,
 * and SendHome mails what is left to a last member.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>What a guild owns as things. They lie under a number that no character has.</summary>
public sealed class GuildGarage : Feature
{
    const int Place = (int)InventoryType.GUILD_GARAGE;

    readonly Guilds guilds;

    public GuildGarage(Server server) : base(server)
    {
        guilds = server.Get<Guilds>();
        // A player without garage permission gets an empty default response instead of an error.
        OnPlayer<GuildGarageListRequest>((player, _) => player.Session.Send(KeptFor(player.Character) is not { } guild ? new() : new GuildGarageListResponsePacket
        {
            capacity = PlacesOf(guild),
            dataS = [.. Server.Items.In(Place, guild.Owner)
                .Select(item => new InventoryListResponsePacket.Bag { itemNo = item.No, itemUniqueNo = item.Uid, itemCount = item.Count })],
        }));
        // Less than nothing goes the other way.
        OnPlayer<GuildGarageMovetoBagRequest>((player, request) => Answer<GuildGarageMovetoBagRespons>(player, KeptFor(player.Character) is not { } guild
            ? GAMEAPIRESULT_PARTY_PERMISSION_ERROR
            : request.amount > 0 ? TakeOut(player, guild, request.item_uid, request.amount) : PutIn(player, guild, request.item_uid, -(long)request.amount)));
        // Capacity is not checked here, so the host can end up with more stacks than places. PutIn
        // then refuses until enough stacks are gone.
        guilds.Merging += (guest, host) =>
        {
            foreach (var item in Server.Items.In(Place, guest.Owner))
            {
                item.Owner = host.Owner;
                Server.Items.Save(item);
            }
        };
    }

    /// <summary>The guild whose garage somebody may use.</summary>
    Guild? KeptFor(Character character) => guilds.Of(character) is { } guild && guild.Find(character.No)!.HasGarage ? guild : null;

    /// <summary>
    /// Gives 0 if the table has no entry for the guild's skill level, and PutIn then refuses every
    /// deposit.
    /// </summary>
    int PlacesOf(Guild guild) => Server.Tables.guildSkillData
        .Find(GuildSkillElement.SkillKind.GARAGE, guild.LevelOf(GuildSkillElement.SkillKind.GARAGE))?.effect_value ?? 0;

    /// <summary>
    /// Expects a count above zero, which the request handler ensures; only the upper limit is
    /// checked here.
    /// </summary>
    ServerApiResult TakeOut(Player player, Guild guild, long uid, int count)
    {
        if (Server.Items.In(Place, guild.Owner).Find(item => item.Uid == uid) is not { } pile)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (count > pile.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        // Carry returns null if the bag does not accept the part. The attempt then counts as
        // failed, and the player is told the bag's own reason.
        var isTaken = Server.Database.Try(() =>
        {
            var part = Server.Items.Split(pile, count);
            part.Owner = player.Character.No;
            return player.Bag.Carry(part, count, InventoryType.BAG) is not null;
        });
        return isTaken ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    /// <summary>
    /// The count is a long because the handler widens the amount before negating it: -5 arrives as
    /// 5, and even the lowest int does not overflow. An amount of 0 also lands here and is refused
    /// below.
    /// </summary>
    ServerApiResult PutIn(Player player, Guild guild, long uid, long count)
    {
        if (player.Bag.Find(uid) is not { } pile || Server.Tables.itemData.Find(pile.No) is not { } kind)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (count < 1 || count > pile.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        if (pile.IsLocked || player.Bag.IsInUse(pile))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        // Both the kind and the single stack must qualify: the kind has to allow deposits and
        // trade, and one nonzero value among the stack's three is enough to refuse it.
        if (kind is not { isDeposit: > 0, isTradeMaster: true } || pile is not { Arousals: 0, Race: 0, BoundTo: 0 })
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        // Counts stacks, not pieces: with 20 places and 20 stacks, even a single piece of an item
        // already stored is refused.
        if (Server.Items.In(Place, guild.Owner).Count >= PlacesOf(guild))
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        Server.Database.Together(() =>
        {
            // The cast loses nothing, since count was checked against the stack's size above.
            var part = Server.Items.Split(pile, (int)count);
            part.Owner = guild.Owner;
            part.Place = Place;
            player.Bag.Save(part);
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Gives what a guild still has to its last member.</summary>
    public void SendHome(Guild guild, Character master)
    {
        var things = Server.Items.In(Place, guild.Owner);
        // An empty garage sends no letter.
        if (things.Count > 0)
            Server.Get<Letters>().Send(master, guild.Name, new("This still lay in the storage of your guild.", "ギルドの倉庫に残っていた品です。"), things);
    }
}
