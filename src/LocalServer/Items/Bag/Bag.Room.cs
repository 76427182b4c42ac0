using static ServerApiResult;

namespace LocalServer;

// How much it holds, and the garage and other places where characters keep things. Only a bag can be too heavy.
public sealed partial class Bag
{
    /// <summary>So much fits into what does not grow.</summary>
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
        InventoryType.MYROOM_FURNITURE => BagSize.Storeroom.Of(owner, server),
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
        var result = Check(server, owner, place, kind, count, weight, out var piles);
        if (result != GAMEAPIRESULT_OK)
            return result;
        var most = MostOnPile(server, owner, kind, place);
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
                server.Items.Add(new() { Owner = owner.No, Place = (int)place, No = kind.itemNo, Count = Math.Min(count, most), GotAt = server.Now });
        });
        return GAMEAPIRESULT_OK;
    }

    static ServerApiResult Check(Server server, Character owner, InventoryType place, ItemElement kind, int count, int weight, out List<Item> piles)
    {
        var (items, most) = (server.Items.In((int)place, owner), MostOnPile(server, owner, kind, place));
        piles = items.FindAll(item => item.No == kind.itemNo && item.Count < most);
        return count - piles.Sum(pile => (long)most - pile.Count) > (long)(Places(server, owner, place) - items.Count) * most ? GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW
            : place == InventoryType.BAG && IsTooHeavy(server, owner, items, kind, count, weight) ? GAMEAPIRESULT_INVENTRY_WEIGHT_OVER
            : GAMEAPIRESULT_OK;
    }

    static int MostOnPile(Server server, Character owner, ItemElement kind, InventoryType place) =>
        kind.maxStack <= 1 ? 1
        : place == InventoryType.GARAGE ? GaragePile + BagSize.GaragePiles.Of(owner, server)
        : place == InventoryType.BAG ? kind.maxStack + BagSize.Piles.Of(owner, server)
        : kind.maxStack;

    // What weighs nothing always can be carried, and what is in the bag stays there, however heavy it is.
    static bool IsTooHeavy(Server server, Character owner, List<Item> items, ItemElement kind, int count, int weight = 0) =>
        kind.weight > 0 && WeightOf(server, items) + (long)kind.weight * count > Math.Max(BagSize.Weight.Of(owner, server), weight);

    static int WeightOf(Server server, List<Item> items) => items.Sum(item => (server.Tables.itemData.Find(item.No)?.weight ?? 0) * item.Count);
}
