using static ServerApiResult;

namespace LocalServer;

// How much it holds, and the garage and other places where characters keep things. Only a bag can be too heavy.
public partial class Bag
{
    /// <summary>How much fits into a place that does not grow.</summary>
    public const int Capacity = 100;

    const int GaragePile = 999;

    /// <summary>Why the last thing did not fit.</summary>
    public ServerApiResult Refusal { get; private set; }

    /// <summary>What all that is in it weighs.</summary>
    public int Weight => Server.Items.Amounts((int)InventoryType.BAG, player.Character)
        .Sum(pile => (Server.Tables.itemData.Find(pile.No)?.weight ?? 0) * pile.Count);

    public bool HasRoom(ItemElement kind, int count, InventoryType place = InventoryType.BAG) =>
        Check(Server, player.Character, place, kind, count, weight: 0, out _) == GAMEAPIRESULT_OK;

    /// <summary>How many piles somebody can keep at a place.</summary>
    public static int Places(Server server, Character owner, InventoryType place) => place switch
    {
        InventoryType.BAG => BagSize.Places.Of(owner, server),
        InventoryType.GARAGE => BagSize.GaragePlaces.Of(owner, server),
        InventoryType.AVATAR_GARAGE => Closet.Capacity,
        // What came with a house can never be sold, and takes up no room.
        InventoryType.MYROOM_FURNITURE => BagSize.Storeroom.Of(owner, server) + server.Items.In((int)place, owner).Count(item => item.BoundTo != 0),
        _ => Capacity,
    };

    /// <summary>Adds to the piles that are there, then makes new ones. What does not fit as a whole stays out.</summary>
    public static bool Add(Server server, Character owner, InventoryType place, ItemElement kind, int count) =>
        Put(server, owner, place, kind, count) == GAMEAPIRESULT_OK;

    /// <param name="server">The server.</param>
    /// <param name="owner">Whose bag it is.</param>
    /// <param name="place">Where it goes.</param>
    /// <param name="kind">What comes.</param>
    /// <param name="count">How many.</param>
    /// <param name="weight">What the bag weighed before its owner gave something for this. It may become so heavy again.</param>
    static ServerApiResult Put(Server server, Character owner, InventoryType place, ItemElement kind, int count, int weight = 0)
    {
        place = PlaceOf(kind, place);
        var result = Check(server, owner, place, kind, count, weight, out var piles);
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
                server.Items.Add(New(server, owner, place, kind, Math.Min(count, most)));
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Adds something that its owner takes into the hand at once, however full the bag is.</summary>
    public void Hand(ItemElement kind)
    {
        Server.Items.Add(New(Server, player.Character, InventoryType.BAG, kind, 1));
        ShowRoom();
    }

    static Item New(Server server, Character owner, InventoryType place, ItemElement kind, int count) => new()
    {
        Owner = owner.No, Place = (int)place, No = kind.itemNo, Count = count, GotAt = server.Now,
        Options = ItemWorth.Draw(kind, server.Random), RefineLevel = kind.defaultRefineCount,
    };

    // Only from the storeroom does furniture come into a home.
    static InventoryType PlaceOf(ItemElement kind, InventoryType wished) =>
        wished == InventoryType.BAG && kind.isFurniture ? InventoryType.MYROOM_FURNITURE : wished;

    static ServerApiResult Check(Server server, Character owner, InventoryType place, ItemElement kind, int count, int weight, out List<Item> piles)
    {
        place = PlaceOf(kind, place);
        var items = server.Items.In((int)place, owner);
        var most = MostOnPile(server, owner, kind, place);
        piles = [.. items.Where(item => item.No == kind.itemNo && item.Count < most).OrderBy(item => item.IsLocked)];
        var forNewPiles = count - piles.Sum(pile => (long)most - pile.Count);
        // What makes a bag larger finds its way into a full one.
        var isPocket = place == InventoryType.BAG && kind.itemsubKind == BagSize.Places.Expansion;
        // More than fits may be there already. Piles go on growing all the same.
        var freePlaces = Math.Max(Places(server, owner, place) - items.Count, 0L) + (isPocket ? 1 : 0);
        if (forNewPiles > freePlaces * most)
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        return place == InventoryType.BAG && IsTooHeavy(server, owner, items, kind, count, weight) ? GAMEAPIRESULT_INVENTRY_WEIGHT_OVER : GAMEAPIRESULT_OK;
    }

    static int MostOnPile(Server server, Character owner, ItemElement kind, InventoryType place) =>
        kind.maxStack <= 1 ? 1
        : place == InventoryType.GARAGE ? GaragePile + BagSize.GaragePiles.Of(owner, server)
        : place == InventoryType.BAG ? kind.maxStack + BagSize.Piles.Of(owner, server)
        : kind.maxStack;

    /// <summary>What somebody can carry: by the straps of his bag, by courses, and by the beads in his runes.</summary>
    public static int MostWeight(Character owner, Server server) => BagSize.Weight.Of(owner, server) + server.Get<RuneCase>().Weight(owner);

    // Weightless things can always be carried, and things in the bag stay there, however heavy they are.
    static bool IsTooHeavy(Server server, Character owner, List<Item> items, ItemElement kind, int count, int weight = 0) =>
        kind.weight > 0 && WeightOf(server, items) + (long)kind.weight * count > Math.Max(MostWeight(owner, server), weight);

    static int WeightOf(Server server, List<Item> items) => items.Sum(item => (server.Tables.itemData.Find(item.No)?.weight ?? 0) * item.Count);
}
