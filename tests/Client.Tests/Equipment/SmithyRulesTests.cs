/*
 * Checks the planning of awakenings and evolutions and the rules for limit breaks and recipe
 * materials. The constructor fills the tables with small round numbers, and the tests put items
 * into _bag through Add and hand the bag to ArousalPlan or EvolutionPlan. A plan lists the steps
 * that the materials and money allow, each step drawing on what the earlier ones left over. The
 * expected counts therefore depend on the table values, and changing one of those shifts many
 * rows.
 */
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

public sealed class SmithyRulesTests : ItemTest
{
    const int Sword = 1, BetterSword = 2, Coat = 3, Thread = 4, Skein = 5, RiftStone = 6, Crystal = 7, Wool = 8;

    readonly List<Bag> _bag = [];

    public SmithyRulesTests()
    {
        SetItems(
            new() { itemNo = Sword, itemKind = NewItemKind.WEAPON, itemLv = 2, cost = 100, upgMaxLv = 4, upgExp = 1 },
            new() { itemNo = BetterSword, itemKind = NewItemKind.WEAPON, itemLv = 4, upgMaxLv = 4, upgExp = 1 },
            new() { itemNo = Coat, itemKind = NewItemKind.ARMOR, itemLv = 9, upgMaxLv = 4, upgExp = 1 },
            new() { itemNo = Thread, upgExp = 20, maxStack = 99 }, new() { itemNo = Skein, upgExp = 100, maxStack = 99 },
            new() { itemNo = RiftStone, maxStack = 99 }, new() { itemNo = Crystal, maxStack = 99 }, new() { itemNo = Wool, maxStack = 99 });
        // These are totals from level 1, so level 3 takes 250 experience, which is three skeins of
        // 100.
        Tables.itemLevelData.Fill(new ItemLevelElement { level = 1 }, new() { level = 2, exp = 100 }, new() { level = 3, exp = 250 }, new() { level = 4, exp = 400 });
        Tables.itemLimitOverLevelData.Fill(new ItemLimitOverLevelElement { level = 1, exp = 100 }, new() { level = 2, exp = 300 });
        // This recipe makes BetterSword the evolved form of Sword, on which the test for replacing
        // required equipment relies.
        Tables.clientRecipesData.Fill(Evolution(Sword, BetterSword));
        // Each skein costs 50 gold to use. With the sword's own cost of 100, two skeins make 200
        // gold and three make 250.
        Tables.constData.Fill(["EnableFunctionalItemsAggregate", "true"], ["AutoSelectUpgradeMaterialItemNos", $"{Thread},{Skein}"], ["BuildupCostRate", "50"],
            ["ArousalRiftStoneItemNoS", $"{RiftStone}"], ["ArousalCrystalItemNoS", $"{Crystal}"], ["ArousalThresholdRatio", "2"], ["ArousalCostLimitCount", "4"],
            ["EquipArousalPriceMultiIndex", "1"]);
    }

    // The first awakening costs two skeins and 200 gold, the second three skeins and 250 gold, and the third nine skeins. Each awakening
    // also takes one stone and one crystal more than the previous one.
    [Theory]
    [InlineData(3, 20, 9, 9, 9999, 3)]
    [InlineData(2, 20, 9, 9, 9999, 2)]
    [InlineData(3, 13, 9, 9, 9999, 2)]
    [InlineData(3, 20, 2, 9, 9999, 1)]
    [InlineData(3, 20, 9, 0, 9999, 0)]
    [InlineData(3, 20, 9, 9, 449, 1)]
    [InlineData(3, 20, 9, 9, 450, 2)]
    public void AwakeningCountIsLimitedByMaterialsAndMoney(int swords, int skeins, int stones, int crystals, long money, int times)
    {
        // Each awakening uses up one more copy of the sword, so the number of copies is a limit of
        // its own.
        for (var i = 0; i < swords; i++)
            Add(Sword, 1);
        Add(Skein, skeins);
        Add(RiftStone, stones);
        Add(Crystal, crystals);
        // The coat is no copy of the sword and must not serve as one.
        Add(Coat, 1);
        var plan = new ArousalPlan(new() { itemNo = Sword, itemUniqueNo = 99, upgrade_count = 1 }, _bag, money, _ => false, default);
        Assert.Equal(times, plan.Stages.Count);
        // The stages take 1, 2 and 3 stones, which adds up to 1, 3 or 6. That is why 2 stones
        // allow only one awakening.
        Assert.Equal(times * (times + 1) / 2, plan.Stages.Sum(stage => stage.RiftStones.Sum(stone => stone.itemCount)));
        // No copy may be planned for two stages.
        Assert.Equal(times, plan.Stages.Select(stage => stage.Equal!.Value.itemUniqueNo).Distinct().Count());
        // Both thread lists draw on the same skeins, so they are added up before the comparison.
        Assert.True(plan.Stages.SelectMany(stage => stage.Threads.Concat(stage.EqualThreads)).Sum(thread => thread.itemCount) <= skeins);
        Assert.True(plan.Stages.Sum(stage => stage.Cost) <= money);
    }

