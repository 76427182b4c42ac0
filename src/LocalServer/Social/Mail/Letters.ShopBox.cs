using static ServerApiResult;

namespace LocalServer;

// What was bought or drawn in the shop. It lies there for all characters of an account, and the one that takes it out has it.
public sealed partial class Letters
{
    /// <summary>
    /// Delivers things that an account bought or drew. Call it in the same <see cref="Database.Transact"/> as their price.
    /// What does not pile up comes piece by piece, since one piece cannot be taken out of a letter with several.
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
    /// Hangs costumes from the shop into the wardrobe, the oldest first, as many as fit. What lasts for a while stays: its time
    /// would be over before anybody wears it.
    /// </summary>
    /// <returns>Full is only a wardrobe that took none of them.</returns>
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
