using static ServerApiResult;

namespace LocalServer;

// Free room in the bag, the storage and other inventories. Only the bag has a weight limit.
public partial class Bag
{
    /// <summary>Number of slots in an inventory that cannot be enlarged.</summary>
    public const int Capacity = 100;

    const int GaragePile = 999;

    /// <summary>Reason why the last item could not be added.</summary>
    public ServerApiResult Refusal { get; private set; }

    /// <summary>Total weight of the items in the bag.</summary>
    public int Weight => WeightOf(Server, player.Character);

    public bool HasRoom(ItemElement kind, int count, InventoryType place = InventoryType.BAG) =>
        Check(Server, player.Character, place, kind, count, weight: 0, isLocked: false, out _) == GAMEAPIRESULT_OK;

    /// <summary>Number of stacks that a character can keep in an inventory.</summary>
    public static int Places(Server server, Character owner, InventoryType place) => place switch
    {
        InventoryType.BAG => BagSize.Places.Of(owner, server),
        InventoryType.GARAGE => BagSize.GaragePlaces.Of(owner, server),
        InventoryType.AVATAR_GARAGE => Closet.Capacity,
        // Furniture that came with a house cannot be sold, so it does not use up a slot.
        InventoryType.MYROOM_FURNITURE => BagSize.Storeroom.Of(owner, server) + server.Items.In((int)place, owner).Count(item => item.BoundTo != 0),
        _ => Capacity,
    };

    /// <summary>
    /// Adds items, first to existing stacks, then as new ones. If not all of them fit, none are added. Locked stacks do not grow, because the
    /// new items could not be used there.
    /// </summary>
    public static bool Add(Server server, Character owner, InventoryType place, ItemElement kind, int count) =>
        Put(server, owner, place, kind, count) == GAMEAPIRESULT_OK;

    /// <param name="server">Server on which the owner plays.</param>
    /// <param name="owner">Owner of the inventory.</param>
    /// <param name="place">Inventory that receives the items.</param>
    /// <param name="kind">Kind of item.</param>
    /// <param name="count">Number of items.</param>
    /// <param name="weight">Weight of the bag before its owner gave something in exchange. The bag may reach this weight again, even if it
    /// is above the limit.</param>
    /// <param name="isLocked">Whether the items are locked. They only join stacks that are locked as well.</param>
    static ServerApiResult Put(Server server, Character owner, InventoryType place, ItemElement kind, int count, int weight = 0, bool isLocked = false)
    {
        place = PlaceOf(kind, place);
        var result = Check(server, owner, place, kind, count, weight, isLocked, out var piles);
        if (result != GAMEAPIRESULT_OK)
            return result;
        var most = MostOnPile(server, owner, kind, place);
        server.Database.Transact(() =>
        {
            foreach (var pile in piles.TakeWhile(_ => count > 0))
            {
                var part = Math.Min(most - pile.Count, count);
                pile.Count += part;
                count -= part;
                server.Items.Save(pile);
            }
            for (; count > 0; count -= most)
                server.Items.Add(New(server, owner, place, kind, Math.Min(count, most), isLocked));
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Adds an item that will be worn at once, even if the bag is full.</summary>
    public void Hand(ItemElement kind)
    {
        Server.Items.Add(New(Server, player.Character, InventoryType.BAG, kind, 1));
        ShowRoom();
    }

    static Item New(Server server, Character owner, InventoryType place, ItemElement kind, int count, bool isLocked = false) => new()
    {
        Owner = owner.No, Place = (int)place, No = kind.itemNo, Count = count, IsLocked = isLocked, GotAt = server.Now,
        Options = ItemWorth.Draw(kind, server.Random), RefineLevel = kind.defaultRefineCount,
    };

    // Furniture always goes to the furniture storage instead of the bag, because players furnish their houses from there.
    static InventoryType PlaceOf(ItemElement kind, InventoryType wished) =>
        wished == InventoryType.BAG && kind.isFurniture ? InventoryType.MYROOM_FURNITURE : wished;

    static ServerApiResult Check(
        Server server, Character owner, InventoryType place, ItemElement kind, int count, int weight, bool isLocked, out List<Item> piles)
    {
        place = PlaceOf(kind, place);
        var most = MostOnPile(server, owner, kind, place);
        piles = server.Items.In((int)place, owner, kind.itemNo).FindAll(item => item.Count < most && item.IsLocked == isLocked);
        var forNewPiles = count - piles.Sum(pile => (long)most - pile.Count);
        // An item that enlarges the bag can be added even if the bag is full.
        var isPocket = place == InventoryType.BAG && kind.itemsubKind == BagSize.Places.Expansion;
        // Number of free slots. If there are already more stacks than slots, no new stack fits, but existing stacks can still grow.
        var freePlaces = Math.Max(Places(server, owner, place) - server.Items.CountStacks((int)place, owner), 0L) + (isPocket ? 1 : 0);
        if (forNewPiles > freePlaces * most)
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        return place == InventoryType.BAG && IsTooHeavy(server, owner, kind, count, weight) ? GAMEAPIRESULT_INVENTRY_WEIGHT_OVER : GAMEAPIRESULT_OK;
    }

    static int MostOnPile(Server server, Character owner, ItemElement kind, InventoryType place) =>
        kind.maxStack <= 1 ? 1
        : place == InventoryType.GARAGE ? GaragePile + BagSize.GaragePiles.Of(owner, server)
        : place == InventoryType.BAG ? kind.maxStack + BagSize.Piles.Of(owner, server)
        : kind.maxStack;

    /// <summary>
    /// Weight that a character can carry: the bag's own limit with its enlargements, and bonuses from subscriptions and from beads in
    /// runes.
    /// </summary>
    public static int MostWeight(Character owner, Server server) => BagSize.Weight.Of(owner, server) + server.Get<RuneCase>().Weight(owner);

    // Weightless items can always be added. Items that are already in the bag stay there, even if it is too heavy.
    static bool IsTooHeavy(Server server, Character owner, ItemElement kind, int count, int weight = 0) =>
        kind.weight > 0 && WeightOf(server, owner) + (long)kind.weight * count > Math.Max(MostWeight(owner, server), weight);

    static int WeightOf(Server server, Character owner) =>
        server.Items.Amounts((int)InventoryType.BAG, owner).Sum(pile => (server.Tables.itemData.Find(pile.No)?.weight ?? 0) * pile.Count);
}
