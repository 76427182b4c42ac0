/*
 * Checks the stars and slot icons that ItemBarCommonParts shows, and the darkening of ItemIcon.
 * Fill builds the named children and sprites and then has GetRankIcon collect them, so it must run
 * before any call that sets a rank or slots. Shown reads the visible result back from the grid as
 * one text.
 */
using static InventoryListResponsePacket;

public class ItemBarTests : WindowTest
{
    readonly SceneObject _grid;
    readonly ItemBarCommonParts _parts = new();

    public ItemBarTests() => _grid = new("grid", isUi: true);

    /// <summary>
    /// With labels present, a rank is shown as one star and a number instead of a row of stars.
    /// </summary>
    void Fill(bool withLabels = false)
    {
        foreach (var name in (string[])["X_RankStar1", "X_RankStar2", "X_RankStar3", "X_RankStar4", "X_RankStar5", "X_Slot1", "X_Slot2", "X_Slot3"])
            new SceneObject(name, _grid, isUi: true).Add<AtlasImage>();
        new SceneObject("Slash", _grid, isUi: true).Add<Text>();
        if (withLabels)
        {
            new SceneObject("X_RankUnitLabel", _grid, isUi: true).Add<Text>();
            new SceneObject("X_RankLabel", _grid, isUi: true).Add<Text>();
        }
        foreach (var name in (string[])["StarIcon", "StarIcon3", "Jewel_yellow", "Jewel_space", "key", "tribe_type4"])
            Sprites.Atlas("Icon").Add(new Sprite(Sprites.Missing.Texture, name, 0, 0, 1, 1));
        _parts.GetRankIcon(_grid);
    }

    /// <summary>
    /// Lists sprite names or texts in child order. Destroyed objects can still be among the
    /// children, so dying ones are skipped.
    /// </summary>
    string Shown(string part) => string.Join(' ', _grid.Children
        .Where(child => child.Active && !child.IsDying && child.Name.Contains(part))
        .Select(child => child.Get<AtlasImage>()?.spriteName ?? child.Get<Text>()!.Value));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 5)]
    [InlineData(7, 2)]
    [InlineData(11, 1)]
    public void StarsShowItemRank(int rank, int stars)
    {
        Fill();
        _parts.InternalSetRank(rank);
        // Splitting an empty text would otherwise give one empty entry and count as a star.
        Assert.Equal(stars, Shown("_RankStar").Split(' ', StringSplitOptions.RemoveEmptyEntries).Length);
        Assert.Equal(rank > 0, _grid.Active);
    }

    [Fact]
    public void ItemRankWithNumberUsesOneStar()
    {
        Fill(withLabels: true);
        _parts.InternalSetRank(7);
        Assert.Equal(("StarIcon3", "7"), (Shown("_RankStar"), Shown("_RankLabel")));
    }

    [Theory]
    [InlineData(3, 1, new[] { 5 }, 0, "Jewel_yellow key key")]
    [InlineData(3, 1, null, 0, "Jewel_space key key")]
    [InlineData(2, 2, null, 4, "Jewel_space Jewel_space tribe_type4")]
    [InlineData(3, 3, null, 4, "Jewel_space Jewel_space Jewel_space")]
    public void ItemSlotIconsShowTheirContents(int cap, int open, int[]? content, int race, string expected)
    {
        Fill();
        _parts.InternalSetSlotIcon(cap, open, content, race);
        Assert.Equal(expected, Shown("_Slot"));
        Assert.Equal(cap + (race > 0 ? 1 : 0), _parts.TotalSlot);
        Assert.Equal("", Shown("Slash"));
        // The slash stays hidden while there are only slots, and appears once a rank is set as
        // well.
        Assert.False(_grid.Find("Slash")!.Active);
        _parts.InternalSetRank(1);
        Assert.True(_grid.Find("Slash")!.Active);
    }

    [Fact]
    public void DarkenedItemIconReturnsToNormalColour()
    {
        var icon = ItemIcon.Create(_grid);
        icon.SetItemInfo(new ItemElement { iconPath = "x" });
        icon.SetDarkColor();
        var ground = Part<AtlasImage>(icon, "astraBGSprite");
        // The background is darkened less than the item picture, so the two colours are compared
        // separately.
        Assert.Equal((new(0.75f, 0.75f, 0.75f), new Color(0.5f, 0.5f, 0.5f)), (ground.Color, icon.itemSprite.Color));
        icon.SetNormalColor();
        Assert.Equal((Color.White, Color.White), (ground.Color, icon.itemSprite.Color));
        icon.SetItemInfo(new Bag { itemNo = -1 });
        Assert.False(ground.Enabled);
    }
}
