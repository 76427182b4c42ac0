using static ServerApiResult;

namespace LocalServer;

// The shop's letter box, with items that were bought or drawn. All characters of an account see it. An item belongs to the first character
// that takes it.
public sealed partial class Letters
{
    /// <summary>Number of waiting parcels at which the shop sells nothing more. Looking through many more would hold up the world.</summary>
    const int MostParcels = 10_000;

    /// <summary>Whether an account has to take its parcels before it can buy or draw more.</summary>
    public bool HasTooManyParcels(Account account) => _store.CountTo(account) >= MostParcels;

    /// <summary>
    /// Delivers items that an account has bought or drawn. Has to be called in the same <see cref="Database.Transact"/> as the payment. For
    /// items that cannot be stacked, each piece comes in a letter of its own, because players could not take single pieces otherwise.
    /// </summary>
    public void Deliver(Account account, IEnumerable<(ItemElement kind, int count)> things)
    {
        Server.Database.Transact(() =>
        {
            foreach (var (kind, count) in things)
            {
                var most = kind.maxStack > 1 ? ushort.MaxValue : 1;
                for (var left = count; left > 0; left -= most)
                {
                    Put(new()
                    {
                        Group = MailGroup.Shop, Writer = Texts.Shop.In(account.Language), To = (int)account.No,
                        Title = Server.Names.Of(kind.itemNo, account.Language), WrittenAt = Server.Now,
                    }, new() { No = kind.itemNo, Count = Math.Min(left, most), GotAt = Server.Now });
                }
            }
        });
        Server.Presence.Notify(Server.World.Players.Where(player => player.Character.Account == account.No).Select(player => player.Character.No), "notify_parcels");
    }

    /// <summary>
    /// Moves as many costumes as possible from the shop's letter box into the wardrobe, the oldest first. Costumes with a limited duration
    /// stay, because they would expire before they are worn.
    /// </summary>
    /// <returns>The result, and how many costumes were moved and how many remain. It only fails if there was no room for any of
    /// them.</returns>
    public (ServerApiResult result, int moved, int left) MoveCostumes(Player player)
    {
        var costumes = _store.To(player.Character, MailGroup.Shop)
            .FindAll(letter => Server.Tables.itemData.Find(letter.ItemNo) is { isAvatar: true, gettingExpirationMinits: 0 });
        costumes.Reverse();
        var result = GAMEAPIRESULT_OK;
        var moved = costumes.Take(Server.Tables.constData.shopToAvatarGarageLimit).TakeWhile(letter =>
            (result = TakeOut(player, letter, amount: 0, InventoryType.AVATAR_GARAGE)) == GAMEAPIRESULT_OK).Count();
        return (moved == 0 ? result : GAMEAPIRESULT_OK, moved, costumes.Count - moved);
    }

    void Lighten(Letter letter, int count)
    {
        letter.ItemCount -= count;
        if (letter is { Group: MailGroup.Shop, ItemCount: 0 })
            _store.DeleteOfShop(letter);
        else
            _store.Save(letter);
    }
}
