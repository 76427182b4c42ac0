using System.Collections;
using System.Runtime.CompilerServices;
using static PvController;
using static StringTable.TableData;
using static TechnicalBattleElement;

/// <summary>Runs a skill battle on the client: shows the score during the fight, and the result afterwards.</summary>
public sealed partial class TechBattleRoomController : DungeonControllerSuperClass
{
    /// <summary>
    /// If the server's clock differs from the client's by at most this many seconds, the difference is ignored, because the server sends
    /// only whole seconds.
    /// </summary>
    const double Rounding = 1.5;

    // Static, because a battle can continue on several maps, each with a new controller, while its clock keeps running.
    static double startTime;

    readonly List<RewardInfo> m_rewardItemList = [];
    long m_MobKillCount, m_MobRemainCount, m_MobMyKillCount, m_totalDamage;
    DungeonClearRewardElement? rank;
    double nextLook;

    /// <summary>An item that the player has won in this battle, and the inventory to which it was sent.</summary>
    public sealed record RewardInfo(int id, int cnt, InventoryType inventory_type);

    /// <summary>Controller of the skill battle that the player is in; null if there is none.</summary>
    public static TechBattleRoomController? instance => Live<TechBattleRoomController>();

    /// <summary>Opens the result window of a skill battle. The window's code sets this delegate.</summary>
    public static Func<TechBattleRoomController, SceneObject?> openResult { get; set; } = _ =>
    {
        NotOpenYet.Tell("the result of a battle");
        return null;
    };

    public IReadOnlyList<RewardInfo> RewardItemList => m_rewardItemList;

    public PvpRoomDetailInfo roomDetailInfo => myRoomDetailInfo;

    /// <summary>Table row of the current battle; null if the table has none.</summary>
    public TechnicalBattleElement? m_TechBattleElement => GlobalResources.instance.technicalBattleData.Find(myRoomDetailInfo.any_master_id);

    public RuleType ruleType => m_TechBattleElement?.ruleType ?? RuleType.None;

    public override string lossByLeaving => StringTable.ResultIsLost;
    public override RoomType roomType => RoomType.TechBattle;
    public override int returnEntranceNo => 14;
    public override bool enableNameColorChange => false;
    public override bool isStatusRestrict => m_TechBattleElement is { hasEntryApproveEquip: true };
    public override bool forceThroughOpc => ruleType == RuleType.BattleWay;

    // Only damage dealt by players counts towards the score.
    public override bool hidesHitsOfMonsters => true;
    public override Type returnControl => typeof(HomePointReturnControl_AutoRevive_Server);
    protected override bool isOwnPlayerLast => true;
    protected override bool isMemberDisp => m_TechBattleElement?.joinCapacity > 1;

    bool IsAutoMade => myRoomDetailInfo is { autoMakePvPRoomID: > 0 } or { autoMakeTecnicalRoomID: > 0 };
    int LimitTime => (int?)m_TechBattleElement?.limitTime.TotalSeconds ?? myRoomDetailInfo.duration_sec;

    [ModuleInitializer]
    internal static void Register()
    {
        AddKind<TechBattleRoomController>(PvpRoomMode.TechnicalBattle);
        NetManager.AddNotification("notify_techbtl_progress", args => instance?.SetProgress(args));
        NetManager.AddNotification("notify_techbtl_gain", args => NetManager.inst.ShowRoomResult(() => ShowRewardItems(args)));
    }

    public void AddRewardItem(int itemNo, int cnt, InventoryType inventoryType) => m_rewardItemList.Add(new(itemNo, cnt, inventoryType));

