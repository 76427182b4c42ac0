using System.Collections;
using SystemExtension.GameNumber;
using GELM.Dungeon;
using static PvController;
using static StringTable.TableData;
using static TechnicalBattleElement;

// Contents of the screen during a skill battle, from waiting for players to the result.
public partial class TechBattleRoomController
{
    const double LookInterval = 1;

    PvpCountPanel? battleWayCountPanel;
    CountPanel? countPanel2nd;

    protected override SceneObject? countObj => battleWayCountPanel.Exists() ? battleWayCountPanel.Object : base.countObj;
    protected override Text? countLabel => battleWayCountPanel.Exists() ? battleWayCountPanel._countLabel : base.countLabel;
    protected override Text? countCaption => battleWayCountPanel.Exists() ? battleWayCountPanel._captionText : base.countCaption;
    protected override SceneObject? count2ndObj => countPanel2nd.Exists() ? countPanel2nd.Object : null;
    protected override Text? count2ndLabel => countPanel2nd?._countLabel;

    // In skill battles where the shortest time wins, show the elapsed time.
    protected override string timeCaption => IsAgainstTime ? StringTable.YourTime : base.timeCaption;

    bool IsAgainstTime => ruleType is not (RuleType.Rush or RuleType.BossRush or RuleType.Damage);
    bool ShowsRace => ruleType == RuleType.BattleWay && Constants.enableBattleWayRanking;

    protected override void WaitingStateExec()
    {
        base.WaitingStateExec();
        startButtonComp?.Interactable = playersWithPlace.Length >= m_TechBattleElement?.minJoinNum;
    }

    protected override void StundbyStateExec()
    {
        base.StundbyStateExec();
        if (Clock.Now < nextLook)
            return;
        nextLook = Clock.Now + LookInterval;
        RefreshDetailSoon();
    }

    protected override void PlayingStateExec()
    {
        base.PlayingStateExec();
        AutoHuntButtonCreate();
        if (IsAgainstTime)
            countLabel?.Value = META.SecTimeText_mmssff(GetPlayCountTime());
        else
            ShowCountTime();
        FollowRank();
        if (ScoreText() is not { } score)
            return;
        Count2ndUICreate();
        count2ndLabel?.Value = score;
    }

    // There is no start button in rooms that the server has opened, because the server starts them.
    protected override void StartButtonCreate()
    {
        if (!IsAutoMade)
            base.StartButtonCreate();
    }

    protected override void CountUICreate()
    {
        if (!ShowsRace || state != PvState.Playing)
            base.CountUICreate();
        else if (!battleWayCountPanel.Exists())
        {
            base.CountUIDelete();
            battleWayCountPanel = Register<PvpCountPanel>("GELM/DungeonController/PvpCountPanel");
            battleWayCountPanel.SetMode(myRoomDetailInfo, isWatching);
            UpdateRace();
        }
    }

    protected override void CountUIDelete()
    {
        base.CountUIDelete();
        battleWayCountPanel = null;
    }

    protected override void Count2ndUICreate()
    {
        if (countObj is not null && !countPanel2nd.Exists())
            countPanel2nd = Register<CountPanel>(IsRushOfSeveral ? "GELM/DungeonController/CountPanel2nd_MultiRush" : CountPanel2ndPath);
    }

    protected override void Count2ndUIDelete()
    {
        Destroy(count2ndObj);
        countPanel2nd = null;
    }

    bool IsRushOfSeveral => ruleType == RuleType.Rush && m_TechBattleElement?.joinCapacity > 1;

    string? ScoreText() => ruleType switch
    {
        RuleType.Rush when IsRushOfSeveral => $"{m_MobMyKillCount,4}/{m_MobKillCount,4}{StringTable.GetStringTable(TechBattleMapUI6)}",
        RuleType.Rush or RuleType.BossRush => $"{m_MobKillCount,4}{StringTable.GetStringTable(TechBattleMapUI6)}",
        RuleType.Damage => m_totalDamage.NumberText(true, true, false),
        RuleType.Quick => $"{StringTable.GetStringTable(TechBattleMapUI7)} {m_MobRemainCount}",
        _ => null,
    };

    void UpdateRace()
    {
        if (battleWayCountPanel.Exists())
            battleWayCountPanel.UpdateInfo(myRoomDetailInfo, TechBattleUtil.ConvertTeamRankList(myRoomDetailInfo));
    }

    protected override IEnumerator EndState()
    {
        ShowFinish();
        yield return WhileAnnounced();
        yield return WhileReading(openResult(this));
        ExitStart();
    }
}