    // Each evolution requires level 3, which costs three skeins and 150 gold, and itself costs 2 wool and 50 gold. The second evolution
    // could fail, so it also needs 2 crystals.
    [Theory]
    [InlineData(9, 9, 9, 9999, true, 2)]
    [InlineData(5, 9, 9, 9999, true, 1)]
    [InlineData(9, 3, 9, 9999, true, 1)]
    [InlineData(9, 9, 1, 9999, true, 1)]
    [InlineData(9, 9, 9, 399, true, 1)]
    [InlineData(9, 9, 9, 400, true, 2)]
    [InlineData(9, 9, 9, 9999, false, 0)]
    public void EvolutionStepsAreLimitedByMaterialsAndMoney(int skeins, int wool, int crystals, long money, bool canUse, int steps)
    {
        // Skein is the one upgrade material named here, so experience comes in portions of 100.
        Tables.constData.Fill(["EnableFunctionalItemsAggregate", "true"], ["AutoSelectUpgradeMaterialItemNos", $"{Skein}"], ["BuildupCostRate", "50"],
            ["EvolutionSuccessItemNoS", $"{Crystal}"]);
        Add(Skein, skeins);
        Add(Wool, wool);
        Add(Crystal, crystals);
        var target = new Bag { itemNo = Sword, itemUniqueNo = 99, upgrade_count = 1 };
        // The second evolution would turn the item back into the original sword, so the plan has to end there.
        var plan = new EvolutionPlan(target, new(target, _bag, _ => false), money,
            no => no == Sword ? Step(Sword, BetterSword, 100) : Step(BetterSword, Sword, 50), _ => canUse, recipe => recipe.ChanceOn(false));
        Assert.Equal(steps, plan.Steps.Count);
        Assert.True(plan.Steps.Sum(step => step.Cost) <= money);
        // Materials holds just the 2 wool of each step. The skeins for levelling and the crystals
        // for success are not part of it.
        Assert.Equal(steps * 2, plan.Steps.Sum(step => step.Materials.Sum(item => item.itemCount)));
    }

    // The player has no crystals, which would make the evolution certain to succeed.
    [Theory]
    [InlineData(90, true, 1)]
    [InlineData(90, false, 0)]
    [InlineData(80, true, 0)]
    public void SpecialDayCanMakeEvolutionCertainToSucceed(float chance, bool isItsDay, int steps)
    {
        Add(Skein, 9);
        Add(Wool, 9);
        var target = new Bag { itemNo = Sword, itemUniqueNo = 99, upgrade_count = 1 };
        // There is no recipe after BetterSword, so the plan has one step at most. The day's bonus
        // must lift 90 to certainty but leave 80 short of it.
        var plan = new EvolutionPlan(target, new(target, _bag, _ => false), 9999, no => no == Sword ? Step(Sword, BetterSword, chance) : null, _ => true,
            recipe => recipe.ChanceOn(isItsDay));
        Assert.Equal(steps, plan.Steps.Count);
    }

    // Gear that has been awakened as often as its rank allows must be evolved before it can be improved further. Other gear must be
    // awakened first.
    [Theory]
    [InlineData(1, 1, StringTable.TableData.ItemRefineUI10, StringTable.TableData.EquipLimitOverUI36)]
    [InlineData(4, 4, StringTable.TableData.ItemRefineError4, StringTable.TableData.EquipLimitOverUI3)]
    [InlineData(4, 5, StringTable.TableData.ItemRefineError3, StringTable.TableData.EquipLimitOverUI3)]
    public void AwakeningIsSuggestedOnlyWhenUseful(int arousals, int refinings, StringTable.TableData refining, StringTable.TableData limit)
    {
        Tables.constData.Fill(["LimitOverStopArousalThreshold", "9"]);
        // Five levels exist for both limit breaks and refining, so the refine level 5 in the last
        // row is the final one and gets a message of its own. Refine level 4 with the same
        // awakenings gets a different one.
        Tables.itemLimitOverLevelData.Fill([.. Enumerable.Range(1, 5).Select(level => new ItemLimitOverLevelElement { level = level, exp = level })]);
        Tables.ItemRefineRecipesData.Fill([.. Enumerable.Range(1, 5).Select(level => new ItemRefineRecipesElement { lv = level })]);
        var item = new Bag { itemNo = Sword, arousal_count = (byte)arousals, refineData = { refineLevel = refinings } };
        Assert.Equal((refining, limit), (EquipRefineUtil.GetFullText(item, default), EquipLimitOverUtil.GetFullText(item, default)));
    }

