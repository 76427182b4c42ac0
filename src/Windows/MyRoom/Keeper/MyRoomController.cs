/*
 * Runs the window that opens when the player talks to the NPC of the home. Other windows add
 * themselves with AddWindow, and CreateMenu turns those entries into buttons. StartWindow shows
 * the page, then OnStartContent connects the buttons and starts Refresh, which reveals the page
 * once its data are there. Menu entries and the receiving button do nothing while taskBlockGroup
 * is blocked, so only one blocking action runs at a time.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using MyRoomEdit;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Window of the NPC who manages the player's home: making, storing, selling and buying furniture, and everything else about the home.
/// </summary>
public sealed partial class MyRoomController : FrameWindowController
{
    // Entries of the menu, in their order. An entry is only shown if a window has been added for it.
    static readonly TableData[] furniture = [MyRoomUI114, MyRoomUI6, MyRoomUI7, MyRoomUI9], room = [MyRoomUI3, MyRoomUI54];
    /// <summary>
    /// Filled by the module initializers of the windows, before any menu is made. Adding an entry
    /// twice throws an exception.
    /// </summary>
    static readonly Dictionary<TableData, Action<FrameWindowNavigation>> windows = [];

    MyRoomContentView contentView = null!;

    public override string frameTitle => GetStringTable(MyRoomUI1);

    static int self => PlayerController.inst.playerNo;

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.MyRoom, _ => Create().Object, NpcServices.Ending.Release);

    /// <summary>Adds the window for one of the menu's entries.</summary>
    public static void AddWindow(TableData entry, Action<FrameWindowNavigation> open) => windows.Add(entry, open);

    public static MyRoomController Create() => Create<MyRoomController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        ShowPage("GELM/MyRoom/MyRoomContentView", UiWindowNameEnum.MyRoom);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (MyRoomContentView)info.contentView!;
        // Refresh shows the page again when its data have arrived.
        contentView.IsShown = false;
        contentView.receivingButton.OnClick.Add(() =>
        {
            // Reads chosen at the time of the click, because Refresh replaces the crafts and the
            // choice.
            if (!taskBlockGroup.isBlocking && chosen is { } craft)
                StartTask(Fetch(craft));
        });
        CreateMenu();
        StartTask(Refresh());
    }

    /// <summary>
    /// The window that was just closed may have changed the slots, the level or the stock, so
    /// everything is fetched again.
    /// </summary>
    public override void OnBackController() => StartTask(Refresh());

    void CreateMenu()
    {
        contentView.AddHeader(GetStringTable(MyRoomUI131));
        AddEntries(furniture);
        contentView.AddHeader(GetStringTable(MyRoomUI132));
        // Furnishing is an action of this class and not an added window, so it has its own
        // condition instead of a key in windows.
        if (MenuIconExec.HasAction(MenuIconDatas.IconKind.MyRoomEdit))
            AddEntry(MyRoomUI2, () => StartTask(Furnish()));
        AddEntries(room);
    }

    /// <summary>
    /// The order comes from the array, not from the order in which windows were added. Entries
    /// without a window are left out.
    /// </summary>
    void AddEntries(TableData[] entries)
    {
        foreach (var entry in entries.Where(windows.ContainsKey))
            AddEntry(entry, () => windows[entry](frameWindowNavigation));
    }

    void AddEntry(TableData name, Action open) => contentView.AddButton(GetStringTable(name), () =>
    {
        if (!taskBlockGroup.isBlocking)
            open();
    });

    /// <summary>
    /// Asks for confirmation, then has the server's room data loaded for editing. The map changes
    /// only if that succeeds; the block is released on every way out.
    /// </summary>
    IEnumerator Furnish()
    {
        using var block = taskBlockGroup.Block();
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(GuildRoomUI3),
            $"{GetStringTable(GuildRoomUI87)}\n{GetStringTable(GuildRoomUI88)}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(MyRoomEditManager.GetInstance().SetRoomInfo(answer => result = answer, self, is_layout_room: true));
        if (result == GAMEAPIRESULT_OK)
            CommonApi.MapChangeCharactorEditRoom();
    }

    // Items that shorten the time for making furniture.

    static ItemElement? shorteningItemElement => GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.myRoomShorteningItem);

    /// <summary>Number of pieces that finish the work at once. More would be wasted.</summary>
    public static int GetAvailableShorteningItemNum(TimeSpan left, ItemElement? item) =>
        item is { generalValue1: > 0 and var minutes } && left > TimeSpan.Zero ? (int)Math.Ceiling(left.TotalMinutes / minutes) : 0;

    IEnumerator Shorten(CreatingInfo craft)
    {
        var item = shorteningItemElement;
        // The dialog calculates the remaining time in universal time, so the finishing time must
        // be passed in the same form. A missing item counts as none held, and the dialog then ends
        // at once.
        return MyRoomTimeShorteningDialog.Use(Use, item, craft.finishTime.UtcDateTime, itemStackDic.GetValueOrDefault(item?.itemNo ?? 0));

        // Called by the dialog only with an item and a number above zero, which is why item is not
        // checked here. The answer goes back through dest, and the dialog tells of a failure.
        IEnumerator Use(int count, Action<ServerApiResult> dest)
        {
            yield return NetManager.inst.ExchangePacket<MyRoomFurnitureBuildShorteningResponsePacket>(reply => dest(reply.result),
                new MyRoomFurnitureBuildShorteningRequestPacket(craft.frameIndex, item!.itemNo, count));
        }
    }
}
