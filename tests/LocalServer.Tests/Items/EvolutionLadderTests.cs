using Equip;

namespace LocalServer;

/// <summary>Gear from the first level to the last: each evolution is a step up, and smiths improve all later gear.</summary>
public sealed class EvolutionLadderTests() : ServerTest(isGame: true)
{
    GlobalResources Tables => Server.Tables;

    /// <summary>
    /// Early gear is soon replaced. Later gear that smiths refuse would be weaker than an improved old piece, so that players could not use
    /// it.
    /// </summary>
    [Fact]
    public void AllGearFromLevel16CanBeImprovedBySmiths() => Assert.Empty(Tables.itemData.values
        .Where(gear => gear is { isArousalPossibleEquipType: true, equipLv: >= 16 } && !EquipArousalUtil.IsPossible(gear)).Select(Server.Named));

    [Fact]
    public void EvolvedItemsAreStrongerThanBefore() => Assert.Empty(from recipe in Tables.clientRecipesData.evolutionRecipes
        let old = Tables.itemData.Find(recipe.createMaterialInfos[0].item_no)!
        let made = Tables.itemData.Find(recipe.createProductInfos[0].item_no)!
        where made.slot_cap < old.slot_cap || made.itemLv < old.itemLv || Power(made, 1) <= Power(old, 1) || Power(made, made.upgMaxLv) <= Power(old, old.upgMaxLv)
        select $"{Server.Named(old)} -> {Server.Named(made)}");

    static int Power(ItemElement gear, int level)
    {
        CommonUtil.CalcWeaponParam(gear, level, out _, out var attack, out _, out var magic);
        CommonUtil.CalcClothParamToMob(gear, level, out var defence, out var magicDefence);
        return gear.isWeapon ? Math.Max(attack, magic) : 10 * (defence + magicDefence) + CommonUtil.CalcLifeParam(gear, level).hp;
    }
}
