using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Dungeon;
using static StringTable.TableData;

/// <summary>Runs a score event battle on the client: shows the remaining time, and the result at the end.</summary>
public sealed class TotalPointRankingController : DungeonControllerSuperClass
{
    /// <summary>Controller of the score event battle that the player is in; null if there is none.</summary>
    public static TotalPointRankingController? Inst => Live<TotalPointRankingController>();

    /// <summary>Opens the result window of a score event. The window's code sets this delegate.</summary>
    public static Func<TotalPointRankingEventRoomElement?, SceneObject?> openResult { get; set; } = _ =>
    {
        NotOpenYet.Tell("the result of a score event");
        return null;
    };

    /// <summary>Table row of the current room; null if the table has none.</summary>
    public TotalPointRankingEventRoomElement? roomElement => GlobalResources.instance.totalPointRankingEventRoomData.Find(myRoomDetailInfo.any_master_id);

    public override string lossByLeaving => StringTable.ResultIsLost;
    public override RoomType roomType => RoomType.TotalPointRanking;
    public override bool enableNameColorChange => false;
    public override int returnEntranceNo => GameConstants.GetDungeonEntranceNo();
    public override Type returnControl => typeof(HomePointReturnControl_AutoRevive_Server);
    protected override bool isMemberDisp => myRoomDetailInfo.maximum_join > 1;

    [ModuleInitializer]
    internal static void Register()
    {
        AddKind<TotalPointRankingController>(PvpRoomMode.TotalPointRanking);
        NetManager.AddNotification("notify_score_room_too_late", _ => NetManager.ShowNews(StringTable.ScoreRoomTooLate));
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        waitMsg = StringTable.GetStringTable(TotalPointRankingEventWaitUI1);
        BeginAsTold(detail);
        yield break;
    }

    protected override void PlayingStateExec()
    {
        base.PlayingStateExec();
        AutoHuntButtonCreate();
        countLabel?.Value = META.SecTimeText_mmss(GetCountTime());
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, DefenseUI83);
    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, TechBattleMapUI2, DefenseUI81);

    protected override IEnumerator EndState()
    {
        ShowFinish();
        yield return WhileAnnounced();
        yield return Until.Gone(openResult(roomElement));
        ExitStart();
    }
}
