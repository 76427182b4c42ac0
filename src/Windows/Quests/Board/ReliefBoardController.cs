/*
 * Lists rooms that ask for help and sends the player to a chosen one. StartWindow and the update
 * button both run InfoUpdateTask, which fetches the rooms, then the profile of the character who
 * created each of them, and hands the finished rows to the page. A click on a row comes back as a
 * Param and starts RescueTask, which asks the player and may go on to StartRescueProcess. These
 * tasks are started through the one _tasks group, which the back button also consults.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the quest rooms whose players ask for help, and takes the player there.</summary>
public sealed class ReliefBoardController : FrameWindowController
{
    const string Page = "GELM/ReliefBoard/ReliefBoardListContentView";

    readonly TaskBlockGroup _tasks = new();

    /// <summary>A quest room, with the profile of its leader.</summary>
    public sealed record Param(ReliefListResponsePacket.ReliefInfo reliefInfo, GetCharacterProfileRespons profile, QuestElement quest);

    public override string frameTitle => StringTable.GetStringTable(RescueBoardUI1);

    /// <summary>
    /// Both null-forgiving operators assume that a category is selected and has its view, so
    /// reading this earlier throws.
    /// </summary>
    ReliefBoardListContentView page => (ReliefBoardListContentView)currentCategoryInfo!.contentView!;

    /// <summary>
    /// The runtime calls this before other code of the module is used, so the window is registered
    /// without an explicit call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.RescueBoard, _ => Create(null).Object);

    public static ReliefBoardController Create(FrameWindowNavigation? navigation) => Create<ReliefBoardController>(navigation);

    public override void OnStartContent(CategoryInfo categoryInfo)
    {
        page.onClickUpdate.Add(OnClickUpdate);
        page._onClickBar.Add(OnClickBar);
    }

    public override void OnClickBackButton()
    {
        if (!_tasks.isBlocking)
            base.OnClickBackButton();
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(1, "", Page);
        SelectCategoryByIndex(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield return _tasks.Alone(InfoUpdateTask);
    }

    void OnClickUpdate() => StartTask(_tasks.Alone(InfoUpdateTask));

    void OnClickBar(Param param) => StartTask(_tasks.Alone(() => RescueTask(param)));

    IEnumerator InfoUpdateTask()
    {
        // Collects into a new list and passes it on after Fetch has ended, so the page keeps its
        // old rows until then.
        var rows = new List<Param>();
        yield return CommonUtilBase.WhileConnecting(Fetch(rows));
        page.SetData(rows);
    }

    static IEnumerator Fetch(List<Param> rows)
    {
        // Stays empty if the reply brings no list. The loop then does nothing, and the page shows
        // its notice.
        ReliefListResponsePacket.ReliefInfo[] rooms = [];
        yield return CommonApi.ReliefList(reply => rooms = reply.infoS ?? []);
        foreach (var room in rooms.Where(room => room is { room_uid: > 0, currentJoin: > 0 }))
        {
            // A room whose quest is not in the local data is skipped before a profile is requested
            // for it.
            if (GlobalResources.instance.questData.Find(room.questNo) is { } quest)
                yield return Morvik.ServerAPI.CharacterProfile(profile => rows.Add(new(room, profile, quest)), room.createCharacterNo);
        }
    }

    IEnumerator RescueTask(Param param)
    {
        // The leader's name is escaped, so that markup characters in it are shown as plain text.
        var question = StringTable.GetStringTable(RescueBoardUI7, Markup.Escape(param.profile.info.character_name ?? ""), param.quest.name);
        yield return PlaceAtStake.Find(place => question += $"\n\n{place}", param.reliefInfo.room_uid);
        var choice = YesNoCancelDialog.Result.No;
        yield return YesNoCancelDialog.Create(answer => choice = answer, StringTable.GetStringTable(RescueBoardUI6), question,
            StringTable.GetStringTable(YesNoUI1), StringTable.GetStringTable(YesNoUI2), StringTable.GetStringTable(RescueBoardUI12), YesNoCancelDialog.Result.No);
        // Cancel does not mean giving up here: it opens the leader's profile. No ends the task
        // without any action.
        if (choice == YesNoCancelDialog.Result.Yes)
            yield return StartRescueProcess(param.reliefInfo);
        else if (choice == YesNoCancelDialog.Result.Cancel)
            ProfileWindowController.Create(param.profile, showCategories: [], navi: frameWindowNavigation);
    }

    IEnumerator StartRescueProcess(ReliefListResponsePacket.ReliefInfo room)
    {
        // Starts as a failure, so if the deadline passes without an answer, the player gets the
        // same message as after a refusal.
        var result = GAMEAPIRESULT_FAIL;
        NetManager.inst.lastEnteredInfo.SaveLastState();
        // Handles the answer as soon as it arrives, because the same frame may already take the player to another map.
        var exchange = NetManager.inst.ExchangePacketWithTrap<ReliefMoveMapResponsePacket>(reply => result = reply.result,
            new ReliefMoveMapRequestPacket(room.crossFieldNo, room.baseFieldNo, room.portNo, room.room_uid));
        var deadline = new RealSeconds(GameConstants.TravelPatience);
        yield return CommonUtilBase.WhileConnecting(new Until(() => exchange.IsDone || deadline.IsDone));
        if (result == GAMEAPIRESULT_OK)
            Close();
        else
            yield return OkDialog.Tell(RescueBoardUI8, RescueBoardUI9);
    }
}
