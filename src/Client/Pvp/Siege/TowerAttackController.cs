using System.Collections;
using System.Runtime.CompilerServices;
using static PvController;
using static StringTable.TableData;
using static StringTable;

/// <summary>Runs the siege of a fort on the client while the player is there. The server reports events and the remaining time.</summary>
public sealed partial class TowerAttackController : DungeonControllerSuperClass
{
    /// <summary>Seconds between two requests for the fort's owner and the remaining time.</summary>
    const double GET_SERVER_TIME_INTERVAL = 300;

    /// <summary>Seconds from the end of the siege until all players are taken out.</summary>
    const double EXIT_WAIT_TIME = 5;

    const int CampEntrance = 13;

    SiegeFortSimpleInfo fortInfo;
    TowerAttackCountPanel? countPanel;
    double nextLook;

    /// <summary>Controller of the siege that the player is in; null if there is none.</summary>
    public static TowerAttackController? m_inst => Live<TowerAttackController>();

    /// <summary>Whether the player's alliance is attacking the fort instead of defending it.</summary>
    public bool IsAttackGuild { get; private set; } = true;

    public override int returnEntranceNo => CampEntrance;
    public override string lossByLeaving => "";

    protected override SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected override Text? countLabel => countPanel?._countLabel;
    protected override Text? countCaption => countPanel?._captionText;

    static int FieldNo => NetManager.inst.channelFieldNo;
    static SiegeFortsElement? Fort => GlobalResources.instance.siegeFortsData.FindFromAttackFortFieldNo(FieldNo);

    public static IEnumerator Create() => GameSystem.inst.dungeonController is null
        ? new SceneObject(nameof(TowerAttackController)).Add<TowerAttackController>().Init(default) : Enumerable.Empty<object>().GetEnumerator();

