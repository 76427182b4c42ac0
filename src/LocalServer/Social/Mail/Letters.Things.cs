using static ServerApiResult;

namespace LocalServer;

// Items in letters. They have no owner until they are taken out.
public sealed partial class Letters
{
    /// <summary>
    /// Sends items and gold from the town, even to a full box. A letter holds one kind of item, so several items make several letters. Call
    /// it in the same <see cref="Database.Transact"/> as the reason for the gift.
    /// </summary>
    /// <param name="things">New items, or stored ones, which keep all their improvements.</param>
    public void Send(Character reader, Words title, Words text, IEnumerable<Item>? things = null, long money = 0)
    {
        Item?[] contents = [.. things ?? [], .. Coins(money)];
        Server.Database.Transact(() =>
        {
            foreach (var thing in contents.DefaultIfEmpty(null))
            {
                // The last letter is shown on top, so it contains the text.
                var letter = OfTown(reader, MailGroup.GmPerson, title, thing == contents.LastOrDefault() ? text : Texts.AnotherLetter);
                // The name of the item is added to the title, since several letters would look the same otherwise.
                if (contents.Length > 1)
                    letter.Title += $": {Server.Names.Of(thing!.No, LanguageOf(reader))}";
                Put(letter, thing);
            }
        });
        Server.Presence.Notify(reader.No, "notify_gm_mail_recieve");
    }

    /// <summary>Delivers a letter with an item, which may be new or come from another store.</summary>
    void Put(Letter letter, Item? thing)
    {
        letter.ItemNo = thing?.No ?? 0;
        letter.ItemCount = thing?.Count ?? 0;
        _store.Add(letter);
        if (thing is null)
            return;
        thing.Owner = 0;
        thing.Place = (int)InventoryType.INVALID;
        thing.Letter = letter.No;
        if (thing.Uid == 0)
            Server.Items.Add(thing);
        else
            Server.Items.Save(thing);
    }

    ServerApiResult TakeOut(Player player, MailGainItemRequest request) =>
        request.amount < 0 || _store.Find(player.Character, request.group, request.id) is not { ItemCount: > 0 } letter
            ? GAMEAPIRESULT_INVAILD_PARAMETER
            : TakeOut(player, letter, request.amount, request.to_garage ? InventoryType.GARAGE : InventoryType.BAG);

    /// <param name="player">Player who takes the item out.</param>
    /// <param name="letter">Letter in which it lies.</param>
    /// <param name="amount">Number of pieces; 0 for all.</param>
    /// <param name="place">Store to which they go.</param>
    ServerApiResult TakeOut(Player player, Letter letter, int amount, InventoryType place)
    {
        if (Server.Items.InLetter(letter.No) is not { } thing)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        var count = amount == 0 ? thing.Count : Math.Min(amount, thing.Count);
        var result = GAMEAPIRESULT_FAIL;
        Server.Database.TryTransact(() =>
        {
            Lighten(letter, count);
            result = MoneyItems.Contains(thing.No) ? TakeMoney(player.Character, thing, count)
                : letter.Group == MailGroup.Shop && TakeVoice(player, thing) ? GAMEAPIRESULT_OK : Give(player, letter, thing, count, place);
            return result == GAMEAPIRESULT_OK;
        });
        return result;
    }

    ServerApiResult Give(Player player, Letter letter, Item thing, int count, InventoryType place)
    {
        var owner = player.Character;
        if (Server.Tables.itemData.Find(thing.No) is not { } kind || place == InventoryType.GARAGE && kind.isDeposit == 0)
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        if (kind.maxStack > 1 && thing.IsPlain)
        {
            if (!player.Bag.Add(kind, count, place))
                return player.Bag.Refusal;
            thing.Count -= count;
            player.Bag.Save(thing);
            return GAMEAPIRESULT_OK;
        }
        if (count < thing.Count)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        thing.Owner = owner.No;
        thing.Letter = 0;
        // The time of a limited item begins when it is taken out of a letter from shop or town. In letters between friends it goes on,
        // since sending the item would extend it for ever otherwise.
        if (letter.Group is MailGroup.Shop or MailGroup.GmPerson)
            thing.GotAt = Server.Now;
        return player.Bag.Carry(thing, count, place) is not null ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    // A voice is learned as soon as it is taken out. If the account knows it already, it is a normal item.
    bool TakeVoice(Player player, Item thing)
    {
        if (Server.Tables.itemData.Find(thing.No) is not { isVoice: true } kind || !Server.Get<Voices>().Learn(player.Session.Account!, kind))
            return false;
        thing.Count = 0;
        Server.Items.Save(thing);
        return true;
    }

    ServerApiResult TakeMoney(Character owner, Item thing, int count)
    {
        var money = WorthOf(thing.No) * count;
        if (!owner.CanHold(money, Server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        owner.Money += money;
        Server.Characters.Save(owner);
        thing.Count -= count;
        Server.Items.Save(thing);
        return GAMEAPIRESULT_OK;
    }

    int[] MoneyItems => Server.Tables.constData.mailMoneyItems;

    long WorthOf(int no) => Server.Tables.itemData.Find(no)!.generalValue1;

    // Clients count at most 65,535 pieces of an item, so larger sums are sent in coins of higher value.
    IEnumerable<Item> Coins(long money)
    {
        foreach (var no in MoneyItems)
        {
            var worth = WorthOf(no);
            var isLast = no == MoneyItems[^1];
            if (money == 0 || !isLast && money <= ushort.MaxValue)
                continue;
            yield return new() { No = no, Count = (int)(money / worth), GotAt = Server.Now };
            money %= worth;
        }
        if (money > 0)
            throw new InvalidDataException("Money cannot be sent: MailMoneyItems in the table Consts names nothing that stands for it in a letter.");
    }
}
