/*
 * Builds a window with three categories and runs the action behind each one as a task. StartWindow
 * waits for the room data, adds the categories and selects the first; OnStartContent wires the
 * buttons of a page to the matching task through Run. Placement opens a further window and waits
 * until it is gone, while both ways of resetting, and publishing, ask a question first and stop
 * unless the answer is yes. The work on the room itself goes through the IRoomEditData in param,
 * so a subclass can keep this flow and swap the data and texts.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static DialogBase;
using static StringTable;
using static StringTable.TableData;

/// <summary>Menu for furnishing a room: placing furniture, starting over, and publishing the changes.</summary>
public class GuildRoomEditMenuController : FrameWindowController
{
    public enum Category { Placement, Reset, Publish }

    public enum PlacementMenu { Ceil, WallWindow, FloorFurniture, FurnitureList }

    IRoomEditData param = null!;

    public override string frameTitle => GetStringTable(GuildRoomUI90);

    /// <summary>Texts for publishing the room: a notice beforehand, the question, and the confirmation afterwards.</summary>
    protected virtual (TableData caution, TableData question, TableData done) publishTexts => (GuildRoomUI99, GuildRoomUI106, GuildRoomUI187);

    /// <summary>
    /// Runs when the module is loaded, so the icon has its action without any caller setting it up.
    /// The lambda runs later, on each use of the icon, and makes new room data every time.
    /// </summary>
    [ModuleInitializer]
    internal static void RegisterHall() =>
    MenuIconExec.AddAction(MenuIconDatas.IconKind.GuildRoomEdit, () => GameSystem.inst.nowWindowManager = Create(new GuildRoomEditData()).Object);

    public static GuildRoomEditMenuController Create(IRoomEditData param, FrameWindowNavigation? navi = null) => Create<GuildRoomEditMenuController>(param, navi);

    /// <summary>
    /// Sets param after the inherited Create has returned, so nothing that runs during that call
    /// may read it. The type parameter lets a subclass get its own type with the same setup.
    /// </summary>
    protected static T Create<T>(IRoomEditData param, FrameWindowNavigation? navi) where T : GuildRoomEditMenuController, new()
    {
        var menu = Create<T>(navi);
        menu.param = param;
        return menu;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        // Hides the player's character, so that it does not stand in front of the furniture.
        PlayerController.inst.is_camera_man = true;
        // The categories follow only after this wait, so the player cannot start a task from a
        // page while param is still being updated.
        yield return CommonUtilBase.WhileConnecting(param.Update());
        AddCategory(Category.Placement, GetStringTable(GuildRoomUI91), RoomEditPlacementContentView.resourcePath, UiWindowNameEnum.MyRoom)
            .categoryView.SetIcon("menu-room");
        AddCategory(Category.Reset, GetStringTable(GuildRoomUI92), RoomEditResetContentView.resourcePath, UiWindowNameEnum.MyRoom)
            .categoryView.SetIcon("menu-again");
        AddCategory(Category.Publish, GetStringTable(GuildRoomUI93), RoomEditPublishContentView.resourcePath, UiWindowNameEnum.MyRoom)
            .categoryView.SetIcon("menu-friends");
        SelectCategoryById(Category.Placement);
    }

    /// <summary>
    /// Picks the wiring by the type of the page. Handlers are added and not replaced, so a second
    /// call for the same page would leave each button with two of them.
    /// </summary>
    public override void OnStartContent(CategoryInfo info)
    {
        switch (info.contentView)
        {
            case RoomEditPlacementContentView page:
                page.Fill(menu => Run(PlacementMenuTask(menu)));
                break;
            case RoomEditResetContentView page:
                page.resetButton.OnClick.Add(() => Run(ResetTask()));
                page.defaultButton.OnClick.Add(() => Run(DefaultTask()));
                break;
            case RoomEditPublishContentView page:
                page.cautionLabel.Value = GetStringTable(publishTexts.caution);
                page.okButton.OnClick.Add(() => Run(PublishTask()));
                break;
        }
    }

    /// <summary>
    /// Undoes the hiding done in StartWindow. The player's object may already be gone when the
    /// window is destroyed, hence the check.
    /// </summary>
    protected override void OnDestroy()
    {
        if (PlayerController.inst.Exists())
            PlayerController.inst.is_camera_man = false;
        base.OnDestroy();
    }

    /// <summary>
    /// Takes an iterator, whose body does not begin until the task is stepped. Calling
    /// PlacementMenuTask or ResetTask in a click handler therefore does nothing until it is passed
    /// on here.
    /// </summary>
    void Run(IEnumerator task)
    {
        StartTask(taskBlockGroup.Alone(() => task));
    }

    IEnumerator PlacementMenuTask(PlacementMenu menu)
    {
        // Updates the list of furniture first, because pieces may have been moved directly in the room.
        param.allFurniture.UpdateFurniture(() => { });
        // The last arm serves FurnitureList, but it would also catch a value newly added to
        // PlacementMenu, so such a value needs its own arm above it.
        FrameWindowControllerAbstract window = menu switch
        {
            PlacementMenu.Ceil => RoomEditCeilGridSelectController.Create(param, frameWindowNavigation),
            PlacementMenu.WallWindow => RoomEditWallGridSelectController.Create(param, frameWindowNavigation),
            PlacementMenu.FloorFurniture => RoomEditFloorGridSelectController.Create(param, frameWindowNavigation),
            _ => RoomEditFurnitureListController.Create(param, frameWindowNavigation),
        };
        yield return Until.Gone(window);
    }

    /// <summary>
    /// Keeps two results apart: isMeant is the answer to the question, isRead the outcome of Reset.
    /// Both start as false, so a missing answer counts as no and a missing outcome as failure.
    /// </summary>
    IEnumerator ResetTask()
    {
        var isMeant = false;
        var isRead = false;
        yield return Ask(yes => isMeant = yes, GuildRoomUI101, GuildRoomUI102).ForGood();
        if (!isMeant)
            yield break;
        yield return param.resetManager.Reset(answer => isRead = answer);
        yield return isRead ? OkDialog.Tell(GuildRoomUI184, GuildRoomUI185) : OkDialog.Tell(GuildRoomUI95, GuildRoomUI192);
    }

    IEnumerator DefaultTask()
    {
        var isMeant = false;
        yield return Ask(yes => isMeant = yes, GuildRoomUI103, GuildRoomUI104).ForGood();
        if (!isMeant)
            yield break;
        // This is a plain call and not a yielded step, so the message follows as soon as it
        // returns. ResetTask has to wait instead, because its message depends on the outcome.
        param.clearManager.Clear(() => { });
        yield return OkDialog.Tell(GuildRoomUI184, GuildRoomUI185);
    }

    IEnumerator PublishTask()
    {
        var isMeant = false;
        // Starts as a failure, so the room counts as published only if Publish calls back with
        // GAMEAPIRESULT_OK.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return Ask(yes => isMeant = yes, GuildRoomUI105, publishTexts.question);
        if (!isMeant)
            yield break;
        yield return param.publishManager.Publish(answer => result = answer);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
        {
            // Two causes have a message of their own. Any other result, including the initial
            // failure value, gets the general one.
            yield return OkDialog.Tell(GuildRoomUI188, result switch
            {
                ServerApiResult.GAMEAPIRESULT_PARTY_PERMISSION_ERROR => GuildRoomUI89,
                ServerApiResult.GAMEAPIRESULT_GUILD_ROOM_ALREADY_USE => GuildRoomUI86,
                _ => GuildRoomUI189,
            });
            yield break;
        }
        yield return OkDialog.Tell(GuildRoomUI186, publishTexts.done);
        // Reached only after success and after the confirmation step, since the error branch above
        // ends the task.
        param.gotoRoomManager.GoGuildRoom();
    }

    static YesNoDialog Ask(Action<bool> answer, TableData title, TableData message) =>
        YesNoDialog.Create(answer, GetStringTable(title), GetStringTable(message), BackgroundType.Tint);
}
