using Morvik.Filter;
using static AvatarWarehouseConstants;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

public class FilterTests : ItemTest
{
    const int Sword = 1, Coat = 2, Club = 3, Ring = 4, Potion = 5, Letter = 6, Mask = 7;

    static readonly string[] Names = ["", "Sword", "Coat", "Club", "Ring", "Potion", "Letter", "Mask"];

    public FilterTests() => SetItems(
        Item(Sword, NewItemKind.WEAPON, NewItemSubKind.SWORD), Item(Coat, NewItemKind.ARMOR, NewItemSubKind.TOP_BODY),
        Item(Club, NewItemKind.WEAPON, NewItemSubKind.BLUNT),
        Item(Ring, NewItemKind.ARMOR, NewItemSubKind.ACCESSORY), Item(Potion, NewItemKind.USE, NewItemSubKind.RECOVERY), Item(Letter, NewItemKind.QUEST, 0),
        Item(Mask, NewItemKind.AVATAR_ARMOR, NewItemSubKind.HEAD));

    static ItemElement Item(int no, NewItemKind kind, NewItemSubKind subKind) => new() { itemNo = no, jpName = Names[no], itemKind = kind, itemsubKind = subKind };

    [Theory]
    [InlineData(ItemCategory.ALL, false, "Sword Coat Club Ring Letter")]
    [InlineData(ItemCategory.WEAPON_ALL, false, "Sword Club Letter")]
    [InlineData(ItemCategory.ARMOR_ALL, false, "Coat Ring Letter")]
    [InlineData(ItemCategory.SWORD, false, "Sword")]
    [InlineData(ItemCategory.TOP_BODY, false, "Coat")]
    [InlineData(ItemCategory.BLUNT, false, "Club")]
    [InlineData(ItemCategory.ACCESSORY, false, "Ring")]
    [InlineData(ItemCategory.HEAD, true, "Mask")]
    public void CategoryFilterKeepsOnlyMatchingItems(ItemCategory category, bool isAvatar, string kept)
    {
        var kind = new ItemKindFilter();
        var subKind = (ItemSubKindFilter?)new();
        FilterCaller.GenerateItemKindFilter(kind, ref subKind, category, isAvatar);
        Assert.Equal(kept, Filter(kind, null, subKind));
    }

    [Theory]
    [InlineData(KeywordFilter.SearchType.KeyWord, "o", "Sword Coat Potion")]
    [InlineData(KeywordFilter.SearchType.KeyWord, "s", "Sword Mask")]
    [InlineData(KeywordFilter.SearchType.Match, "Ring", "Ring")]
    [InlineData(KeywordFilter.SearchType.Match, "Rin", "")]
    [InlineData(KeywordFilter.SearchType.Match, "", "Sword Coat Club Ring Potion Letter Mask")]
    public void KeywordFilterFindsItemsByName(KeywordFilter.SearchType type, string word, string kept) => Assert.Equal(kept, Filter(null, new(type, word), null));

    [Fact]
    public void AllItemKindFiltersCanBeSwitchedOnAndOff()
    {
        var kind = new ItemKindFilter();
        Assert.Equal("Letter", Filter(kind, null, null));
        kind.AllOn();
        Assert.Equal(0xDE, kind.KindFlag);
        Assert.Equal("Coat", Filter(kind, null, null, bag => bag.itemNo == Coat));
        kind.AllOff();
        Assert.Equal("Letter", Filter(kind, null, null));
    }

    static string Filter(ItemKindFilter? kind, KeywordFilter? keyword, ItemSubKindFilter? subKind, Predicate<Bag>? check = null)
    {
        List<Bag> bags = [.. Enumerable.Range(Sword, Mask).Select(no => new Bag { itemNo = no })];
        FilterCaller.Filter(bags, kind, keyword, subKind, check);
        return string.Join(' ', bags.Select(bag => bag.itemElement!.jpName));
    }
}
