/*
 * Fills the pages of the home's NPC with sample content, so that the preview can show them without
 * their controllers. Register adds one callback for each type of page, and the callback fills the
 * page it is given. Names of categories, recipes and furniture come from the game's own tables,
 * while crafts, players and times are made up here. Buttons do nothing, and nothing is requested
 * from the server. A page that gets new bound elements may need them filled here too.
 */
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>
/// Sample data for the window preview: a home in which furniture is being made, its shop, and the other pages of the NPC who manages it.
/// </summary>
static class MyRoomSamples
{
    /// <summary>
    /// Number of the piece that the furniture pages show as chosen. It must exist in the furniture
    /// data for the preview to have something to show.
    /// </summary>
    const int TeaTable = 320011;

    /// <summary>
    /// Runs when the module is loaded, so no other code has to call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<MyRoomContentView>(page =>
        {
            page.AddHeader(StringTable.GetStringTable(MyRoomUI131));
            // Repeats the entries of MyRoomController by hand and shows them all, whether or not a
            // window has been added. A change to the real menu has to be repeated here.
            foreach (var entry in (StringTable.TableData[])[MyRoomUI114, MyRoomUI6, MyRoomUI7, MyRoomUI9])
                page.AddButton(StringTable.GetStringTable(entry), () => { });
            page.AddHeader(StringTable.GetStringTable(MyRoomUI132));
            foreach (var entry in (StringTable.TableData[])[MyRoomUI2, MyRoomUI3, MyRoomUI54])
                page.AddButton(StringTable.GetStringTable(entry), () => { });
            // Only this row is turned on, to match the piece shown below. Its time is fixed text,
            // since no countdown runs in the preview.
            AddRow(page.creatingScrollView, "Tea table", "1 h 20 min left").toggle.IsOn = true;
            // Uses the same red markup as the countdown in MyRoomController, to show a finished
            // craft.
            AddRow(page.creatingScrollView, "Weavers' banner", $"<color=red>{StringTable.GetStringTable(MyRoomUI36)}</color>");
            page.ShowFurniture(TeaTable);
        });
        WindowPreview.AddSample<MyRoomFurnitureBuyContentView>(page =>
        {
            var tables = GlobalResources.instance;
            foreach (var category in tables.myRoomShopItemCategoryData.values)
                UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, page.categoryScrollView.Content!.Object).text.Value = category.name;
            foreach (var product in tables.myRoomShopItemData.FindAll(4))
                AddRow(page.productScrollView, product.item_element!.jpName, StringTable.GetStringTable(MyRoomUI11, product.purchase_price));
            page.ShowFurniture(TeaTable);
        });
        WindowPreview.AddSample<MyRoomGarageContentView>(page =>
        {
            // Takes the options from the same placements that the selling window filters by, so
            // new surfaces appear here by themselves.
            page.categoryDropdownWrapper.AddOptions([.. FurnitureData.placements.Select(surface => KeyValuePair.Create(surface.category, surface.name))]);
            // Twelve rows are enough to fill the list without creating one for each piece of
            // furniture.
            foreach (var piece in GlobalResources.instance.furnitureData.values.Take(12))
            {
                var row = UIUtil.CreateUI<MyRoomGarageToggleBar>(MyRoomGarageToggleBar.templatePath, page.barScrollView.Content!.Object);
                row.text.Value = piece.name;
                // The mark depends on the number here, not on real use, so that it can be seen
                // without a player's home. A piece numbered 150000 would have it, while the tea
                // table, 320011, does not.
                row.markText.Object.Active = piece.id < 200000;
                // Furniture and items share their numbers. A piece without an item passes an empty
                // name instead of failing.
                row.ShowPicture(GlobalResources.instance.itemData.Find(piece.id)?.iconPath ?? "");
            }
            page.ShowFurniture(TeaTable);
        });
        WindowPreview.AddSample<MyRoomRecipeSelectContentView>(page =>
        {
            foreach (var category in GlobalResources.instance.myRoomRecipeCategoryData.values)
                UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, page.categoryScrollView.Content!.Object).text.Value = category.name;
            // Lists the recipes of all categories together, because no category is chosen in the
            // preview.
            foreach (var recipe in GlobalResources.instance.myRoomRecipeData.values)
                UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, page.productScrollView.Content!.Object).text.Value = recipe.create_item_name;
            page.ShowFurniture(TeaTable);
        });
        WindowPreview.AddSample<MyRoomPermissionEditContentView>(page =>
        {
            // Two rows go to the left list and one to the right, so both sides have content.
            foreach (var (list, name) in new[] { (page.leftScrollView, "Mirel"), (page.leftScrollView, "Torvan the Patient"), (page.rightScrollView, "Suli") })
            {
                var row = PlayerListCellViewController.Create();
                // Without keeping the world position, the row takes its place and scale from the
                // list.
                row.Object.SetParent(list.Content!.Object, keepWorld: false);
                row.contentView.commentAreaObj.Active = false;
                // Stands in for a profile from the server. All rows share the same number and
                // level, and differ only in the name.
                row.characterProfileRespons = new() { info = new() { character_no = 1204, character_name = name, level = 42, job_no = 1, is_login = true } };
            }
        });
        WindowPreview.AddSample<MyRoomRoomChangeContentView>(page =>
        {
            foreach (var type in GlobalResources.instance.myRoomTypeData.values)
            {
                var level = StringTable.GetStringTable(MyRoomUI58, type.cost_level);
                var money = StringTable.GetStringTable(MyRoomUI11, type.cost_money);
                // Uses the real controller's method, so the bars look as they do in the game. The
                // text starts with a line break, which puts the level and the price on a line of
                // their own.
                MyRoomRoomChangeController.AddBar(page.scrollView, type, type.myroom_type_id == 1,
                    $"\n{level} {StringTable.GetStringTable(MyRoomUI12)} {money}");
            }
        });
    }

    /// <summary>
    /// Adds a row with two texts to the end of a list. It returns the row so that the caller can go
    /// on to change it, such as by turning on its toggle.
    /// </summary>
    static TextSubtitleToggleBar AddRow(ScrollView list, string title, string subTitle)
    {
        var row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, list.Content!.Object);
        row.titleText.Value = title;
        row.subTitleText.Value = subTitle;
        return row;
    }
}
