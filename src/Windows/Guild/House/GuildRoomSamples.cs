using System.Runtime.CompilerServices;
using GELM;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>A hall in which something is being made, and the windows behind its steward's buttons.</summary>
static class GuildRoomSamples
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildRoomContentView>(page =>
        {
            foreach (var entry in (TableData[])[GuildRoomUI28, GuildRoomUI27, GuildRoomUI29, GuildRoomUI30])
                page.AddButton(GetStringTable(entry), () => { });
            AddRow(page.creatingScrollView, "Long table", GetStringTable(MyRoomUI22, 1, 20));
            AddRow(page.creatingScrollView, "Weavers' banner", $"<color=red>{GetStringTable(MyRoomUI36)}</color>");
            AddRow(page.farmScrollView, GlobalResources.instance.guildRoomFacilityData.values.First().name, GetStringTable(GuildRoomUI4, 6), stars: 2);
            AddRow(page.farmScrollView, GetStringTable(GuildRoomUI5), GetStringTable(GuildRoomUI63));
            AddRow(page.farmScrollView, GetStringTable(GuildRoomUI6), GetStringTable(GuildRoomCreateUI8, "1,500"));
        });
        WindowPreview.AddSample<GuildRoomFarmRentalContentView>(page =>
            SelectBar.Select(AddRow(page.facilityScrollRect, GlobalResources.instance.guildRoomFacilityData.values.First().name, GetStringTable(GuildRoomUI64, 40), stars: 1), true));
        WindowPreview.AddSample<GuildRoomRecipeSelectContentView>(page =>
        {
            foreach (var category in GlobalResources.instance.guildRoomHouseCategoryData.values)
                UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, page.categoryScrollView.Content!.Object).text.Value = category.name;
            page.needGpLabel.Value = 120.GpText();
        });
    }

    static GuildRoomFarmBar AddRow(ScrollView list, string title, string subTitle, int stars = 0)
    {
        var row = GuildRoomFarmBar.Create(list);
        row.Show(title, subTitle, stars, () => { });
        return row;
    }
}
