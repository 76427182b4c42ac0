using static ItemElement;

namespace LocalServer;

/// <summary>One measure of how much characters can keep, or wear at once. It starts at a constant and grows by what they use on it, up to another one.</summary>
/// <param name="expansion">The kind of things that let it grow.</param>
/// <param name="start">The constant at which it starts.</param>
/// <param name="usualStart">What that is without the constant.</param>
/// <param name="most">The constant that says by how much it can grow.</param>
/// <param name="perk">What paid courses add, by their flags.</param>
public sealed class BagSize(NewItemSubKind expansion, string start, int usualStart, string most, Func<int, GlobalResources, int>? perk = null)
{
    public static readonly BagSize
        Places = new(NewItemSubKind.BAG_LIMIT_EXPAND, "BagLimitBase", 100, "BagLimitExtendMax", PayingCourseInfo.GetBagFrameAddValue),
        Weight = new(NewItemSubKind.WEIGHT_LIMIT_EXPAND, "BagWeightBase", 1000, "BagWeightExtendMax", PayingCourseInfo.GetBagLimitWeightAddValue),
        Piles = new(NewItemSubKind.BAG_ITEM_STACK_EXPAND, "BagStackDefaultExtend", 0, "BagStackExtendMax", PayingCourseInfo.GetBagItemStackAddValue),
        GaragePlaces = new(NewItemSubKind.GARAGE_LIMIT_EXPAND, "GarageLimitBase", 100, "GarageLimitExtendMax"),
        GaragePiles = new(NewItemSubKind.GARAGE_ITEM_STACK_EXPAND, "GarageStackDefaultExtend", 0, "GarageStackExtendMax", PayingCourseInfo.GetGarageItemStackAddValue),
        Accessories = new(NewItemSubKind.ACCESSORY_FRAME_EXPAND, "EquipAccessoriesBase", 4, "EquipAccessoriesExtendMax"),
        Extras = new(NewItemSubKind.AVATAR_ACCESSORY_FRAME_EXPAND, "AvatarAccessoriesBase", 4, "AvatarAccessoriesExtendMax"),
        MoreExtras = new(NewItemSubKind.AVATAR_ACCESSORY_FRAME_EXPAND_678, "AvatarMoreAccessoriesBase", 0, "AvatarMoreAccessoriesExtendMax"),
        Benches = new(NewItemSubKind.CreateFurnitureExtend, "HomeBenchesBase", 0, "HomeBenchesExtendMax"),
        Storeroom = new(NewItemSubKind.MY_ROOM_FURNITURE_GARAGE_EXPAND, "HomeStoreroomBase", 100, "HomeStoreroomExtendMax");

    public static BagSize[] All => [Places, Weight, Piles, GaragePlaces, GaragePiles, Accessories, Extras, MoreExtras, Benches, Storeroom];

    public NewItemSubKind Expansion => expansion;

    public int Of(Character character, Server server) => OwnOf(character, server) + PerkOf(character, server);

    /// <summary>What it is without paid courses; clients add their part where they speak of piles.</summary>
    public int OwnOf(Character character, Server server) => server.Tables.constData.GetValue(start, usualStart) + Growth(character);

    public int PerkOf(Character character, Server server) => perk?.Invoke(server.Get<Courses>().Of(character), server.Tables) ?? 0;

    /// <summary>By how much it has grown.</summary>
    public int Growth(Character character) => character.Expansions.GetValueOrDefault(expansion);

    /// <summary>Makes it larger; false when it would be larger than it can be.</summary>
    public bool Grow(Character character, int step, Server server)
    {
        var growth = Growth(character) + step;
        if (step < 1 || growth > server.Tables.constData.GetValue(most, 0))
            return false;
        character.Expansions[expansion] = growth;
        server.Characters.Save(character);
        return true;
    }
}
