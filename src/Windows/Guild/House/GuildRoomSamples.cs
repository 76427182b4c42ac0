/*
 * Fills three pages of the guild hall with sample rows, so that the preview can draw them without
 * a server. Register hands WindowPreview one function per page, and those functions build their
 * rows through AddBench and AddLand. Names, prices and pictures come mostly from the game's own
 * tables, while progress and amounts are fixed numbers. The rows' buttons do nothing.
 */
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>Sample data for the window preview: a hall whose workshop is busy, and the windows that its buttons open.</summary>
static class GuildRoomSamples
{
    /// <summary>
    /// The runtime calls this by itself when the module is loaded, so no other code has to. The
    /// method must stay static and without parameters.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildRoomContentView>(page =>
        {
            foreach (var (entry, icon) in ((TableData, string)[])[(GuildRoomUI28, "item-loom"), (GuildRoomUI27, "item-wardrobe"), (GuildRoomUI29, "item-coin"),
                (GuildRoomUI30, "item-armchair")])
                page.AddButton(GetStringTable(entry), icon, () => { });
            page.levelGauge.Show(0.38, "38%");
            page.stoneGauge.Show(0.4);
            page.woodGauge.Show(0.29);
            // The three workbenches show different states: one at 40 percent, one at its full
            // share of 1, and one without ShowTime, as a free workbench has no time to show.
            AddBench(page.creatingScrollView, 320011).ShowTime(GetStringTable(MyRoomUI22, 1, 20), 0.4, GetStringTable(GuildRoomUI140));
            AddBench(page.creatingScrollView, 350011).ShowTime($"<color=#12625D><b>{GetStringTable(MyRoomUI36)}</b></color>", 1, GetStringTable(MyRoomUI133));
            AddBench(page.creatingScrollView, 0);
            // One row each for rented land, a site without land and a site not yet bought.
            AddLand(page.farmScrollView, Farm.name, GetStringTable(GuildRoomUI4, 6), GuildRoomFarmBar.GetPicture(Farm), stars: 2);
            AddLand(page.farmScrollView, GetStringTable(GuildRoomUI5), GetStringTable(GuildRoomUI63), Sprites.Get("kit", GuildRoomFarmBar.freeLand));
            AddLand(page.farmScrollView, GetStringTable(GuildRoomUI6), GetStringTable(GuildRoomCreateUI8, "1,500"), Sprites.Get("kit", GuildRoomFarmBar.farLand));
        });
        WindowPreview.AddSample<GuildRoomFarmRentalContentView>(page =>
        {
            foreach (var land in GlobalResources.instance.guildRoomFacilityData.values)
            {
                var bar = AddLand(page.facilityScrollRect, land.name, GetStringTable(GuildRoomUI64, land.cost), GuildRoomFarmBar.GetPicture(land), stars: 1);
                // Marks the same land that ShowLand displays below, so list and details agree.
                SelectBar.Select(bar, land == Farm);
            }
            page.ShowLand(Farm, 0);
        });
        WindowPreview.AddSample<GuildRoomRecipeSelectContentView>(page =>
        {
            foreach (var category in GlobalResources.instance.guildRoomHouseCategoryData.values)
            {
                // First throws on an empty sequence, so each category in the table needs a recipe.
                var picture = Products(category.category).First().iconPath;
                UIUtil.CreateUI<GuildChoiceBar>(GuildChoiceBar.templatePath, page.categoryScrollView.Content!.Object)
                    .Show(category.name, "", AtlasResources.inst.GetItemSpriteAtlas(picture), picture);
            }
            page.needGpLabel.Value = 120.GpText();
            // May pass more pieces than fit; ShowProducts takes only the first 8.
            page.ShowProducts(Products(1));
        });
    }

    static GuildRoomFacilityElement Farm => GlobalResources.instance.guildRoomFacilityData.values.First();

    static IEnumerable<ItemElement> Products(int category) =>
        GlobalResources.instance.guildRoomHouseRecipeData.values.Where(recipe => recipe.category == category)
        .Select(recipe => GlobalResources.instance.itemData.Find(recipe.create_item)!);

    static GuildRoomFarmBar AddBench(ScrollView list, int piece)
    {
        var row = GuildRoomFarmBar.CreateBench(list);
        // A null result from Find makes ShowBench draw a free workbench.
        row.ShowBench(GlobalResources.instance.furnitureData.Find(piece), () => { });
        return row;
    }

    /// <summary>
    /// With the default of 0 stars, ShowLand adds no star, which suits sites without land.
    /// </summary>
    static GuildRoomFarmBar AddLand(ScrollView list, string title, string subTitle, Sprite picture, int stars = 0)
    {
        var row = GuildRoomFarmBar.CreateLand(list);
        row.ShowLand(title, subTitle, picture, stars, () => { });
        return row;
    }
}
