/*
 * Registers two sample pages with the window preview as soon as the module loads, so no other code
 * has to call it. The second sample does by hand what a window controller would do: it fills the
 * dropdowns, adds the rows, then selects one and previews its furniture.
 */
using System.Runtime.CompilerServices;
using GELM.Preview;
using static StringTable;
using static StringTable.TableData;

/// <summary>Sample data for the window preview: the menu for furnishing a room, and furniture to choose from.</summary>
static class RoomEditSamples
{
    const int TeaTable = 320011, Rest = 12;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<RoomEditPlacementContentView>(page => page.Fill(_ => { }));
        WindowPreview.AddSample<RoomEditFurnitureSelectContentView>(page =>
        {
            page.categoryDropdown.AddOptions([.. FurnitureData.placements.Select(surface => KeyValuePair.Create(surface.category, surface.name))],
                FurnitureData.PlacementCategory.kAll);
            page.orderDropdown.AddOptions<int>([new(0, GetStringTable(GuildRoomUI260))], 0);
            // The row with the plus sign goes in first, so the furniture rows after it start at
            // position 1.
            page.AddBar(null, GetStringTable(GuildRoomUI112), remain: NeedText.Mark(GetStringTable(GuildRoomUI245, Rest), false)).ShowPlus();
            foreach (var (index, id) in new[] { TeaTable, 320051, 220021, 110021, 330061, 310031, 340011, 360021 }.Index())
            {
                var piece = new GuildRoom.Furniture { id = id };
                // The index starts at 0 and the labels at 1; rows with index 0 to 2 are marked as
                // placed.
                page.AddBar(null, GetStringTable(GuildRoomUI110, index + 1, piece.furniture_element!.name), piece, isPlaced: index < 3);
            }
            // Position 1 skips the plus row and selects the tea table, the same piece that is
            // previewed below.
            SelectBar.Select(page.barInstanceList.ElementAt(1), true);
            page.noneLabel.Object.Active = false;
            page.remainLabel.Value = GetStringTable(GuildRoomUI273, Rest);
            page.previewEnable = true;
            page.Preview(new MyRoomFurnitureStatusPreveiwInfo(TeaTable, 0).preview_starter);
        });
    }
}
