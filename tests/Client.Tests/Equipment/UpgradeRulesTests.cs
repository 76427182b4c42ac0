/*
 * Checks how gear gains levels from experience, what a material is worth, and which commands the
 * upgrade menu offers. The constructor sets up four items and five level totals, and
 * EquipUpgradeUtil looks both up through the item number in the bag item. AddExp and the preview
 * given by GetLevelInfoForAdditionAfter must agree, so the same rows test both.
 */
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

public sealed class UpgradeRulesTests : ItemTest
{
    const int Sword = 1, Dagger = 2, Stone = 3, Coat = 4;

    public UpgradeRulesTests()
    {
        // The sword stops at level 4 although the level table goes on to 5, so the cap comes from
        // the item.
        SetItems(
            new() { itemNo = Sword, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD, upgExp = 10, upgMaxLv = 4, atkToMob = 6, upgPhysicUpVal = 1.5f },
            new() { itemNo = Dagger, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD, upgExp = 10, upgMaxLv = 1 },
            new() { itemNo = Stone, itemKind = NewItemKind.COLLECTION, itemsubKind = NewItemSubKind.ENHANCE_STONE, upgExp = 25 },
            new() { itemNo = Coat, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.TOP_BODY, upgExp = 5, upgMaxLv = 9 });
        Tables.itemLevelData.Fill(new ItemLevelElement { level = 1 },
            new() { level = 2, exp = 100 }, new() { level = 3, exp = 300 }, new() { level = 4, exp = 600 }, new() { level = 5, exp = 1000 });
    }

    /// <summary>
    /// The last two columns are the experience still missing for the next level and the full amount
    /// of that level. Each awakening raises the amounts by a tenth: with 3, level 2 takes 130 and
    /// level 3 takes 260. At or above the maximum level both are 0, and a level of 7 is not
    /// lowered.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 0, 1, 100, 100)]
    [InlineData(1, 30, 0, 50, 1, 20, 100)]
    [InlineData(1, 30, 0, 70, 2, 200, 200)]
    [InlineData(1, 0, 0, 599, 3, 1, 300)]
    [InlineData(3, 10, 0, 9999, 4, 0, 0)]
    [InlineData(1, 0, 3, 129, 1, 1, 130)]
    [InlineData(2, 0, 3, 260, 3, 390, 390)]
    [InlineData(7, 5, 0, 100, 7, 0, 0)]
    public void ItemExperienceDeterminesItsLevel(int level, long exp, int arousals, long added, int reached, long rest, long need)
    {
        var item = new Bag { itemNo = Sword, upgrade_count = level, exp = exp, arousal_count = (byte)arousals };
        EquipUpgradeUtil.GetLevelInfoForAdditionAfter((l, r, n) => Assert.Equal((reached, rest, need), (l, r, n)), item, added);
        EquipUpgradeUtil.AddExp(ref item, added);
        // The item stores what it gathered since its last level, which is the full amount minus
        // the missing part.
        Assert.Equal((reached, need - rest), (item.upgrade_count, item.exp));
    }

    [Fact]
    public void SplitAndCombinedExperienceGiveSameItemLevel()
    {
        var parts = new Bag { itemNo = Sword, upgrade_count = 1, arousal_count = 7 };
        var whole = new Bag { itemNo = Sword, upgrade_count = 1, arousal_count = 7 };
        // Seven awakenings raise the first step to 170. The 33 portions cross it in the middle of
        // one, and the rest of that portion must carry over for the sums to agree.
        for (var i = 0; i < 33; i++)
            EquipUpgradeUtil.AddExp(ref parts, 13);
        EquipUpgradeUtil.AddExp(ref whole, 33 * 13);
        // AddExp also updates the stats: level 2 gives 6 + 1.5, which ends as 7.
        Assert.Equal((whole.upgrade_count, whole.exp, 7), (parts.upgrade_count, parts.exp, whole.atkToMob));
        var rest = EquipUpgradeUtil.GetExpForMax(whole);
        EquipUpgradeUtil.AddExp(ref whole, rest - 1);
        // One point before the maximum the ratio is 99, as it is cut and not rounded up to 100.
        Assert.Equal((3, 99), (whole.upgrade_count, EquipUpgradeUtil.GetExpRatio(whole)));
        EquipUpgradeUtil.AddExp(ref whole, 1);
        Assert.Equal((4, 0, 0L), (whole.upgrade_count, EquipUpgradeUtil.GetExpRatio(whole), EquipUpgradeUtil.GetExpForMax(whole)));
    }

    /// <summary>
    /// Another copy of the sword is worth half more than its base of 10, and a different weapon of
    /// the same sub kind a fifth more. Stone and coat get no bonus. The last coat has gathered 300
    /// + 20 experience, of which 106 is added to its base of 5.
    /// </summary>
    [Theory]
    [InlineData(Sword, 1, 0, 15)]
    [InlineData(Dagger, 1, 0, 12)]
    [InlineData(Stone, 1, 0, 25)]
    [InlineData(Coat, 1, 0, 5)]
    [InlineData(Coat, 3, 20, 111)]
    public void SimilarMaterialsGiveMoreUpgradeExperience(int no, int level, long exp, long worth) =>
        Assert.Equal(worth, EquipUpgradeUtil.CalculateUpgradeExp(new() { itemNo = no, upgrade_count = level, exp = exp }, Tables.itemData.Find(Sword)));

    [Fact]
    public void OnlyWornEvolvedEquipmentCanBeAwakened()
    {
        SetItems(new ItemElement { itemNo = Sword, itemKind = NewItemKind.WEAPON, upgMaxLv = 4, isMebiusFlg = true, materialGroupID = 1, slot_cap = 2 });
        // One of two slots is opened and it is empty, so the menu can offer both unlocking and
        // attaching.
        var item = new Bag { itemNo = Sword, itemUniqueNo = 7, slot_cap = 2, slot_cnt = 1, slot_item_no = [0, 0], limitOverData = new() { isEnableLimitOver = true } };
        Assert.Equal([EquipUpgradeCommand.Upgrade, EquipUpgradeCommand.SlotUnLock, EquipUpgradeCommand.SlotAttach], Commands(new()));
        var worn = new EquipListResponsePacket();
        worn.inEquipItemList[0] = 7;
        // Wearing the sword is not enough while no recipe produces it.
        Assert.DoesNotContain(EquipUpgradeCommand.Arousal, Commands(worn));
        // Gear can be awakened after it has been evolved.
        var recipe = new ClientRecipesElement { recipe_no = 1, recipeType = ClientRecipesElement.RecipeType.Evolution, is_origin_check = true, hide = 2 };
        recipe.createMaterialInfos[0] = new() { item_no = Dagger, need_count = 1 };
        recipe.createProductInfos[0].item_no = Sword;
        Tables.clientRecipesData.Fill(recipe);
        Assert.Equal([EquipUpgradeCommand.Upgrade, EquipUpgradeCommand.Arousal, EquipUpgradeCommand.ElementAssign, EquipUpgradeCommand.Inheritance,
            EquipUpgradeCommand.LimitOver, EquipUpgradeCommand.SlotUnLock, EquipUpgradeCommand.SlotAttach], Commands(worn));

        // Builds a fresh checker for each list and reads the recipes at the time of the call, so
        // the same worn list gives more commands once the recipe is in the table.
        EquipUpgradeCommand[] Commands(EquipListResponsePacket list)
        {
            var checker = new ConsumableEquipChecker();
            checker.Initialize(list, []).MoveNext();
            return EquipUpgradeUtil.CreateEquipArmorCommand(item, checker);
        }
    }
}