    /// <summary>Seconds since the battle began.</summary>
    public double GetPlayCountTime() => Clock.Now - startTime;

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        if (state == PvState.Playing)
            UpdateRace();
    }

    protected override void FollowServerClock()
    {
        if (state != PvState.Playing)
        {
            base.FollowServerClock();
            return;
        }
        var begin = Clock.Now - (LimitTime - myRoomDetailInfo.duration_sec);
        CountFrom(Math.Abs(begin - startTime) > Rounding ? begin : startTime);
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        waitMsg = StringTable.GetStringTable(TechBattleMapUI5);
        BeginAsTold(detail);
        yield break;
    }

    // The battle's start is announced when the server reports it, and not to players who rejoin a running battle.
    protected override void OnStart()
    {
        if (state == PvState.Create)
            base.OnStart();
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, TechBattleMapUI1);
    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, TechBattleMapUI2, TechBattleMapUI3);

    protected override void OnFightBegin()
    {
        CountFrom(Clock.Now);
        base.OnFightBegin();
        BeginHunt();
    }

    protected override void OnCalledOff()
    {
        DungeonPushes.TellOutside(StringTable.GetStringTable(state == PvState.Playing ? ChallengeDungeonMenuUI14 : PvControllerUI5));
        base.OnCalledOff();
    }

    void CountFrom(double time)
    {
        startTime = time;
        SetCountTime(time, LimitTime);
    }

    void SetProgress(string[] args)
    {
        m_MobKillCount = args.Long(0);
        m_MobRemainCount = args.Long(1);
        m_MobMyKillCount = args.Length > 2 ? args.Long(2) : 0;
        m_totalDamage = args.Length > 3 ? args.Long(3) : 0;
    }

    // The server sends either an item ID and a count, for an item that went to the storage, or three arguments per item, of which the third
    // names the inventory.
    static void ShowRewardItems(string[] args)
    {
        if (args.Length == 2)
            Show(args.Int(0), args.Int(1), InventoryType.GARAGE);
        for (var i = 0; i + 2 < args.Length; i += 3)
            Show(args.Int(i), args.Int(i + 1), (InventoryType)args.Int(i + 2));

        // Players who are no longer in the battle do not see its result window.
        static void Show(int itemNo, int count, InventoryType place)
        {
            var text = place == InventoryType.GARAGE ? ItemGainUI2 : ItemGainUI1;
            if (instance is { } battle)
                battle.AddRewardItem(itemNo, count, place);
            else
                NetManager.ShowNews(StringTable.GetStringTable(text, new ItemCountPair(itemNo, count)));
        }
    }

    protected override string? aim => ruleType switch
    {
        RuleType.Rush => StringTable.GetStringTable(TechBattleMenuUI13),
        RuleType.BossRush => StringTable.GetStringTable(TechBattleMenuUI14),
        RuleType.FreeWay => StringTable.GetStringTable(TechBattleMenuUI15),
        RuleType.Quick => StringTable.GetStringTable(TechBattleMenuUI16),
        RuleType.Damage => StringTable.StrikeHard,
        RuleType.BattleWay => StringTable.BeFirst,
        _ => null,
    };

    // In most battles the player's rank rises with the score. In battles against time, players start with the best rank and drop from rank
    // to rank.
    void FollowRank()
    {
        var former = rank;
        rank = RankNow();
        if (rank is null || rank.scoreRank == former?.scoreRank || m_TechBattleElement is not { } battle)
            return;
        if (!battle.isTimed)
            InformTextWindow.ShowText(TechBattleUtil.RankText(battle, rank));
        else
            InformTextWindow.ShowText((former is null ? "" : string.Format(StringTable.RankMissed, former.rankName) + " ") + TechBattleUtil.TakesText(battle, rank));
    }

    DungeonClearRewardElement? RankNow()
    {
        var score = TechBattleUtil.ScoreAsKillCount(ruleType) ? m_MobKillCount : TechBattleUtil.ScoreAsDamage(ruleType) ? m_totalDamage : (long)(1000 * GetPlayCountTime());
        return m_TechBattleElement is { } battle ? GlobalResources.instance.technicalBattleRewardData.Reached(battle, score) : null;
    }
}
