using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>A house in which something is being made, and its shop.</summary>
static class MyRoomSamples
{
    const int TeaTable = 320011;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<MyRoomContentView>(page =>
        {
            page.AddHeader(StringTable.GetStringTable(MyRoomUI131));
            foreach (var entry in (StringTable.TableData[])[MyRoomUI114, MyRoomUI6, MyRoomUI7, MyRoomUI9])
                page.AddButton(StringTable.GetStringTable(entry), () => { });
            page.AddHeader(StringTable.GetStringTable(MyRoomUI132));
            foreach (var entry in (StringTable.TableData[])[MyRoomUI2, MyRoomUI3, MyRoomUI54])
                page.AddButton(StringTable.GetStringTable(entry), () => { });
            AddRow(page.creatingScrollView, "Tea table", "1 h 20 min left").toggle.IsOn = true;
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
    }

    static TextSubtitleToggleBar AddRow(ScrollView list, string title, string subTitle)
    {
        var row = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, list.Content!.Object);
        (row.titleText.Value, row.subTitleText.Value) = (title, subTitle);
        return row;
    }
}