    /// <summary>Shows an exit button to players who visit a fort while there is no siege.</summary>
    public static void ShowWayOut() => UIManager.CreateExitButton(() => YesNoDialog.Create(isMeant =>
    {
        if (isMeant)
            GoToCamp();
    }, GetStringTable(SiegeMenuUI14), GetStringTable(SiegeMenuUI15)));

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.Add(NPCType.ReviveObject, (_, place) => m_inst is { IsAttackGuild: false } battle && place is NPCController point
            ? battle.ObjReviveTask(point.siegeObjectID) : Enumerable.Empty<object>().GetEnumerator(), NpcServices.Ending.Release);
        NetManager.AddCommand("ShowFortObj", args => ShowReviveObject(args.Int(0)));
        NetManager.AddCommand("HideFortObj", args =>
        {
            NetManager.inst.fortRepairSpots.Remove(args.Int(0));
            m_inst?.DeleteReviveObject(args.Int(0));
        });
        NetManager.AddNotification("notify_siege_activate", _ =>
        {
            if (!SceneManager.inst.SiegeNotifyEnable)
                return;
            // Show members of an alliance a prominent message, because they take part in sieges. All other players get only a line in the
            // chat.
            Action<string> tell = PlayerController.inst.alliNo > 0 ? NetManager.ShowNews : NetManager.ShowChatLine;
            tell(GetStringTable(TowerAttackBattleUI9));
        });
        NetManager.AddNotification("notify_fort_gates_open", _ => InformTextWindow.ShowText(FortGatesOpen, isDuplicationCheck: true));
        NetManager.AddNotification("notify_fort_gates_mended", _ => InformTextWindow.ShowText(FortGatesMended, isDuplicationCheck: true));
        // Owners inside the fort see the result there, so this message is only for those who are elsewhere.
        NetManager.AddNotification("notify_fort_held", args =>
        {
            if (m_inst is null && GlobalResources.instance.siegeFortsData.Find(args.Int(0)) is { } fort)
                NetManager.ShowNews(string.Format(FortHeld, fort.fort_name));
        });
        NetManager.AddNotification("notify_fort_lost", args =>
        {
            if (GlobalResources.instance.siegeFortsData.Find(args.Int(0)) is { } fort)
                NetManager.ShowNews(string.Format(FortLost, Markup.Escape(args.Text(1)), fort.fort_name));
        });
        NetManager.AddNotification("notify_fort_owner_change", args => ShowEnd(GetStringTable(TowerAttackBattleUI4, Markup.Escape(args.Text(2)))));
        NetManager.AddNotification("notify_siege_finish", args =>
        {
            var fort = GlobalResources.instance.siegeFortsData.Find(args.Int(0))?.fort_name ?? "";
            ShowEnd(GetStringTable(TowerAttackBattleUI8, args.Text(2) is { Length: > 0 } owner ? Markup.Escape(owner) : FortGuards, fort));
        });
    }

    // Players who return at the last moment may already be on their way out of the fort.
    static void ShowEnd(string news) => NetManager.inst.ShowRoomResult(() =>
    {
        if (m_inst is { } battle)
            battle.End(news);
        else
            NetManager.ShowNews(news);
    });

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        yield return UpdateFortInfo();
        yield return CommonApi.SiegeGetAllianceInfo(own => IsAttackGuild = own.alli_no < 1 || own.alli_no != fortInfo.owner_allience_no, 0);
        state = PvState.Create;
        foreach (var spot in NetManager.inst.fortRepairSpots)
            CreateReviveObject(spot);
        NetManager.inst.fortRepairSpots.Clear();
    }

    protected override void OnStart()
    {
    }

    protected override void CreateStateExec()
    {
        if (IsAttackGuild && TaskOfAttackers is { } text)
            InformTextWindow.ShowText(GetStringTable(text), isDuplicationCheck: true);
        UISoundManager.PlaySound(UISoundManager.SoundType.BattleStart);
        state = PvState.Playing;
        CountUICreate();
    }

    protected override void PlayingStateExec()
    {
        ShowExitButton();
        CountUICreate();
        ShowCountTime();
        if (Clock.Now >= nextLook)
            StartTask(UpdateFortInfo());
    }

    // Ignore the notification that the fight has ended, because a siege has its own message for this.
    public override void ResponseNotify(PvpNotifyType in_type)
    {
        if (in_type != PvpNotifyType.PvpNotifyType_Finish)
            base.ResponseNotify(in_type);
    }

    // Players are taken out automatically after a few seconds, so that they can read the result.
    protected override void ExitWaitStateExec()
    {
        if (GetCountTimeRaw() > 0)
            return;
        state = PvState.Non;
        ExitStart();
    }

    protected override void CountUICreate()
    {
        if (countPanel.Exists())
            return;
        countPanel = Register<TowerAttackCountPanel>("GELM/DungeonController/TowerAttackCountPanel");
        countPanel._nameText.Value = fortInfo.owner_guild_name is { Length: > 0 } owner ? Markup.Escape(owner) : FortUnowned;
    }

    protected override void CountUIDelete()
    {
        base.CountUIDelete();
        countPanel = null;
    }

    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, SiegeMenuUI14, SiegeMenuUI15);

    protected override void ExitExec() => GoToCamp();

    static void GoToCamp() => CommonApi.MapchangeRandomPos(FieldSpecialElement.SystemFieldSiegeReception.fieldId, PV_RETURN_CENTER_POS);

    IEnumerator UpdateFortInfo()
    {
        nextLook = Clock.Now + GET_SERVER_TIME_INTERVAL;
        yield return CommonApi.FortInfoListingStart(forts =>
        {
            fortInfo = Array.Find(forts, fort => fort.fort_no == Fort?.fort_no);
            SetCountTime(Clock.Now, fortInfo.battle_rest_time.TotalSeconds);
        });
    }

    // Forts can have several floors, each with its own task.
    static TableData? TaskOfAttackers => Array.IndexOf(Fort?.fort_field_no ?? [], FieldNo) switch
    {
        0 or 2 => TowerAttackBattleUI1,
        1 => TowerAttackBattleUI2,
        3 => TowerAttackBattleUI3,
        4 => TowerAttackBattleUI10,
        _ => null,
    };

    void End(string news)
    {
        CountUIDelete();
        UIManager.inst.AllUIDelete();
        UIManager.MainUIVisible = false;
        SceneManager.invalidGamePlay = true;
        NetManager.inst.isDamageAnnul = true;
        PlayerController.inst.DoIdling();
        InformTextWindow.ShowText(news);
        UISoundManager.PlaySound(UISoundManager.SoundType.BattleFinish);
        state = PvState.ExitWait;
        SetCountTime(Clock.Now, EXIT_WAIT_TIME);
    }
}

/// <summary>Panel that shows the remaining time of a siege and the owner of the fort.</summary>
public sealed class TowerAttackCountPanel : Component
{
    [Bound] public Text _captionText = null!, _countLabel = null!, _nameText = null!;
}
