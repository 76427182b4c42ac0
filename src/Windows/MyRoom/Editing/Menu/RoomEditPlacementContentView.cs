/*
 * Turns a fixed table into buttons: Fill copies the bar once per entry, shows its name and icon,
 * and passes the entry's menu value to the callback on a click. The page opens nothing itself; the
 * caller decides where a value leads.
 */
using static GuildRoomEditMenuController;
using static StringTable;
using static StringTable.TableData;

/// <summary>Page with buttons for ceiling, walls and floor, and for the list of all furniture.</summary>
public sealed class RoomEditPlacementContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/RoomEdit/RoomEditPlacementContentView";

    /// <summary>
    /// Holds keys and not finished texts, so the strings are looked up when Fill runs and not when
    /// the class is initialised.
    /// </summary>
    static readonly Dictionary<PlacementMenu, (TableData name, string icon)> entries = new()
    {
        [PlacementMenu.Ceil] = (GuildRoomUI31, "item-lantern-kite"),
        [PlacementMenu.WallWindow] = (GuildRoomUI32, "item-picture-rise"),
        [PlacementMenu.FloorFurniture] = (GuildRoomUI33, "item-tea-table"),
        [PlacementMenu.FurnitureList] = (GuildRoomUI94, "item-drawers"),
    };

    [Bound] RoomEditCategoryBar _categoryBar = null!;

    /// <summary>
    /// Adds copies without removing earlier ones, so a second call on the same page would show each
    /// entry twice.
    /// </summary>
    public void Fill(Action<PlacementMenu> open)
    {
        foreach (var (menu, (name, icon)) in entries)
        {
            var bar = _categoryBar.AddCopy();
            bar.Show(GetStringTable(name), icon);
            bar.onClick.Add(_ => open(menu));
        }
    }
}

public sealed class RoomEditCategoryBar : ButtonControlBase<RoomEditCategoryBar>
{
    [Bound] Text _name = null!;
    [Bound] AtlasImage _icon = null!;

    public void Show(string name, string icon)
    {
        _name.Value = name;
        AtlasResources.inst.SetItemSpriteAtlas(_icon, icon);
    }
}
