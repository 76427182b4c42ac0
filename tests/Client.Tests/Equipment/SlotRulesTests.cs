/*
 * Checks which beads fit which gear, when an element can be strengthened, and how beads grow. The
 * expected values stand in the theory rows, and each test fills the tables with just the items,
 * buffs or levels it needs before it calls EquipUpgradeUtil or GrowSoulOrbUtil. The constants are
 * item numbers, which link bag items to their table rows.
 */
using static ItemElement;
using static ItemElement.NewItemSubKind;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

public sealed class SlotRulesTests : ItemTest
{
    const int Sword = 1, Orb = 2, Stone = 3, Spark = 4;

    [Theory]
    [InlineData(NewItemKind.WEAPON, SWORD, new[] { SLOT_ATTACH_WEAPON, SLOT_ATTACH_ALL })]
    [InlineData(NewItemKind.ARMOR, HEAD, new[] { SLOT_ATTACH_HEAD, SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL })]
    [InlineData(NewItemKind.ARMOR, TOP_BODY, new[] { SLOT_ATTACH_TOP_BODY, SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL, SLOT_ATTACH_BODY })]
    [InlineData(NewItemKind.ARMOR, SHIELD, new[] { SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL, SLOT_ATTACH_SHIELD })]
    [InlineData(NewItemKind.ARMOR, BELT, new[] { SLOT_ATTACH_BELT, SLOT_ATTACH_EX_ACCESSORY })]
    [InlineData(NewItemKind.ARMOR, ACCESSORY, new[] { SLOT_ATTACH_ACCESSORY })]
    [InlineData(NewItemKind.ARMOR, FEATURE_RING, new NewItemSubKind[0])]
    [InlineData(NewItemKind.ARMOR, JEWEL, new NewItemSubKind[0])]
    public void BeadsFitOnlyCertainEquipmentParts(NewItemKind kind, NewItemSubKind part, NewItemSubKind[] fitting)
    {
        // The beads are found by asking each sub kind whether it counts as a slot item, so a new
        // bead kind that fits unexpectedly fails the test. Distinct is needed because GetValues
        // repeats a value that has several names.
        var orbs = Enum.GetValues<NewItemSubKind>().Distinct()
            .Where(sub => new ItemElement { itemKind = NewItemKind.USE, itemsubKind = sub }.isSlotAttachItem);
        // Both sides are sorted by enum value, so the order in the rows does not matter.
        Assert.Equal(fitting.Order(), orbs.Order().Where(orb =>
            EquipUpgradeUtil.CheckSlotItemAttachType(new() { itemsubKind = orb }, new() { itemKind = kind, itemsubKind = part })));
    }

    [Theory]
    [InlineData(ArmsType.All, true, true, true)]
    [InlineData(ArmsType.Normal, true, false, false)]
    [InlineData(ArmsType.RandomStatus | ArmsType.Astra, false, true, false)]
    [InlineData(ArmsType.Mevius, false, false, true)]
    public void BeadsFitOnlyCertainEquipmentTypes(ArmsType type, bool plain, bool rune, bool mebius)
    {
        var orb = new ItemElement { installingArmsType = type };
        // The second item carries both flags but is matched as a rune item: a bead for Mevius
        // alone does not fit it.
        Assert.Equal((plain, rune, mebius), (EquipUpgradeUtil.CheckSlotItemAttachArmsType(orb, new()),
            EquipUpgradeUtil.CheckSlotItemAttachArmsType(orb, new() { isRuneFlg = true, isMebiusFlg = true }),
            EquipUpgradeUtil.CheckSlotItemAttachArmsType(orb, new() { isMebiusFlg = true })));
    }

    [Fact]
    public void BeadOffersOnlyEquipmentWithSuitableSlots()
    {
        SetItems(new() { itemNo = Sword, itemKind = NewItemKind.WEAPON, slot_cap = 2, equipLv = 51 },
            new() { itemNo = Orb, itemKind = NewItemKind.USE, itemsubKind = SLOT_ATTACH_ALL });
        // The three swords differ in their slots: the first has none of its 2 opened, the second
        // has both opened and one filled, and the third has both filled.
        Bag closed = new() { itemUniqueNo = 1, itemNo = Sword, slot_cap = 2, slot_item_no = [0, 0] },
            open = closed with { itemUniqueNo = 2, slot_cnt = 2, slot_item_no = [Orb, 0] }, full = open with { itemUniqueNo = 3, slot_item_no = [Orb, Orb] };
        // The open sword is listed twice on purpose, as the results must name it once.
        Bag[] all = [closed, open, full, open];
        Bag orb = new() { itemNo = Orb };
        Assert.Equal([1], EquipUpgradeUtil.CanSlotUnlockList(orb, all).Select(item => item.itemUniqueNo));
        Assert.Equal([2], EquipUpgradeUtil.CanSlotAttachList(orb, all).Select(item => item.itemUniqueNo));
        Assert.Equal([2, 3], EquipUpgradeUtil.CanSlotDetachList(orb, all).Select(item => item.itemUniqueNo));
        // A generalValue1 of 0 sets no limit. Otherwise it is the highest equipLv that the bead
        // serves, so 51 accepts the level 51 sword and 50 does not.
        Assert.Equal((true, true, false),
            (EquipUpgradeUtil.ServesLevel(new(), closed.itemElement!), EquipUpgradeUtil.ServesLevel(new() { generalValue1 = 51 }, closed.itemElement!),
            EquipUpgradeUtil.ServesLevel(new() { generalValue1 = 50 }, closed.itemElement!)));
    }

