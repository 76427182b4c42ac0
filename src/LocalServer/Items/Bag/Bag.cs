using static ServerApiResult;

namespace LocalServer;

/// <summary>Adds items to a player's bag and removes them, and tells the client when the bag becomes full.</summary>
public sealed partial class Bag(Player player)
{
    // Whether the client was last told that the bag is full; null if nothing was sent since the player entered the current map.
    bool? _wasFull;

    Server Server => player.Session.Server;

    /// <summary>
    /// Finds an item in the bag, or in the furniture storage if it is furniture. Furniture can be used and given away from there as other
    /// items from the bag.
    /// </summary>
    /// <param name="uid">Unique ID of the item.</param>
    /// <param name="others">Further inventories to search.</param>
    public Item? Find(long uid, params InventoryType[] others) => Server.Items.Find(player.Character, uid) is { } item
        && (IsBag((InventoryType)item.Place) || others.Contains((InventoryType)item.Place)) ? item : null;

    /// <summary>Whether an inventory counts as the bag: the bag itself or, for furniture, the furniture storage.</summary>
    public static bool IsBag(InventoryType? place) => place is InventoryType.BAG or InventoryType.MYROOM_FURNITURE;

    /// <summary>The player's newest item of a kind.</summary>
    public Item? Last(ItemElement kind) => Server.Items.In((int)PlaceOf(kind, InventoryType.BAG), player.Character).FindLast(item => item.No == kind.itemNo);

    /// <summary>Adds items. If they do not fit, <see cref="Refusal"/> contains the reason.</summary>
    public bool Add(ItemElement kind, int count, InventoryType place = InventoryType.BAG)
    {
        Refusal = Put(Server, player.Character, place, kind, count);
        // Adding items never frees a slot, so nothing has to be sent if the client already knows that the bag is full.
        if (_wasFull != true)
            ShowRoom();
        return Refusal == GAMEAPIRESULT_OK;
    }

    /// <summary>Removes items from a stack; an empty stack is deleted.</summary>
    public void Take(Item item, int count)
    {
        item.Count -= count;
        Save(item);
    }

    /// <summary>Saves an item that was changed or has left the bag.</summary>
    public void Save(Item item)
    {
        Server.Items.Save(item);
        ShowRoom();
    }

    /// <summary>
    /// Moves items of a stack to another inventory. Returns the stack that contains them there; null if they do not fit. A stack that is
    /// moved as a whole keeps its unique ID.
    /// </summary>
    public Item? Carry(Item item, int count, InventoryType place)
    {
        var kind = Server.Tables.itemData.Find(item.No);
        if (kind is not null)
            place = PlaceOf(kind, place);
        var items = Server.Items.In((int)place, player.Character);
        var most = kind is null ? 1 : MostOnPile(Server, player.Character, kind, place);
        Refusal = GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        if (kind is not null && place == InventoryType.BAG && IsTooHeavy(Server, player.Character, kind, count))
        {
            Refusal = GAMEAPIRESULT_INVENTRY_WEIGHT_OVER;
            return null;
        }
        // Locked and unlocked items are kept in separate stacks.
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
            var part = New(Server, player.Character, place, kind, count, item.IsLocked);
            Server.Items.Add(part);
            Reduce();
            item = part;
        }
        else if (kind is not null && Put(Server, player.Character, place, kind, count, isLocked: item.IsLocked) == GAMEAPIRESULT_OK)
        {
            Reduce();
            item = Server.Items.In((int)place, player.Character).FindLast(other => other.No == kind.itemNo && other.IsLocked == item.IsLocked)!;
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

    /// <summary>Exchanges items and money for other items. If there is no room for the new items, nothing is exchanged.</summary>
    /// <param name="given">Stacks from which items are given, with the amounts.</param>
    /// <param name="got">Items that the player receives.</param>
    /// <param name="price">Price in gold, which the player must have.</param>
    /// <param name="overflow">Inventory for the new items if the bag cannot hold all of them. They are not divided, because players are
    /// told of only one inventory.</param>
    /// <returns>Inventory that received the last new item; null if nothing was exchanged.</returns>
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
    /// Puts an item into the bag unchanged. An item that was part of another one, such as a bead, keeps its former unique ID. Returns false
    /// if there is no room.
    /// </summary>
    public bool Restore(Item item)
    {
        if (Server.Tables.itemData.Find(item.No) is not { } kind)
            return false;
        Refusal = Check(Server, player.Character, InventoryType.BAG, kind, item.Count, weight: 0, item.IsLocked, out _);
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

    /// <summary>Whether an item is worn or in a case, so that it cannot be moved or used up.</summary>
    public bool IsHeld(Item item) => IsWorn(item) || item.Marks.Count > 0;

    /// <summary>Whether an item is worn, in a case or part of a saved set, so that it must not be used up.</summary>
    public bool IsInUse(Item item) => IsHeld(item)
        || player.Character.Sets.Values.Any(set => set.Equipment.Contains(item.Uid) || set.Costume.Contains(item.Uid));

    /// <summary>
    /// Stacks of an item that may be used up, because they are not locked, in use or upgraded. Stacks in the bag come first, then those in
    /// storage.
    /// </summary>
    public List<Item> Free(int no) => [.. new[] { InventoryType.BAG, InventoryType.GARAGE }
        .SelectMany(place => Server.Items.In((int)place, player.Character)).Where(item => item.No == no && item.IsPlain && !item.IsLocked && !IsHeld(item))];

    /// <summary>Chooses a number of items from several stacks, emptying one stack after the other. Does not take the items yet.</summary>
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

    /// <summary>
    /// Tells the client that items which the player has found did not fit into the bag. The bag then counts as full until something is
    /// removed from it.
    /// </summary>
    public void TellFull()
    {
        _wasFull = true;
        player.Session.Send(new InventoryNotifyFullResponsePacket());
    }

    /// <summary>Tells the client whether the bag is full, if that has changed.</summary>
    public void ShowRoom()
    {
        var stacks = Server.Items.CountStacks((int)InventoryType.BAG, player.Character);
        var isFull = stacks >= Places(Server, player.Character, InventoryType.BAG) || Weight >= MostWeight(player.Character, Server);
        if (isFull == _wasFull)
            return;
        _wasFull = isFull;
        player.Session.Send(isFull ? new BagFullIconNotifyResponsePacket() : new BagFreeIconNotifyResponsePacket());
        if (!isFull)
            player.Session.Send(new InventoryNotifyReduceResponsePacket());
    }
}
