/*
 * Runs the ferry's menu as coroutines on a scene object of its own. Exec asks the server about the
 * player's home, then builds the menu, hands over to MyRoomOpenControl, or shows a message and
 * closes. The two menu buttons start EnterTask and FriendTask, which hide the menu while they ask;
 * backing out shows it again, while a confirmed trip goes through Enter, which destroys the
 * control and with it the menu. VisitTask and RoomEnterTask are static, so the profile page and
 * MyRoomOpenControl can use them without a menu.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using MyRoomEdit;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>
/// Menu of the home ferry, which takes players to their own home and to those of friends. Players without a home can buy one here.
/// </summary>
public sealed class MyRoomEnterControl : UIPanelControl
{
    /// <summary>Menu with the destinations; null until the player's home has been looked up.</summary>
    public MenuWindowBase? window { get; set; }

    static int self => PlayerController.inst.playerNo;

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.MyRoomEnter, _ => Create().Object, NpcServices.Ending.Release);

    public static MyRoomEnterControl Create()
    {
        var control = new SceneObject(nameof(MyRoomEnterControl)).Add<MyRoomEnterControl>();
        control.StartTask(control.Exec);
        return control;
    }

    public IEnumerator Exec()
    {
        // Starts as a failure, so a request that ends without calling back is not taken for a
        // success. The other tasks do the same.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetMyRoomBaseInfo((answer, _) => result = answer, self));
        if (result == GAMEAPIRESULT_OK)
        {
            CreateWindow();
            yield break;
        }
        if (result == GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED)
        {
            // MyRoomOpenControl destroys its own object when the player is done with it; this
            // control waits for that and only then closes.
            var opening = MyRoomOpenControl.Create();
            yield return Until.Gone(opening);
        }
        else
            yield return Tell(MyRoomEnterUI23);
        Close();
    }

    /// <summary>
    /// The menu is an object of its own and would outlive this control, so it is destroyed here,
    /// whatever ended the control.
    /// </summary>
    protected override void OnDestroy() => DestroyWindow();

    void CreateWindow()
    {
        window = MenuWindowBase.Create(StringTable.GetStringTable(MyRoomEnterUI11), UiWindowNameEnum.MyRoomEnter, () =>
        {
            // Close destroys the object on which the tasks run, so a request to close is ignored
            // while one is busy.
            if (!isBusy)
                Close();
        });
        window.AddButton(StringTable.GetStringTable(MyRoomEnterUI12), () => StartTask(EnterTask));
        window.AddButton(StringTable.GetStringTable(MyRoomEnterUI13), () => StartTask(FriendTask));
    }

    void DestroyWindow()
    {
        // There may be no menu to destroy: Exec creates it only if the player has a home.
        if (window.Exists())
            window.Object.Destroy();
    }

    void Close() => Object.Destroy();

    IEnumerator EnterTask()
    {
        // Hidden, not destroyed, because a "no" brings the menu back. After a "yes" it stays
        // hidden, since Enter closes everything even if the trip fails.
        window!.Object.Active = false;
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes,
            StringTable.GetStringTable(MyRoomEnterUI12), StringTable.GetStringTable(MyRoomEnterUI14),
            BackgroundType.Tint);
        if (isMeant)
            yield return Enter(self, _ => MyRoomEnterUI23);
        else
            window.Object.Active = true;
    }

    IEnumerator FriendTask()
    {
        window!.Object.Active = false;
        MyRoomFriendInfo[] rooms = [];
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetMyRoomEnableRooms((_, found) => rooms = found));
        // The answer's result code is not looked at: an empty list leads to this message whatever
        // the cause, and then back to the menu.
        if (rooms.Length == 0)
        {
            yield return Tell(MyRoomEnterUI25);
            window.Object.Active = true;
            yield break;
        }
        int? chosen = null;
        var selection = PlayerSelectWindow.Create(no => chosen = no, rooms);
        try
        {
            while (true)
            {
                // Without this reset, the friend picked in the previous round would end the wait
                // below at once, and a player who had just said no would be asked about the same
                // friend again.
                chosen = null;
                selection.Object.Active = true;
                yield return new Until(() => chosen is not null);
                selection.Object.Active = false;
                // A number below 1 stands for leaving the selection without a friend. The menu
                // returns, and the finally block still removes the selection window.
                if (chosen < 1)
                {
                    window.Object.Active = true;
                    yield break;
                }
                var isMeant = false;
                yield return AskForVisit(yes => isMeant = yes, Array.Find(rooms, room => room.characterNo == chosen).name);
                if (isMeant)
                    break;
            }
        }
        finally
        {
            // Reached both by the way back to the menu and by a confirmed visit. A refused visit
            // stays in the loop and reuses the window.
            selection.Object.Destroy();
        }
        // The loop is only left for this line with a number of 1 or more, so the fallback merely
        // turns the nullable value into an int.
        yield return Enter(chosen ?? 0, WhyNoVisit);
    }

    /// <summary>
    /// Two causes have their own text; every other code, including the initial failure value, gets
    /// the general one. EnterTask does not use this, as it has one text for all causes.
    /// </summary>
    static StringTable.TableData WhyNoVisit(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_MYROOM_TOO_MANY_VISITERS => MyRoomEnterUI24,
        GAMEAPIRESULT_MYROOM_OWNER_IS_NOT_LOGINED => MyRoomEnterUI21,
        _ => MyRoomEnterUI22,
    };

    static YesNoDialog AskForVisit(Action<bool> answer, string? name) => YesNoDialog.Create(answer, StringTable.GetStringTable(MyRoomEnterUI18),
        $"{StringTable.GetStringTable(MyRoomEnterUI19)}\n\n{Markup.Escape(name ?? "")}", BackgroundType.Tint);

    /// <summary>
    /// Visits a friend's home without the ferry, after a confirmation. The callback receives true if the player is on the way; it is not
    /// called if they cancel.
    /// </summary>
    public static IEnumerator VisitTask(Action<bool> dest, int characterNo, string? name)
    {
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return AskForVisit(yes => isMeant = yes, name);
        if (!isMeant)
            yield break;
        yield return RoomEnterTask(answer => result = answer, characterNo);
        // Called before the message is shown, so the caller knows the outcome without waiting for
        // the player to close the dialog.
        dest(result == GAMEAPIRESULT_OK);
        if (result != GAMEAPIRESULT_OK)
            yield return Tell(WhyNoVisit(result));
    }

    /// <summary>Takes the player to a home, or tells why that is impossible. The menu closes in both cases.</summary>
    IEnumerator Enter(int characterNo, Func<ServerApiResult, StringTable.TableData> reason)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return RoomEnterTask(answer => result = answer, characterNo);
        if (result != GAMEAPIRESULT_OK)
            yield return Tell(reason(result));
        Close();
    }

    /// <summary>Takes the player to a character's home, if the server allows it.</summary>
    public static IEnumerator RoomEnterTask(Action<ServerApiResult> resultAct, int characterNo)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.CheckMyRoomEnter(answer => result = answer, characterNo));
        if (result == GAMEAPIRESULT_OK)
        {
            // The check has left an OK here. It is set back so that room info that never arrives
            // cannot count as loaded and let the map change go ahead.
            result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(MyRoomEditManager.GetInstance().SetRoomInfo(answer => result = answer, characterNo, is_layout_room: false));
        }
        // The map changes only after the server has allowed the visit and the room info has been
        // set for the same character.
        if (result == GAMEAPIRESULT_OK)
            CommonApi.MapChangeCharactorRoom(characterNo);
        // Runs on success and failure alike, with the result of the last step that was tried.
        // After a success the map change has already been requested.
        resultAct(result);
    }

    static OkDialog Tell(StringTable.TableData message) =>
        OkDialog.Tell(MyRoomEnterUI20, message);
}
