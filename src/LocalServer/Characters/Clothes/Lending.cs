namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Moment until which the character may borrow costumes.</summary>
    public DateTimeOffset LentUntil;
}

/// <summary>
/// Lends costumes to players with a ticket. Lent costumes are in no bag, so that nobody can sell them or give them away, and are returned
/// when they are taken off.
/// </summary>
public sealed class Lending : Feature
{
    public const int Place = -1;

    public Lending(Server server) : base(server)
    {
        OnPlayer<RentalAvatarDataListRequestPacket>((player, _) => player.Session.Send(new RentalAvatarDataListResponsePacket
        {
            avatarList = player.Character.LentUntil <= server.Now ? [] : [.. server.Tables.itemData.values.Where(IsLent)
                .Select(kind => new RentalAvatarDataListResponsePacket.AvatarList { item_no = kind.itemNo, type_no = (int)kind.itemsubKind })],
        }));
        OnPlayer<CharacterEquipRentalAvatarListRequestPacket>((player, _) => player.Session.Send(new CharacterEquipRentalAvatarListResponsePacket
        {
            equipAvatarList = [.. server.Items.In(Place, player.Character).Where(player.Bag.IsWorn)
                .Select(costume => new CharacterEquipRentalAvatarListResponsePacket.EquipAvatarList { unique_id = costume.Uid, item_no = costume.No })],
        }));
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.ACCOUNT_BUFF, (player, ticket) =>
        {
            Begin(player.Character, ticket.Kind);
            return InventoryUseResponsePacket.Result.OK;
        });
    }

    public static bool IsLentOut(Item item) => item.Place == Place;

    /// <summary>Lets a character borrow costumes for the duration of a ticket, which is added to any time still remaining.</summary>
    void Begin(Character character, ItemElement ticket)
    {
        var start = character.LentUntil > Server.Now ? character.LentUntil : Server.Now;
        character.LentUntil = start.AddMinutes(ticket.generalValue1);
        foreach (var costume in Server.Items.In(Place, character))
        {
            costume.HiredUntil = character.LentUntil;
            Server.Items.Save(costume);
        }
        Server.Characters.Save(character);
    }

    /// <summary>Returns a lent costume to put on; null without a valid ticket, or if the costume cannot be borrowed.</summary>
    public Item? Borrow(Character character, int no) => character.LentUntil <= Server.Now || Server.Tables.itemData.Find(no) is not { } kind || !IsLent(kind) ? null
        : Server.Items.In(Place, character).Find(costume => costume.No == no)
            ?? Server.Items.Add(new() { Owner = character.No, Place = Place, No = no, Count = 1, GotAt = Server.Now, HiredUntil = character.LentUntil });

    /// <summary>Shows the ticket's remaining time in the player's list of temporary effects.</summary>
    public IEnumerable<BuffExInfo> Describe(Character character)
    {
        var rest = (int)Math.Min((character.LentUntil - Server.Now).TotalSeconds, int.MaxValue);
        if (rest > 0)
            yield return new()
            {
                id = Server.Tables.constData.buffRentalAvatarId, time_abs_end = rest,
                item_no = Server.Tables.itemData.values.FirstOrDefault(kind => kind.itemsubKind == ItemElement.NewItemSubKind.ACCOUNT_BUFF)?.itemNo ?? 0,
            };
    }

    // Only costumes that all players can buy, for gold or coins, can be borrowed, so that prizes stay rare.
    bool IsLent(ItemElement kind) => kind is { isAvatar: true, gettingExpirationMinits: 0 }
        && (kind.buyPrice > 0 || Server.Tables.shopProductData.values.Any(product => product.item == kind.itemNo));
}
