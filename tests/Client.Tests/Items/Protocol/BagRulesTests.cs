using static InventoryListResponsePacket;
using static ItemElement;

public class BagRulesTests : ItemTest
{
    const int Plain = 1, Bound = 2, Refined = 3, Orb = 4, Timed = 5;

    public BagRulesTests()
    {
        SetItems(
            new ItemElement { itemNo = Plain, jpName = "Cap", itemLv = 20 },
            new ItemElement { itemNo = Bound, fixing_owner_flg = true },
            new ItemElement { itemNo = Refined, jpName = "Case", itemsubKind = NewItemSubKind.REFINE_CASE_ITEM, itemLv = 2 },
            new ItemElement { itemNo = Orb, jpName = "Orb" },
            new ItemElement { itemNo = Timed, gettingExpirationMinits = 30 });
        Tables.growSoulOrbData.Fill(new GrowSoulOrbElement { itemNo = Orb });
        StringTable.SetStringTable(StringTable.TableData.Common_ItemFullNameFormat, "{0} *{1}");
    }

    public static TheoryData<Bag, bool> Owned => new()
    {
        { new() { itemNo = Plain, _released_character_no = 7 }, false },
        { new() { itemNo = Plain, _released_character_no = 7, arousal_count = 1 }, true },
        { new() { itemNo = Plain, _released_character_no = 0, arousal_count = 1 }, false },
        { new() { itemNo = Plain, _released_character_no = 7, limitOverData = { limitOverExp = 1 } }, true },
        { new() { itemNo = Plain, _released_character_no = 7, _originElement = Bound }, false },
        { new() { itemNo = Bound, _released_character_no = 7 }, true },
        { new() { itemNo = 99, _released_character_no = 7, arousal_count = 1 }, false },
    };

    [Theory]
    [MemberData(nameof(Owned))]
    public void ImprovedItemsAreBoundToTheirOwner(Bag item, bool isBound)
    {
        Assert.Equal((isBound, isBound ? 7 : 0), (item.isReleasedCharacter, item.released_character_no));
        Assert.Equal((!isBound, true), (item.CanDeposit(7, checkIn: true), item.CanDeposit(7, checkIn: false)));
        Assert.Equal((true, !isBound), (item.CanDeposit(8, checkIn: true), item.CanDeposit(8, checkIn: false)));
    }

    [Fact]
    public void CasesAndBeadsShowTheirOwnRank()
    {
        Assert.Equal(("20", "Cap"), Shown(new() { itemNo = Plain }));
        Assert.Equal(("1.50", "Case *1.5"), Shown(new() { itemNo = Refined, refineData = { refineLevel = 3 } }));
        Assert.Equal(("2", "Case"), Shown(new() { itemNo = Refined }));
        Assert.Equal(("5", "Orb"), Shown(new() { itemNo = Orb, growSoulOrbData = { soulOrbLevel = 5 } }));
        SetConstants(["EnableSoulOrbRank", "true"]);
        Assert.Equal(("5", "Orb *5"), Shown(new() { itemNo = Orb, growSoulOrbData = { soulOrbLevel = 5 } }));

        static (string, string) Shown(Bag item) => (item.itemRankText, item.fullName);
    }

    [Fact]
    public void TimeLimitedItemExpiresAfterItsPeriod()
    {
        // The server is in a time zone nine hours ahead of UTC.
        CommonUtilBase.eventTimeOffset = TimeSpan.FromHours(9);
        var item = new Bag { itemNo = Timed, getDate = new DateTime(2027, 1, 1, 12, 0, 0, DateTimeKind.Utc).ToLocalTime() };
        Assert.True(item.IsValidityItem(new(2027, 1, 1, 21, 30, 0)));
        Assert.False(item.IsValidityItem(new DateTime(2027, 1, 1, 21, 30, 0).AddTicks(1)));
        Assert.True((item with { itemNo = Plain }).IsValidityItem(DateTime.MaxValue));
    }

    [Fact]
    public void ArmourDetailsMessageChangesOnlyValuesThatItContains()
    {
        var item = new Bag { itemNo = Plain, arousal_count = 3, defToMob = 50 };
        new ItemInfoClothingResponsePacket { inUniqueNo = 5, inDefToPlayer = 9 }.CopyInfo(ref item);
        Assert.Equal((5L, 9, 3, 50), (item.itemUniqueNo, item.defToPlayer, item.arousalCount, item.defToMob));
        var told = new ItemInfoClothingResponsePacket();
        told.SetInfo(item);
        item = new() { itemNo = Plain };
        told.CopyInfo(ref item);
        Assert.Equal((5L, 9, 3, 50), (item.itemUniqueNo, item.defToPlayer, item.arousalCount, item.defToMob));
    }
}
