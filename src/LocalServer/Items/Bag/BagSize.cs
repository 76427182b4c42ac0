using static ItemElement;

namespace LocalServer;

/// <summary>
/// A limit that players can raise, such as the number of slots in the bag or the number of accessories. Its starting value is a constant in
/// the tables. Items raise it, up to a maximum that is another constant.
/// </summary>
/// <param name="expansion">Kind of items that raise the limit.</param>
/// <param name="start">Constant with the starting value.</param>
/// <param name="most">Constant with the largest possible increase.</param>
/// <param name="perk">Increase by paid subscriptions, calculated from the flags of the active ones.</param>
public sealed class BagSize(NewItemSubKind expansion, Func<ConstData, int> start, Func<ConstData, int> most, Func<int, GlobalResources, int>? perk = null)
{
    public static readonly BagSize
        Places = new(NewItemSubKind.BAG_LIMIT_EXPAND, rules => rules.bagLimitBase, rules => rules.bagLimitExtendMax, PayingCourseInfo.GetBagFrameAddValue),
        Weight = new(NewItemSubKind.WEIGHT_LIMIT_EXPAND, rules => rules.bagWeightBase, rules => rules.bagWeightExtendMax, PayingCourseInfo.GetBagLimitWeightAddValue),
        Piles = new(NewItemSubKind.BAG_ITEM_STACK_EXPAND, rules => rules.bagStackDefaultExtend, rules => rules.bagStackExtendMax, PayingCourseInfo.GetBagItemStackAddValue),
        GaragePlaces = new(NewItemSubKind.GARAGE_LIMIT_EXPAND, rules => rules.garageLimitBase, rules => rules.garageLimitExtendMax),
        GaragePiles = new(NewItemSubKind.GARAGE_ITEM_STACK_EXPAND, rules => rules.garageStackDefaultExtend, rules => rules.garageStackExtendMax,
            PayingCourseInfo.GetGarageItemStackAddValue),
        Accessories = new(NewItemSubKind.ACCESSORY_FRAME_EXPAND, rules => rules.equipAccessoriesBase, rules => rules.equipAccessoriesExtendMax),
        Extras = new(NewItemSubKind.AVATAR_ACCESSORY_FRAME_EXPAND, rules => rules.avatarAccessoriesBase, rules => rules.avatarAccessoriesExtendMax),
        MoreExtras = new(NewItemSubKind.AVATAR_ACCESSORY_FRAME_EXPAND_678, rules => rules.avatarMoreAccessoriesBase, rules => rules.avatarMoreAccessoriesExtendMax),
        Benches = new(NewItemSubKind.CreateFurnitureExtend, rules => rules.homeBenchesBase, rules => rules.homeBenchesExtendMax),
        Storeroom = new(NewItemSubKind.MY_ROOM_FURNITURE_GARAGE_EXPAND, rules => rules.homeStoreroomBase, rules => rules.homeStoreroomExtendMax);

    public static BagSize[] All => [Places, Weight, Piles, GaragePlaces, GaragePiles, Accessories, Extras, MoreExtras, Benches, Storeroom];

    public NewItemSubKind Expansion => expansion;

    public int Of(Character character, Server server) => OwnOf(character, server) + PerkOf(character, server);

    /// <summary>The limit without the increase by subscriptions. Used for messages to which clients add that increase themselves.</summary>
    public int OwnOf(Character character, Server server) => start(server.Tables.constData) + Growth(character);

    public int PerkOf(Character character, Server server) => perk?.Invoke(server.Get<Courses>().Of(character), server.Tables) ?? 0;

    /// <summary>Amount by which a character has raised the limit with items so far.</summary>
    public int Growth(Character character) => character.Expansions.GetValueOrDefault(expansion);

    /// <summary>Raises the limit; returns false if it would exceed the maximum.</summary>
    public bool Grow(Character character, int step, Server server)
    {
        var growth = Growth(character) + step;
        if (step < 1 || growth > most(server.Tables.constData))
            return false;
        character.Expansions[expansion] = growth;
        server.Characters.Save(character);
        return true;
    }
}
