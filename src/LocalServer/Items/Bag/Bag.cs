using static ServerApiResult;

namespace LocalServer;

/// <summary>Puts things into a player's bag and takes them out, and tells the client when it becomes full.</summary>
public sealed partial class Bag(Player player)
{
    // Unknown until the client was told in this field.
    bool? _wasFull;

    Server Server => player.Session.Server;

    /// <summary>Something in the bag. Furniture lies in the storeroom instead, and can be used and given away from there in the same ways.</summary>
    /// <param name="uid">Its own number.</param>
    /// <param name="others">Where else it may lie.</param>
    public Item? Find(long uid, params InventoryType[] others) => Server.Items.Find(player.Character, uid) is { } item
        && (IsBag((InventoryType)item.Place) || others.Contains((InventoryType)item.Place)) ? item : null;

    /// <summary>Whether something is where it belongs: in the bag, or, if it is furniture, in the storeroom.</summary>
    public static bool IsBag(InventoryType? place) => place is InventoryType.BAG or InventoryType.MYROOM_FURNITURE;

    /// <summary>What came last of a kind.</summary>
    public Item? Last(ItemElement kind) => Server.Items.In((int)PlaceOf(kind, InventoryType.BAG), player.Character).FindLast(item => item.No == kind.itemNo);

    /// <summary>Adds something, or tells in <see cref="Refusal"/> why it does not fit.</summary>
    public bool Add(ItemElement kind, int count, InventoryType place = InventoryType.BAG)
    {
        Refusal = Put(Server, player.Character, place, kind, count);
        // What comes in makes no room.
        if (_wasFull != true)
            ShowRoom();
        return Refusal == GAMEAPIRESULT_OK;
    }

    /// <summary>Takes some of an item away; the whole pile may go.</summary>
    public void Take(Item item, int count)
    {
        item.Count -= count;
        Save(item);
    }

    /// <summary>Keeps an item that changed, or that left the bag.</summary>
    public void Save(Item item)
    {
        Server.Items.Save(item);
        ShowRoom();
    }

    /// <summary>Carries some of a pile to another place; what goes as a whole keeps its number. Tells the pile on which it lies there, if it fits.</summary>
    public Item? Carry(Item item, int count, InventoryType place)
    {
        var kind = Server.Tables.itemData.Find(item.No);
        if (kind is not null)
            place = PlaceOf(kind, place);
        var items = Server.Items.In((int)place, player.Character);
        var most = kind is null ? 1 : MostOnPile(Server, player.Character, kind, place);
        Refusal = GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        if (kind is not null && place == InventoryType.BAG && IsTooHeavy(Server, player.Character, items, kind, count))
        {
            Refusal = GAMEAPIRESULT_INVENTRY_WEIGHT_OVER;
            return null;
        }
        // What is locked stays apart from the rest, as long as there is a place for it.
        if (items.Where(other => other.No == item.No && other.IsLocked == item.IsLocked && other.Count + count <= most).MinBy(other => other.Count) is { } pile)
        {
            pile.Count += count;
            Server.Items.Save(pile);
            Reduce();
            item = pile;
        }
        else if (count == item.Count && count <= most && items.Count < Places(Server, player.Character, place))
        {
            item.Place = (int)place;
            Server.Items.Save(item);
        }
        else if (kind is not null && count <= most && items.Count < Places(Server, player.Character, place))
        {
            var part = New(Server, player.Character, place, kind, count);
            part.IsLocked = item.IsLocked;
            Server.Items.Add(part);
            Reduce();
            item = part;
        }
        else if (kind is not null && Add(Server, player.Character, place, kind, count))
        {
            Reduce();
            var joined = Server.Items.In((int)place, player.Character).FindAll(other => other.No == kind.itemNo);
            foreach (var other in joined.Where(other => item.IsLocked && !other.IsLocked))
            {
                other.IsLocked = true;
                Server.Items.Save(other);
            }
            item = joined[^1];
        }
        else
            return null;
        ShowRoom();
        return item;

        void Reduce()
        {
            item.Count -= count;
            Server.Items.Save(item);
        }
    }

