using static InventoryListResponsePacket;
using static ValuableItemFinder;

public class ValuableItemTests : ItemTest
{
    const int Plain = 1, Rare = 2, Random = 3, Flame = 121;

    public ValuableItemTests()
    {
        SetItems(
            new ItemElement { itemNo = Plain, rare = 2 }, new ItemElement { itemNo = Rare, rare = 3 },
            new ItemElement { itemNo = Random, randomstatus_id = 1 }, new ItemElement { itemNo = Flame, generalValue1 = 8 });
        Tables.buffExData.Fill(new BuffExElement { id = 8, effect_value = 1 });
    }

    public static TheoryData<Bag, ModifiedType> Worked => new()
    {
        { new() { upgrade_count = 1 }, ModifiedType.None },
        { new() { upgrade_count = 2 }, ModifiedType.IsUpgrade },
        { new() { upgrade_count = 1, exp = 1 }, ModifiedType.IsUpgrade },
        { new() { arousal_count = 0 }, ModifiedType.None },
        { new() { arousal_count = 1 }, ModifiedType.IsArousal },
        { new() { _originElement = Flame }, ModifiedType.IsElement },
        { new() { _originElement = Plain }, ModifiedType.None },
        { new() { monster_type = 1 }, ModifiedType.IsRaceType },
        { new() { limitOverData = { limitOverLevel = 1 } }, ModifiedType.IsLimitOver },
        { new() { slot_cnt = 1 }, ModifiedType.IsSlot },
        { new() { rift_release_character_no = 1 }, ModifiedType.IsRift },
        { new() { growSoulOrbData = { isGrowSoulOrb = true, soulOrbExp = 1 } }, ModifiedType.IsGrowSoulOrb },
        { new() { growSoulOrbData = { isGrowSoulOrb = true } }, ModifiedType.None },
        { new() { additional_status_array = [new() { status_value = 1 }] }, ModifiedType.IsOptionSt },
        { new() { additional_status_array = [new(), new() { status_value = 1 }] }, ModifiedType.None },
        { new() { refineData = { refineLevel = 1 } }, ModifiedType.IsRefine },
    };

    [Theory]
    [MemberData(nameof(Worked))]
    public void ModifiedOrRareItemsCountAsValuable(Bag item, ModifiedType type)
    {
        item.itemNo = Plain;
        Assert.Equal(type, IsModified(item));
        Assert.Equal(type != ModifiedType.None, IsValuable(item));
        Assert.Equal(type != ModifiedType.None, IsValuable(new FullItemInfo(item)));
        Assert.True(IsValuable(item with { itemNo = Rare }));
    }

    [Theory]
    [InlineData("8:5 10:3", "10:3 8:5", true)]
    [InlineData("8:5 8:3", "8:3 8:5", true)]
    [InlineData("8:5", "8:6", false)]
    [InlineData("8:5", "8:5 8:5", false)]
    [InlineData("", "", true)]
    [InlineData("", null, false)]
    public void RandomBonusesAreComparedInAnyOrder(string one, string? other, bool same)
    {
        Assert.Equal(same, CompareRandomStatus(Item(one), Item(other)));
        Assert.Equal(ModifiedType.None, IsModified(Item(one) with { itemNo = Random }));

        static Bag Item(string? statuses) => new()
        {
            additional_status_array = statuses?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split(':').Select(int.Parse).ToArray())
                .Select(pair => new AdditionalStatus_New { status_type = (RandomStatusType)pair[0], status_value = pair[1] }).ToArray(),
        };
    }

    [Fact]
    public void ItemFinderReturnsItemsMatchingAnyRule()
    {
        var finder = new ItemFinderOr();
        FullItemInfo[] items =
        [
            new() { item_no = Plain }, new() { item_no = Rare }, new() { item_no = Plain, build_lv = 2 }, new() { item_no = Plain, arousal_count = 1 },
            new() { item_no = Plain, element_item_no = Flame }, new() { item_no = Plain, monster_type = 1 },
            new() { item_no = Plain, extend_item_noS = [0, 5] }, new() { item_no = 9 },
        ];
        Assert.Empty(finder.FindItems(items));
        ItemFindRule[] rules =
        [
            new ItemFindRuleRare(), new ItemFindRuleBuildLevel(), new ItemFindRuleArousal(),
            new ItemFindRuleElement(), new ItemFindRuleMonsterType(), new ItemFindRuleSlot(),
        ];
        foreach (var rule in rules)
            finder.AddItemFindRule(rule);
        Assert.Equal(items[1..7], finder.FindItems(items));
    }
}
