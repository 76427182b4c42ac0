namespace LocalServer;

/// <summary>Puts things into a player's bag and takes them out, and tells the client when it becomes full.</summary>
public sealed class Bag(Player player)
{
    public const int Capacity = 100;

    bool wasFull;

    Server Server => player.Session.Server;

    public Item? Find(long uid) => Server.Items.Find(player.Character, uid) is { Place: (int)InventoryType.BAG } item ? item : null;

    public bool Add(ItemElement kind, int count)
    {
        var isIn = Add(Server, player.Character, InventoryType.BAG, kind, count);
        ShowRoom();
        return isIn;
    }

    /// <summary>Takes some of an item away; the whole pile may go.</summary>
    public void Take(Item item, int count)
    {
        item.Count -= count;
        Server.Items.Save(item);
        ShowRoom();
    }

    /// <summary>Carries some of a pile to another place; what goes as a whole keeps its number. Tells the pile on which it lies there, if it fits.</summary>
    public Item? Carry(Item item, int count, InventoryType place)
    {
        var kind = Server.Tables.itemData.Find(item.No);
        var items = Server.Items.In((int)place, player.Character);
        if (count == item.Count && items.Count < Capacity && !items.Exists(other => other.No == item.No && other.Count < kind?.maxStack))
        {
            item.Place = (int)place;
            Server.Items.Save(item);
        }
        else if (kind != null && Add(Server, player.Character, place, kind, count))
        {
            item.Count -= count;
            Server.Items.Save(item);
            item = Server.Items.In((int)place, player.Character).FindLast(other => other.No == kind.itemNo)!;
        }
        else
            return null;
        ShowRoom();
        return item;
    }

    public bool IsWorn(Item item) => player.Character.Equipment.ContainsValue(item.Uid);

    /// <summary>Adds to the piles that are there, then makes new ones. What does not fit as a whole stays out.</summary>
    public static bool Add(Server server, Character owner, InventoryType place, ItemElement kind, int count)
    {
        var (items, most) = (server.Items.In((int)place, owner), Math.Max(kind.maxStack, 1));
        var piles = items.FindAll(item => item.No == kind.itemNo && item.Count < most);
        var rest = count - piles.Sum(pile => (long)most - pile.Count);
        if (rest > (long)(Capacity - items.Count) * most)
            return false;
        server.Database.Together(() =>
        {
            foreach (var pile in piles.TakeWhile(_ => count > 0))
            {
                var part = Math.Min(most - pile.Count, count);
                pile.Count += part;
                count -= part;
                server.Items.Save(pile);
            }
            for (; count > 0; count -= most)
                server.Items.Add(new() { Owner = owner.No, Place = (int)place, No = kind.itemNo, Count = Math.Min(count, most) });
        });
        return true;
    }

    void ShowRoom()
    {
        var isFull = Server.Items.In((int)InventoryType.BAG, player.Character).Count >= Capacity;
        if (isFull == wasFull)
            return;
        wasFull = isFull;
        player.Session.Send(isFull ? new BagFullIconNotifyResponsePacket() : new BagFreeIconNotifyResponsePacket());
    }
}
