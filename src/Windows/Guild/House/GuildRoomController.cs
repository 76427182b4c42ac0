/*
 * Runs the hall's window: it loads the data, draws the level and the stocks, and handles the menu
 * for furniture. OnStartContent prepares the hidden page and starts Refresh, which reloads param,
 * draws hall, workshop and land from it, and then reveals the page. Actions of the player go
 * through Run, so that one at a time is active. Notices about changes by others wait in
 * RefreshSoon until that action has ended.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static DialogBase;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of a guild's hall, with its workshop, its furniture and the land that the guild rents.</summary>
public sealed partial class GuildRoomController : FrameWindowController
{
    readonly GuildRoomDataManager param = new();
    GuildRoomContentView contentView = null!;
    PartPool<GuildRoomFarmBar> creatingBars = null!, farmBars = null!;
    /// <summary>
    /// The refresh that a notice has asked for. A further notice restarts it, so several in a row
    /// do not pile up.
    /// </summary>
    TaskHandle? news;

    public override string frameTitle => GetStringTable(GuildRoomUI1);

    /// <summary>
    /// The runtime calls this once, before other code of the module is used, so the window is
    /// registered without an explicit call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.GuildRoom, _ => Create().Object, NpcServices.Ending.Release);

    public static GuildRoomController Create() => Create<GuildRoomController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        ShowPage("GELM/GuildRoom/GuildRoomContentView", UiWindowNameEnum.GuildRoom);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (GuildRoomContentView)info.contentView!;
        contentView.IsShown = false;
        // Both pools have to exist before the first Refresh, because ShowWorkshop and ShowLand
        // clear them and take their rows from them.
        creatingBars = new(() => GuildRoomFarmBar.CreateBench(contentView.creatingScrollView));
        farmBars = new(() => GuildRoomFarmBar.CreateLand(contentView.farmScrollView));
        contentView.farmTitleText.Value = GetStringTable(GuildRoomUI2);
        contentView.AddButton(GetStringTable(GuildRoomUI28), "item-loom", () => Run(Make()));
        contentView.AddButton(GetStringTable(GuildRoomUI27), "item-wardrobe", () => Run(ShowFurniture()));
        contentView.AddButton(GetStringTable(GuildRoomUI29), "item-coin", () => Run(Sell()));
        contentView.AddButton(GetStringTable(GuildRoomUI30), "item-armchair", () => Run(Furnish()));
        contentView.frameExtensionButton.OnClick.Add(() => Run(ExtendWorkshop()));
        Follow(NetManager.onNotified, key =>
        {
            if (key == "notify_hall_change")
                RestartTask(ref news, RefreshSoon());
        });
        // Only stores the number. Questions about prices read it when they open, so the page needs
        // no redraw.
        Follow(GuildDataController.onPointsChanged, points => param.gp = points);
        StartTask(Refresh());
    }

    /// <summary>
    /// Does not go through Run, which would drop the refresh if the action that opened the other
    /// window were still running.
    /// </summary>
    public override void OnBackController() => StartTask(Refresh());

    /// <summary>Starts a coroutine, unless another one is still running.</summary>
    void Run(IEnumerator action)
    {
        // The coroutine object exists already, but the body of an iterator runs only once it is
        // advanced. A click that is ignored here therefore has no effect.
        StartTask(taskBlockGroup.Alone(() => action));
    }

    // When another member has changed something in the hall, the page is refreshed as soon as the player's own coroutine has ended.
    IEnumerator RefreshSoon()
    {
        yield return new Until(() => !taskBlockGroup.isBlocking);
        yield return Refresh();
    }

    IEnumerator Refresh()
    {
        // Has to finish first, as the three methods below only read what param holds.
        yield return param.Refresh();
        ShowHall();
        ShowWorkshop();
        ShowLand();
        contentView.IsShown = true;
    }

    void ShowHall()
    {
        var levels = GlobalResources.instance.guildRoomHouseLevelUpData;
        var status = param.housingStatus;
        contentView.housingLevelText.Value = GetStringTable(GuildRoomUI170, status.level);
        var level = levels.FindInLevel(status.level);
        var next = levels.FindInLevel(status.level + 1);
        // There is no further level to progress to at the highest one, so the gauge is hidden.
        contentView.levelGauge.Object.Active = next is not null;
        // The last condition keeps the divisor above zero. If a level starts at 100 and the next
        // at 300, 150 points give 50 / 200 = 0.25, shown as 25%.
        if (level is not null && next is not null && next.exp > level.exp)
        {
            var share = (param.exp - level.exp) / (double)(next.exp - level.exp);
            contentView.levelGauge.Show(share, $"{(int)(share * 100)}%");
        }
        Fill(contentView.myRoomTypeText, contentView.stoneGauge, GuildRoomUI24, param.materialStoneAmount, status.stone_max);
        Fill(contentView.woodText, contentView.woodGauge, GuildRoomUI25, param.materialWoodAmount, status.wood_max);
    }

    static void Fill(Text text, GuildGauge gauge, TableData name, int amount, int most)
    {
        text.Value = GetStringTable(name, amount, most);
        // A maximum of 0 is treated as 1, which avoids a division by zero. A stock of 30 with room
        // for 120 gives 0.25.
        gauge.Show(amount / (double)Math.Max(1, most));
    }

    IEnumerator ShowFurniture()
    {
        // Placed pieces have a different type from stored ones, so their number and unique id are
        // copied into a new object. The flag tells placed pieces (true) from stored ones (false).
        var placed = param.placedFurnitures.Select(piece => new GuildRoom.FurniturePlaceInfo(new() { id = piece.item_no, uid = piece.item_unique_id }, true));
        var stored = param.garageFurnitures.Select(piece => new GuildRoom.FurniturePlaceInfo(piece, false));
        yield return Until.Gone(GuildRoomGarageController.Create([.. placed, .. stored], param.garageFurnitureMax, GetStringTable(MyRoomUI6), frameWindowNavigation));
    }

    IEnumerator Sell()
    {
        if (!param.isAuthority)
            yield return OkDialog.Tell(GuildRoomUI84, GuildRoomUI85);
        else
            yield return Until.Gone(GuildRoomFurnitureSellController.Create(frameWindowNavigation));
    }

    IEnumerator Furnish()
    {
        // Stays false for players without authority, so the check below ends the coroutine for
        // them as well as for those who decline.
        var isMeant = false;
        if (!param.isAuthority)
            yield return OkDialog.Tell(GuildRoomUI3, GuildRoomUI89);
        else
            yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(GuildRoomUI3),
                $"{GetStringTable(GuildRoomUI87)}\n{GetStringTable(GuildRoomUI88)}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        CommonApi.MapChange(SceneManager.inst.guildRoomLayoutNo);
        // Waits for the change of map while Run still blocks other actions.
        yield return new RealSeconds(GameConstants.TravelPatience);
    }

    /// <summary>
    /// Asks a yes-or-no question with one line of text for each argument; an empty string makes a
    /// blank line.
    /// </summary>
    static YesNoDialog Ask(Action<bool> answer, TableData title, params string[] lines) =>
        YesNoDialog.Create(answer, GetStringTable(title), string.Join('\n', lines), BackgroundType.Tint);
}
