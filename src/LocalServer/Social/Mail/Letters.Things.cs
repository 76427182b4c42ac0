using static ServerApiResult;

namespace LocalServer;

// What lies in letters. It belongs to nobody until it is taken out.
public sealed partial class Letters
{
    /// <summary>
    /// Sends things and money from the town, however full the box is. A letter holds one kind of thing, so that several make several letters.
    /// Call it in the same <see cref="Database.Transact"/> as whatever the character gets them for.
    /// </summary>
    /// <param name="things">New ones, or some that lay elsewhere: these stay what they have become.</param>
    public void Send(Character reader, Words title, Words text, IEnumerable<Item>? things = null, long money = 0)
    {
        Item?[] contents = [.. things ?? [], .. Coins(money)];
        Server.Database.Transact(() =>
        {
            foreach (var thing in contents.DefaultIfEmpty(null))
            {
                // The last one lies on top.
                var letter = OfTown(reader, MailGroup.GmPerson, title, thing == contents.LastOrDefault() ? text : Texts.AnotherLetter);
                // Otherwise several letters would look the same.
                if (contents.Length > 1)
                    letter.Title += $": {Server.Names.Of(thing!.No, LanguageOf(reader))}";
                Put(letter, thing);
            }
        });
        Server.Presence.Notify(reader.No, "notify_gm_mail_recieve");
    }

    /// <summary>Delivers a letter, with a thing that is new or lay elsewhere.</summary>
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

    /// <param name="player">Who takes it.</param>
    /// <param name="letter">Where it lies.</param>
    /// <param name="amount">How many of it; 0 for all.</param>
    /// <param name="place">Where it goes.</param>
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
        // What lasts for a while begins when it is unpacked. Between friends it goes on, or it would last for ever.
        if (letter.Group is MailGroup.Shop or MailGroup.GmPerson)
            thing.GotAt = Server.Now;
        return player.Bag.Carry(thing, count, place) is not null ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    // It is heard as soon as it is out. A second one is a thing like others.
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

    // Clients count up to 65,535 of a thing, so that larger sums need larger pieces.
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