    [Theory]
    [InlineData(1, ELEMENT_STRENGTHENING, false, true)]
    [InlineData(1, ELEMENT_STRENGTHENING2, false, false)]
    [InlineData(11, ELEMENT_STRENGTHENING, false, false)]
    [InlineData(2, ELEMENT_STRENGTHENING, false, false)]
    [InlineData(2, ELEMENT_STRENGTHENING, true, true)]
    [InlineData(0, ELEMENT_STRENGTHENING2, true, true)]
    public void ElementCanBeStrengthenedOnFirstLevelOrIfWeaponHasItNaturally(int element, NewItemSubKind spark, bool isFiery, bool isRaised)
    {
        // For both the stone and the spark, generalValue1 holds the id of a buff. The stone leads
        // to buff 1, whose effect is the element of the row, and the spark to buff 2.
        SetItems(new() { itemNo = Sword, itemKind = NewItemKind.WEAPON }, new() { itemNo = Stone, generalValue1 = 1 },
            new() { itemNo = Spark, itemsubKind = spark, generalValue1 = 2 });
        Tables.buffExData.Fill(new BuffExElement { id = 1, effect_value = element }, new() { id = 2, effect_value = 31 });
        // This gives the sword the spark's own buff as a fixed element. The spark then works
        // whatever the stone has given: element 2 fails without this row and passes with it.
        if (isFiery)
            Tables.itemElementFixEquipData.Fill(new ItemElementFixEquipElement { item_no = Sword, buff_id = 2 });
        Assert.Equal(isRaised, EquipUpgradeUtil.CheckElementStrengthening(Tables.itemData.Find(Spark)!, new() { itemNo = Sword, _originElement = Stone }));
    }

    [Theory]
    [InlineData(0, 0, 0, 0, 100, 100)]
    [InlineData(0, 50, 49, 0, 1, 100)]
    [InlineData(0, 50, 50, 1, 200, 200)]
    [InlineData(1, 199, 1, 2, 0, 0)]
    [InlineData(0, 0, 9999, 2, 0, 0)]
    public void BeadGainsLevelsAndEffectsFromExperience(int level, long exp, long added, int reached, long rest, long need)
    {
        SetItems(new ItemElement { itemNo = Orb });
        // An effect starts at initValue and gains growValue per level, so it is 1, 3 and 5 at
        // levels 0, 1 and 2.
        Tables.growSoulOrbData.Fill(new GrowSoulOrbElement { itemNo = Orb, growType = 8, initValue = 1, growValue = 2 });
        Tables.growSoulOrbData.Find(Orb)!.options = ["3", "x", "5"];
        // The exp of a level is the total needed from the start, while a bead stores only what it
        // gathered since its last level. With 50 gathered at level 0, adding 50 reaches the 100 of
        // level 1, and the next level needs 300 - 100 = 200 more.
        Tables.growSoulOrbLevelData.Fill(new GrowSoulOrbLevelElement(), new() { level = 1, exp = 100 }, new() { level = 2, exp = 300 });
        var orb = new Bag { itemNo = Orb, growSoulOrbData = GrowSoulOrbUtil.GetEffectInfo(Tables.itemData.Find(Orb)!, level, exp) };
        GrowSoulOrbUtil.GetLevelInfoForAdditionAfter((l, r, n) => Assert.Equal((reached, rest, need), (l, r, n)), orb, added);
        // The formula holds for the levels 0 and 1 used in the rows, whose totals are 0 and 100.
        Assert.Equal(300 - 100 * level - exp, GrowSoulOrbUtil.GetExpForMax(orb));
        // The option "x" is not a number, so its effect is all zero but keeps its place between
        // the others. Values follow the level before the addition.
        Assert.Equal([(8, 1 + 2f * level, 3), (0, 0, 0), (8, 1 + 2f * level, 5)],
            orb.growSoulOrbData.growInfoS!.Select(info => (info.growType, info.growValue, info.optionValue)));
    }
}
