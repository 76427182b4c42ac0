/*
 * Runs a battle royale on the client by overriding the steps of the base controller.
 * RoomInfoUpdate reduces each room detail to the teams still standing and ranks them by kills, and
 * both panels draw from that list. OnUpdate polls the server for the area without damage, moves
 * the wall to its edge, and starts TellPlace when the player dies. EndStateExec shows the final
 * result to players who are alive and then leaves the room. Both places that start TellPlace share
 * isOut, so the position is requested only once.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static GameConstants;
using static PvController;

/// <summary>Runs a battle royale: players fight inside a ring of light that shrinks.</summary>
public sealed class PvPvEBattleRoyalController : PvPvEController
{
    const double WallInterval = 1;
    const string Wall = "ROYAL_WALL";

    PvPvEBattleRoyalCountPanel? countPanel;
    PvpCountDetailPanel? countDetailPanel;
    List<TeamRank> _teamRankList = [];
    EffectController? damageAreaWallEffect;
    /// <summary>
    /// Time at which the last area request ended, so WallInterval is a pause between requests and a
    /// slow reply delays the next one.
    /// </summary>
    double lastDamageAreaUpde;
    bool isDamageAreaUpdating, m_IsWatching, isOut;

    public static PvPvEBattleRoyalController? instance => Live<PvPvEBattleRoyalController>();

    public override RoomType roomType => IsOfGuilds ? RoomType.PvPvEGuildBattleRoyal : RoomType.PvPvEBattleRoyal;
    public override bool isWatching => m_IsWatching;

    // Dead players cannot return to the battle. Before it starts, they are revived.
    public override Type returnControl => state is PvState.Create or PvState.Waiting or PvState.Stundby
        ? typeof(HomePointReturnControl_AutoRevive_Server) : typeof(HomePointReturnControl_AutoReturn_Server);

    protected override SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected override Text? countLabel => countPanel?._countLabel;

    bool IsOfGuilds => myRoomDetailInfo.roomMode == PvpRoomMode.PvPvEGuildBattleRoyal;

    [ModuleInitializer]
    internal static void Register() => AddKind<PvPvEBattleRoyalController>(PvpRoomMode.PvPvEBattleRoyal, PvpRoomMode.PvPvEGuildBattleRoyal);

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        // Replaces the array inside the passed detail, so the base class and the panels see only
        // teams that are still standing.
        detail.teamInfoS = Standing(detail);
        base.RoomInfoUpdate(detail);
        // A rank is 1 plus the number of teams with more kills, so ties share a rank: kills of 5,
        // 3, 3 and 1 give ranks 1, 2, 2 and 4. Tied teams keep their order from the detail.
        _teamRankList = [.. detail.teamInfoS.Select(team => new TeamRank(1 + detail.teamInfoS.Count(other => other.all_kill_count > team.all_kill_count), team)).OrderBy(rank => rank.rank)];
        // Without a panel the list is still stored, and CountUICreate passes it on later.
        if (!countPanel.Exists())
            return;
        countPanel.SetState((int)state);
        countPanel.UpdateInfo(myRoomDetailInfo, _teamRankList);
    }

    /// <summary>Teams that still have living players.</summary>
    public static PvpRoomTeamInfo[] Standing(PvpRoomDetailInfo room) => Array.FindAll(room.teamInfoS ?? [], team => team.team_type is not (TeamType.Empty or TeamType.Mob)
        && (room.roomMode == PvpRoomMode.PvPvEGuildBattleRoyal
            ? Array.Exists(room.playerInfoS ?? [], player => player.team_type == team.team_type && player.all_dead_count == 0) : team.all_dead_count == 0));

    /// <summary>
    /// The base request is used only if the extended one returns no task.
    /// </summary>
    protected override TaskHandle GetRoomDetailTask(Action<PvpRoomDetailInfo?> dst) => CommonApi.PvpGetRoomExtendDetailStart(dst, 0) ?? base.GetRoomDetailTask(dst);

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        // Set before base.Init is called, so that code there which reads isWatching gets the right
        // answer.
        m_IsWatching = PlayerController.inst.teamType == TeamType.Empty;
        if (m_IsWatching)
            ShortCutManager.m_inst?.IsPvpWatching = true;
        return base.Init(detail);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The state is not checked here, so the wall is also updated outside of the fight.
        if (!isDamageAreaUpdating && Clock.Real - lastDamageAreaUpde >= WallInterval && this.Exists())
            StartTask(UpdateDamageAreaInternal());
        if (isOut || state != PvState.Playing || !PlayerController.inst.isDead)
            return;
        // Set before the task starts, because OnUpdate runs again while the reply is still pending
        // and would send a second request.
        isOut = true;
        StartTask(TellPlace());
    }

    protected override void EndStateExec()
    {
        // Leaving Playing stops OnUpdate from reporting deaths from now on, and makes TellPlace
        // choose the text for the end of the battle.
        state = PvState.Non;
        // Dead players have already seen their position and are leaving. Only a player who died at the very end must still be told.
        if (!PlayerController.inst.isDead)
            StartTask(ResultDisp());
        else if (!isOut)
        {
            isOut = true;
            StartTask(TellPlace());
        }
    }

    protected override void CountUICreate()
    {
        // A second call must not add another panel.
        if (countPanel.Exists())
            return;
        countPanel = Register<PvPvEBattleRoyalCountPanel>(PvPvEBattleRoyalCountPanel.Path);
        countPanel.SetMode(myRoomDetailInfo.roomMode, isWatching);
        countPanel.SetState((int)state);
        countPanel.UpdateInfo(myRoomDetailInfo, _teamRankList);
        countPanel.onClick.Add(OnClickCountUI);
    }

    protected override void CountUIDelete()
    {
        base.CountUIDelete();
        countPanel = null;
        if (countDetailPanel.Exists())
            countDetailPanel.Close();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (m_IsWatching)
            ShortCutManager.m_inst?.IsPvpWatching = false;
        if (damageAreaWallEffect.Exists())
            damageAreaWallEffect.Object.Destroy();
    }

    void OnClickCountUI()
    {
        if (countDetailPanel.Exists() || !countPanel.Exists() || !UIManager.MainUIVisible)
            return;
        // Hiding the main UI also blocks further clicks while the detail loads, because the check
        // above fails until resultAction shows it again.
        UIManager.MainUIVisible = false;
        StartTask(CreateCountDetailPanel());
    }

    IEnumerator CreateCountDetailPanel()
    {
        yield return CommonUtilBase.WhileConnecting(GetRoomDetailTask(detail =>
        {
            // If no detail arrives, the panel opens with the last known teams and ranks.
            if (detail is { } room)
                RoomInfoUpdate(room);
        }));
        countDetailPanel = PvpCountDetailPanel.Create();
        countDetailPanel.SetMode(myRoomDetailInfo, isWatching, isPlaying: true);
        countDetailPanel.resultAction.Add(() => UIManager.MainUIVisible = true);
        countDetailPanel.UpdateTeamList(myRoomDetailInfo, _teamRankList);
    }

    // Requests the area in which players take no damage, and shows its edge. Only one request runs at a time; without a response it ends
    // after its timeout.
    IEnumerator UpdateDamageAreaInternal()
    {
        isDamageAreaUpdating = true;
        try
        {
            yield return CommonApi.PvPvEBattleRoyalGetDamageIgnoreAreaInfoStart(area =>
            {
                // The effect is created with the first reply; later replies only move and resize
                // it.
                if (!damageAreaWallEffect.Exists())
                    damageAreaWallEffect = SceneManager.effectManager.MakeEffect(Wall, null, area.centerPos, Quaternion.Identity, float.MaxValue, 0, 1);
                if (damageAreaWallEffect is not { } wall)
                    return;
                wall.Transform.Position = area.centerPos;
                // Only the width follows the radius, and the height stays 1: a radius of 40 gives
                // a scale of (40, 1, 40).
                wall.Transform.LocalScale = new(area.radius, 1, area.radius);
            });
        }
        finally
        {
            // If the flag stayed set, OnUpdate would start no further request and the wall would
            // stop moving.
            lastDamageAreaUpde = Clock.Real;
            isDamageAreaUpdating = false;
        }
    }

    // Requests and shows the final position of a dead player, because only survivors see the final result. If the battle ends before the
    // response arrives, the text is different.
    IEnumerator TellPlace()
    {
        // Stays 0 if no reply arrives, and then no text is shown.
        var place = 0;
        yield return CommonApi.PvPvEBattleRoyalGetResultStart(reply => place = reply.rank);
        if (place > 0)
            InformTextWindow.ShowText(string.Format(state == PvState.Playing ? StringTable.OutOfRoyal : StringTable.LastOutOfRoyal, place));
    }

    IEnumerator ResultDisp()
    {
        yield return new Until(() => !NetManager.inst.isLoginWorking);
        CountUIDelete();
        UIManager.DestroyExitButton();
        SceneManager.invalidGamePlay = true;
        try
        {
            PlayerController.inst.DoIdling();
            BattleFinishUICreate();
            yield return new Seconds(RESULTDISP_WAIT_TIME);
            UIManager.inst.AllUIDelete();
            UIManager.MainUIVisible = false;
            EffectUIDelete();
            if (!isWatching)
                UISoundManager.PlaySound(UISoundManager.SoundType.Victory);
            yield return CreateCountDetailPanel();
            var end = new Seconds(RESULT_DISP_TIME);
            // Waits until the panel is closed or RESULT_DISP_TIME is over, whichever comes first.
            yield return new Until(() => !countDetailPanel.Exists() || end.IsDone);
        }
        finally
        {
            // Reset in a finally block, so that an error while showing the result does not leave
            // the game blocked.
            SceneManager.invalidGamePlay = false;
        }
        ExitStart();
    }
}
