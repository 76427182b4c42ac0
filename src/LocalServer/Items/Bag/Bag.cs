using static ServerApiResult;

namespace LocalServer;

/// <summary>Adds items to a player's bag and takes them out, and tells the client when it becomes full.</summary>
public sealed partial class Bag(Player player)
{
    // Whether the client was last told that the bag is full; null until it was told in this field.
    bool? _wasFull;

    Server Server => player.Session.Server;

    /// <summary>
    /// Finds an item in the bag, or in the storeroom if it is furniture, which can be used and given away from there in the same ways.
    /// </summary>
    /// <param name="uid">Unique number of the item.</param>
    /// <param name="others">Further stores in which it may lie.</param>
    public Item? Find(long uid, params InventoryType[] others) => Server.Items.Find(player.Character, uid) is { } item
        && (IsBag((InventoryType)item.Place) || others.Contains((InventoryType)item.Place)) ? item : null;

    /// <summary>Whether a store counts as the bag: the bag itself or, for furniture, the storeroom.</summary>
    public static bool IsBag(InventoryType? place) => place is InventoryType.BAG or InventoryType.MYROOM_FURNITURE;

    /// <summary>The newest item of a kind.</summary>
    public Item? Last(ItemElement kind) => Server.Items.In((int)PlaceOf(kind, InventoryType.BAG), player.Character).FindLast(item => item.No == kind.itemNo);

    /// <summary>Adds items. If they do not fit, <see cref="Refusal"/> says why.</summary>
    public bool Add(ItemElement kind, int count, InventoryType place = InventoryType.BAG)
    {
        Refusal = Put(Server, player.Character, place, kind, count);
        // Adding items never frees a place, so nothing has to be sent if the client knows that the bag is full.
        if (_wasFull != true)
            ShowRoom();
        return Refusal == GAMEAPIRESULT_OK;
    }

    /// <summary>Takes items off a stack; an empty stack is deleted.</summary>
    public void Take(Item item, int count)
    {
        item.Count -= count;
        Save(item);
    }

    /// <summary>Saves an item that has changed or left the bag.</summary>
    public void Save(Item item)
    {
        Server.Items.Save(item);
        ShowRoom();
    }

    /// <summary>
    /// Moves items of a stack to another store and returns the stack on which they lie there; null if they do not fit. A stack that moves
    /// as a whole keeps its number.
    /// </summary>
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
        // Locked items are not mixed with unlocked ones, as long as there is a place for both.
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

    /// <summary>Exchanges items and money for other items. If there is no room for them, nothing is exchanged.</summary>
    /// <param name="given">Stacks from which items are given, with the amounts.</param>
    /// <param name="got">Items that the player gets.</param>
    /// <param name="price">Price in gold, which the player must have.</param>
    /// <param name="overflow">Store for the new items if the bag cannot hold all of them. They are not divided, since players are told of
    /// one place only.</param>
    /// <returns>Store of the last new item; null if nothing was exchanged.</returns>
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

    /// <summary>
    /// Puts an item into the bag unchanged. If it was part of another item, such as a bead, it still has its former number. Returns false
    /// if there is no room.
    /// </summary>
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

    /// <summary>Whether an item is worn or put into a case, so that it cannot be moved or used up.</summary>
    public bool IsHeld(Item item) => IsWorn(item) || item.Marks.Count > 0;

    /// <summary>Whether an item is worn, put into a case or part of a saved set, so that it must not be used up.</summary>
    public bool IsInUse(Item item) => IsHeld(item)
        || player.Character.Sets.Values.Any(set => set.Equipment.Contains(item.Uid) || set.Costume.Contains(item.Uid));

    /// <summary>
    /// Stacks of an item that may be used up, since they are neither locked nor in use nor improved: those in the bag first, then those in
    /// the storage.
    /// </summary>
    public List<Item> Free(int no) => [.. new[] { InventoryType.BAG, InventoryType.GARAGE }
        .SelectMany(place => Server.Items.In((int)place, player.Character)).Where(item => item.No == no && item.IsPlain && !item.IsLocked && !IsHeld(item))];

    /// <summary>Chooses a number of items from several stacks, one stack after the other. Nothing is taken yet.</summary>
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

    /// <summary>Tells the client that found items did not fit. The bag then counts as full until something leaves it.</summary>
    public void TellFull()
    {
        _wasFull = true;
        player.Session.Send(new InventoryNotifyFullResponsePacket());
    }

    /// <summary>Tells the client whether the bag is full, if that has changed.</summary>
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
