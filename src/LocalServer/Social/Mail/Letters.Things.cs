using static ServerApiResult;

namespace LocalServer;

// Items attached to letters. They have no owner until the receiver takes them.
public sealed partial class Letters
{
    /// <summary>
    /// Sends items and gold in the name of the town, even if the letter box is full. A letter contains only one kind of item, so several
    /// kinds are sent in several letters. Has to be called in the same <see cref="Database.Transact"/> as the event that is rewarded.
    /// </summary>
    /// <param name="things">New items, or stored items, which keep all their improvements.</param>
    public void Send(Character reader, Words title, Words text, IEnumerable<Item>? things = null, long money = 0)
    {
        // News is not repeated before the player has read it, because others could fill the letter box with it.
        if (things is null && money == 0 && IsUnread(OfTown(reader, MailGroup.GmPerson, title, text), reader))
            return;
        Item?[] contents = [.. things ?? [], .. Coins(money)];
        Server.Database.Transact(() =>
        {
            foreach (var thing in contents.DefaultIfEmpty(null))
            {
                // If there are several letters, the last one contains the text, because clients show it on top.
                var letter = OfTown(reader, MailGroup.GmPerson, title, thing == contents.LastOrDefault() ? text : Texts.AnotherLetter);
                // Adds the name of the item to the title, because several letters would have the same title otherwise.
                if (contents.Length > 1)
                    letter.Title += $": {Server.Names.Of(thing!.No, LanguageOf(reader))}";
                Put(letter, thing);
            }
        });
        Server.Presence.Notify(reader.No, "notify_gm_mail_recieve");
    }

    /// <summary>Stores a letter with an attached item. The item may be new or come from another inventory.</summary>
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

    /// <param name="player">Player who takes the item.</param>
    /// <param name="letter">Letter to which it is attached.</param>
    /// <param name="amount">Number of pieces; 0 for all.</param>
    /// <param name="place">Inventory that receives them.</param>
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
        // If an item with a limited duration comes from the shop or the town, its time starts when it is taken out of the letter. In
        // letters between friends the time continues, because sending the item back and forth would extend it forever otherwise.
        if (letter.Group is MailGroup.Shop or MailGroup.GmPerson)
            thing.GotAt = Server.Now;
        return player.Bag.Carry(thing, count, place) is not null ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    // An item with a voice unlocks the voice as soon as it is taken out of the letter. If the account already has the voice, the item goes
    // into the bag like any other.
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

    // Clients can show at most 65,535 pieces of an item, so larger sums are sent as coins of higher value.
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