    /// <summary>Gives things away for others, and money: all of it happens, or nothing, when there is no room.</summary>
    /// <param name="given">How many of which piles go.</param>
    /// <param name="got">What comes.</param>
    /// <param name="price">What it costs; the player has that much.</param>
    /// <param name="overflow">Takes what comes when the bag cannot hold all of it: players are told of one place.</param>
    /// <returns>Where the last thing lies.</returns>
    public InventoryType? Trade(IEnumerable<(Item pile, int count)> given, IEnumerable<(ItemElement kind, int count)> got, long price = 0, InventoryType? overflow = null)
    {
        var owner = player.Character;
        var place = InventoryType.BAG;
        var weight = Weight;
        (ItemElement kind, int count)[] things = [.. got];
        var isDone = Server.Database.TryTransact(() =>
        {
            foreach (var (pile, count) in given)
            {
                pile.Count -= count;
                Server.Items.Save(pile);
            }
            if (!Server.Database.TryTransact(() => Array.TrueForAll(things, IsInBag)) && !Array.TrueForAll(things, IsElsewhere))
                return false;
            if (price == 0)
                return true;
            owner.Money -= price;
            Server.Characters.Save(owner);
            return true;
        });
        ShowRoom();
        return isDone ? place : null;

        bool IsInBag((ItemElement kind, int count) thing)
        {
            place = PlaceOf(thing.kind, InventoryType.BAG);
            Refusal = Put(Server, owner, place, thing.kind, thing.count, weight);
            return Refusal == GAMEAPIRESULT_OK;
        }

        bool IsElsewhere((ItemElement kind, int count) thing) => overflow is { } other
            && (thing.kind.isDeposit == 0 ? IsInBag(thing) : Add(Server, owner, place = other, thing.kind, thing.count));
    }

    /// <summary>Puts a thing into the bag as it is: one that was part of another has its number still. False without room.</summary>
    public bool Restore(Item item)
    {
        if (Server.Tables.itemData.Find(item.No) is not { } kind)
            return false;
        Refusal = Check(Server, player.Character, InventoryType.BAG, kind, item.Count, weight: 0, out _);
        if (Refusal != GAMEAPIRESULT_OK)
            return false;
        item.Owner = player.Character.No;
        item.Place = (int)InventoryType.BAG;
        item.GotAt = Server.Now;
        if (item.Uid == 0)
            Server.Items.Add(item);
        else
            Server.Items.Restore(item);
        return true;
    }

    public bool IsWorn(Item item) => player.Character.Worn.ContainsValue(item.Uid) || player.Character.Costume.ContainsValue(item.Uid);

    /// <summary>Whether an item is worn or counts in a case, so that it must stay.</summary>
    public bool IsHeld(Item item) => IsWorn(item) || item.Marks.Count > 0;

    /// <summary>Whether it also must not be used up because it belongs to a set.</summary>
    public bool IsInUse(Item item) => IsHeld(item)
        || player.Character.Sets.Values.Any(set => set.Equipment.Contains(item.Uid) || set.Costume.Contains(item.Uid));

    /// <summary>The piles of an item that nobody would miss, since they are neither locked nor worn nor improved: in the bag first, then in the garage.</summary>
    public List<Item> Free(int no) => [.. new[] { InventoryType.BAG, InventoryType.GARAGE }
        .SelectMany(place => Server.Items.In((int)place, player.Character)).Where(item => item.No == no && item.IsPlain && !item.IsLocked && !IsHeld(item))];

    /// <summary>Says how many items come from which of several piles, one pile after the other. Nothing is taken yet.</summary>
    public static List<(Item pile, int count)> Choose(IEnumerable<Item> piles, int count)
    {
        var chosen = new List<(Item pile, int count)>();
        foreach (var pile in piles.TakeWhile(_ => count > 0))
        {
            var part = Math.Min(pile.Count, count);
            chosen.Add((pile, part));
            count -= part;
        }
        return chosen;
    }

    /// <summary>Says that a find did not fit, which holds until something leaves the bag.</summary>
    public void TellFull()
    {
        _wasFull = true;
        player.Session.Send(new InventoryNotifyFullResponsePacket());
    }

    /// <summary>Shows whether the bag is full, if the client does not know it yet.</summary>
    public void ShowRoom()
    {
        var items = Server.Items.In((int)InventoryType.BAG, player.Character);
        var isFull = items.Count >= Places(Server, player.Character, InventoryType.BAG) || WeightOf(Server, items) >= MostWeight(player.Character, Server);
        if (isFull == _wasFull)
            return;
        _wasFull = isFull;
        player.Session.Send(isFull ? new BagFullIconNotifyResponsePacket() : new BagFreeIconNotifyResponsePacket());
        if (!isFull)
            player.Session.Send(new InventoryNotifyReduceResponsePacket());
    }
}