    [Fact]
    public void ProtectedOrUpgradedItemsAreNotUsedForAwakening()
    {
        Add(Skein, 9);
        Add(RiftStone, 9);
        Add(Crystal, 9);
        // Each sword breaks at most one rule: 50 is locked, 51 is above the first level, and 52 is
        // usable unless the caller's filter excludes it.
        _bag.Add(new() { itemNo = Sword, itemUniqueNo = 50, itemCount = 1, upgrade_count = 1, locked = true });
        _bag.Add(new() { itemNo = Sword, itemUniqueNo = 51, itemCount = 1, upgrade_count = 3 });
        _bag.Add(new() { itemNo = Sword, itemUniqueNo = 52, itemCount = 1, upgrade_count = 1 });
        // The filter returns true for items that must be spared. Sparing 52 leaves no copy, so
        // there is no stage at all.
        Assert.Empty(new ArousalPlan(new() { itemNo = Sword, itemUniqueNo = 99, upgrade_count = 1 }, _bag, 9999, item => item.itemUniqueNo == 52, default).Stages);
        Assert.Equal(52, Assert.Single(new ArousalPlan(new() { itemNo = Sword, itemUniqueNo = 99, upgrade_count = 1 }, _bag, 9999, _ => false,
            default).Stages).Equal!.Value.itemUniqueNo);
    }

    [Theory]
    [InlineData(0, 0, 99, 0, 99, 100)]
    [InlineData(0, 40, 60, 1, 0, 200)]
    [InlineData(1, 50, 150, 2, 0, 0)]
    [InlineData(0, 0, 9999, 2, 0, 0)]
    public void ExperienceBeyondMaximumLevelRaisesLimitBreakLevel(int level, long exp, long added, int reached, long gathered, long need)
    {
        var item = new Bag { itemNo = BetterSword, arousal_count = 5, limitOverData = { limitOverLevel = level, limitOverExp = exp } };
        // This has to be read before AddExp, which changes the item through the reference.
        var rest = EquipLimitOverUtil.GetExpForMax(item, default);
        EquipLimitOverUtil.AddExp(ref item, added, default);
        // Level totals are 100 and 300. With 40 gathered, adding 60 reaches level 1 with nothing
        // left over. At level 2, the last one, surplus experience is dropped and 0 remains.
        Assert.Equal((reached, gathered), (item.limitOverData.limitOverLevel, item.limitOverData.limitOverExp));
        Assert.Equal(need == 0, added >= rest);
    }

    [Theory]
    [InlineData(Sword, 1, 0, 0, true)]
    [InlineData(BetterSword, 1, 0, 0, true)]
    [InlineData(BetterSword, 1, 1, 0, false)]
    [InlineData(BetterSword, 1, 0, 3, false)]
    [InlineData(Coat, 1, 0, 0, false)]
    public void UnmodifiedEvolvedFormCanReplaceRequiredEquipment(int no, int level, int arousals, int race, bool fits)
    {
        var item = new Bag { itemNo = no, upgrade_count = level, arousal_count = (byte)arousals, monster_type = race };
        // The evolved form counts as the sword only while it has no awakening and no monster_type.
        // The coat has no recipe that leads from the sword.
        Assert.Equal(fits, RecipeUtil.IsMaterial(item, Tables.itemData.Find(Sword)!, minLevel: 1));
        Assert.False(RecipeUtil.IsMaterial(item, Tables.itemData.Find(Sword)!, minLevel: 2));
        // Replacement works in one direction: a plain sword cannot stand in for its evolved form,
        // however high its level.
        Assert.False(RecipeUtil.IsMaterial(new() { itemNo = Sword, upgrade_count = 9 }, Tables.itemData.Find(BetterSword)!, minLevel: 1));
    }

    /// <summary>
    /// Numbers follow the size of the bag, so they stay unique while items are only added. The
    /// tests give the target 99, which a small bag does not reach.
    /// </summary>
    void Add(int no, int count) => _bag.Add(new() { itemNo = no, itemUniqueNo = _bag.Count + 1, itemCount = count, upgrade_count = 1 });

    /// <summary>
    /// Extends a plain evolution by a price, a required level of 3 for the item, a chance of
    /// success in percent, and 2 wool. The item itself stays in the first material entry, so the
    /// wool goes into the second.
    /// </summary>
    static ClientRecipesElement Step(int from, int to, float chance)
    {
        var recipe = Evolution(from, to);
        recipe.create_cost = 50;
        recipe.createMaterialInfos[0].item_level = 3;
        recipe.createProductInfos[0].probability = chance;
        recipe.createMaterialInfos[1] = new() { item_no = Wool, need_count = 2 };
        return recipe;
    }

    static ClientRecipesElement Evolution(int from, int to)
    {
        var recipe = new ClientRecipesElement { recipe_no = 1, recipeType = ClientRecipesElement.RecipeType.Evolution, is_origin_check = true, hide = 2 };
        recipe.createMaterialInfos[0].item_no = from;
        recipe.createMaterialInfos[0].need_count = 1;
        recipe.createProductInfos[0].item_no = to;
        return recipe;
    }
}
