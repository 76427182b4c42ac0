using static ItemElement;

namespace LocalServer;

/// <summary>One measure of how much characters can keep, or wear at once. It starts at a constant and grows by what they use on it, up to another one.</summary>
/// <param name="expansion">The kind of things that let it grow.</param>
/// <param name="start">The constant at which it starts.</param>
/// <param name="most">The constant that says by how much it can grow.</param>
/// <param name="perk">What paid courses add, by their flags.</param>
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

    /// <summary>What it is without paid courses; clients add their part where they speak of piles.</summary>
    public int OwnOf(Character character, Server server) => start(server.Tables.constData) + Growth(character);

    public int PerkOf(Character character, Server server) => perk?.Invoke(server.Get<Courses>().Of(character), server.Tables) ?? 0;

    /// <summary>By how much it has grown.</summary>
    public int Growth(Character character) => character.Expansions.GetValueOrDefault(expansion);

    /// <summary>Makes it larger; false when it would be larger than it can be.</summary>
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
