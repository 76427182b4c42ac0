using System.Collections;
using System.Runtime.CompilerServices;
using OverheadPanel;
using static PvController;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>Runs the battle for a fort, as long as the player is there. What happens is told by the server's news; the time is that of the siege.</summary>
public sealed class TowerAttackController : DungeonControllerSuperClass
{
    /// <summary>Seconds after which the server is asked again who holds the fort, and how much time is left.</summary>
    const double GET_SERVER_TIME_INTERVAL = 300;

    /// <summary>Seconds from the end until everybody goes.</summary>
    const double EXIT_WAIT_TIME = 5;

    const int CampEntrance = 13;

    SiegeFortSimpleInfo fortInfo;
    TowerAttackCountPanel? countPanel;
    double nextLook;

    /// <summary>The battle in which the player is, if it is in one.</summary>
    public static TowerAttackController? m_inst => Live<TowerAttackController>();

    /// <summary>Whether the own alliance wants the fort, rather than holding it.</summary>
    public bool IsAttackGuild { get; private set; } = true;

    public override int returnEntranceNo => CampEntrance;

    protected override SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected override Text? countLabel => countPanel?._countLabel;
    protected override Text? countCaption => countPanel?._captionText;

    static int FieldNo => NetManager.inst.channelFieldNo;
    static SiegeFortsElement? Fort => GlobalResources.instance.siegeFortsData.FindFromAttackFortFieldNo(FieldNo);

    public static IEnumerator Create() => GameSystem.inst.dungeonController is null
        ? new SceneObject(nameof(TowerAttackController)).Add<TowerAttackController>().Init(default) : Enumerable.Empty<object>().GetEnumerator();

    /// <summary>Lets a visitor out of a fort in which nobody fights.</summary>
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
        NetManager.AddCommand("ShowFortObj", args => m_inst?.CreateReviveObject(args.Int(0)));
        NetManager.AddCommand("HideFortObj", args => m_inst?.DeleteReviveObject(args.Int(0)));
        NetManager.AddNotification("notify_siege_activate", _ =>
        {
            if (SceneManager.inst.SiegeNotifyEnable)
                NetManager.ShowChatLine(GetStringTable(TowerAttackBattleUI9));
        });
        NetManager.AddNotification("notify_fort_gates_open", _ => InformTextWindow.ShowText(FortGatesOpen, isDuplicationCheck: true));
        NetManager.AddNotification("notify_fort_gates_mended", _ => InformTextWindow.ShowText(FortGatesMended, isDuplicationCheck: true));
        NetManager.AddNotification("notify_fort_owner_change", args => m_inst?.End(GetStringTable(TowerAttackBattleUI4, Markup.Escape(args.Text(2)))));
        NetManager.AddNotification("notify_siege_finish", args =>
            m_inst?.End(GetStringTable(TowerAttackBattleUI8, args.Text(2) is { Length: > 0 } owner ? Markup.Escape(owner) : FortGuards, Fort?.fort_name ?? "")));
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        yield return UpdateFortInfo();
        yield return CommonApi.SiegeGetAllianceInfo(own => IsAttackGuild = own.alli_no < 1 || own.alli_no != fortInfo.owner_allience_no, 0);
        state = PvState.Create;
    }

    protected override void OnStart()
    {
    }

    protected override void CreateStateExec()
    {
        if (IsAttackGuild)
            InformTextWindow.ShowText(GetStringTable(TowerAttackBattleUI1), isDuplicationCheck: true);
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

    // How it has ended is told by news of its own, and after those the player goes.
    public override void ResponseNotify(PvpNotifyType in_type)
    {
        if (in_type != PvpNotifyType.PvpNotifyType_Finish)
            base.ResponseNotify(in_type);
    }

    // It goes by itself as soon as the news have been read.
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

    // What it answers to the rest of the game.

    /// <summary>The side of those who hold the fort.</summary>
    const GameConstants.TeamType FortOwner = GameConstants.TeamType.Mob;

    public override RoomType roomType => RoomType.TowerAttack;
    public override bool isBetweenSides => true;
    public override bool forceThroughOpc => true;

    // A tower does not heal the monsters that defend it.
    public override bool healsMonsters => false;
    public override string WhySheltered(FieldPlayerController foe) => IsPart(foe, SiegeObjectElement.CORE)
        && SceneManager.mobManager.spownMonsterList.Exists(other => other.Exists() && !other.isDead && IsPart(other, SiegeObjectElement.GateDef)) ? FortGatesHold : "";
    public override float invincibleFieldInTime => Constants.invincibleSiegeFieldIn;
    public override float invincibleReviveTime => Constants.invincibleSiegeRevive;
    public override float? itemCoolTime => Constants.siegeItemUsedCoolTime;
    public override Type returnControl => typeof(HomePointReturnControl_AutoReturn_Client);

    /// <summary>Whether a fort is fought for in a field.</summary>
    public static bool CheckSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromAttackFortFieldNo(fieldNo) is not null;

    /// <summary>Whether a fort opens a field to those who hold it.</summary>
    public static bool CheckAfterSiegeField(int fieldNo) =>
        GlobalResources.instance.siegeFortsData.FindFromReleaseFortFieldNo(fieldNo) is not null;

    public override OverheadLifebar.NameSettingType? GetNameType(FieldPlayerController owner) =>
        owner.teamType == PlayerController.inst.teamType ? OverheadLifebar.NameSettingType.SiegeAlly
        : owner.teamType == FortOwner ? OverheadLifebar.NameSettingType.SiegeFortOwner : OverheadLifebar.NameSettingType.SiegeEnemy;

    public override MiniMap.IconKind? GetIconKind(GameConstants.TeamType team) =>
        team == PlayerController.inst.teamType ? MiniMap.IconKind.PARTY : team == FortOwner ? MiniMap.IconKind.MOB : MiniMap.IconKind.OPC;

    // What has fallen is raised again by the owners of the fort.

    const float REVIVE_COUNT_TIME = 10;

    /// <summary>The places that are shown, also while they still load.</summary>
    readonly HashSet<int> revivePlaces = [];

    SceneObject? m_dialog;

    /// <summary>The place at which the player is busy; 0 for none.</summary>
    int busyAt;

    static SiegeObjectData Things => GlobalResources.instance.siegeObjectData;

    static bool IsPart(FieldPlayerController monster, string kind) => monster.monster is { monster_no: var no }
        && Things.FindAll(FieldNo).Exists(thing => thing.var_name == kind && thing.MobNos.Contains(no));

    /// <summary>Shows a place at which something can be raised.</summary>
    void CreateReviveObject(int objID)
    {
        if (Things.FindByID(objID) is not { isEnableRegenePoint: true } point || point.fieldNo != FieldNo
            || GlobalResources.instance.npcData.Find(Constants.siegeRegeneNpcNo) is not { } row)
            return;
        if (!IsAttackGuild)
            InformTextWindow.ShowText(GetStringTable(TowerAttackBattleUI5, SceneManager.inst.currentField?.field_jname), isDuplicationCheck: true);
        // Whatever falls, all places are named again.
        if (!revivePlaces.Add(objID))
            return;
        StartTask(SceneManager.npcManager.AddNPCTaskSiegeObj(npc =>
        {
            if (npc is null)
                return;
            npc.siegeObjectID = objID;
            npc.SetPositionImmediate(point.positions[0], new(0, point.rotates.FirstOrDefault(), 0));
            if (!revivePlaces.Contains(objID))
                SceneManager.npcManager.DestroyNPC(npc);
        }, row, objID));
    }

    void DeleteReviveObject(int objID)
    {
        revivePlaces.Remove(objID);
        if (busyAt == objID && m_dialog.Exists())
            InformTextWindow.ShowText(FortSeenToByOthers);
        SceneManager.npcManager.DestroyNPCBySiegeObjID(objID);
    }

    /// <summary>Lets the player mend gates, or call a guardian back. Falling meanwhile stops it.</summary>
    IEnumerator ObjReviveTask(int objID)
    {
        busyAt = objID;
        try
        {
            if (Things.FindByID(objID) is not { } point)
                yield break;
            if (Things.FindByPortalNo(point.portalNo).Exists(thing => thing.var_name == SiegeObjectElement.GuildGardian))
                yield return RecallTask(objID);
            else
                yield return WaitThen(TowerAttackBattleUI6, GetStringTable(TowerAttackBattleUI7), answer => CommonApi.FortRepairStart(answer, objID));
        }
        finally
        {
            busyAt = 0;
            if (m_dialog.Exists())
                m_dialog.Destroy();
        }
    }

    IEnumerator RecallTask(int objID)
    {
        GuardianData[]? guardians = null;
        FacilityData[] facilities = [];
        var guild = default(GuildInfo);
        yield return CommonUtilBase.WhileConnecting(Load());
        if (guardians is null)
            yield break;
        if (guardians.Length == 0)
        {
            yield return OkDialog.Create(null, FortGuardianReturns, FortWithoutGuardian);
            yield break;
        }
        var chosen = Array.Find(guardians, guardian => guardian.taking_state != 0) is { uid: > 0 } appointed ? appointed : guardians[0];
        var tables = GlobalResources.instance;
        var cost = tables.guildGuardianInfoListData.Find(chosen.mob_no)?.PriceToReturn(new GELM.GuildGuardianFacilityBuffData(facilities, tables).revivalGp, guardians.Length, Constants) ?? 0;
        var isMeant = false;
        var question = YesNoDialogWithFrame.Create(yes => isMeant = yes, FortGuardianReturns, string.Format(FortGuardianPrice, $"{cost:N0}"),
            GetStringTable(GuildGuardianUI48) + $"{guild.deliveryPoint:N0}");
        m_dialog = question.Object;
        question.yesButton.Interactable = guild.deliveryPoint >= cost;
        yield return question;
        if (isMeant)
            yield return WaitThen(null, FortGuardianComes, answer => CommonApi.GuildGuardianRebirth(answer, chosen.uid, objID));

        IEnumerator Load()
        {
            yield return CommonApi.GuildGuardianGetInfoLAllAlli(all => guardians = all);
            yield return CommonApi.GuildGuardianGetFacilityInfo(all => facilities = all);
            yield return CommonApi.GetGuildInfoStart((info, _) => guild = info, 0, false);
        }
    }

    // Nothing happens when the player stops waiting.
    IEnumerator WaitThen(TableData? title, string message, Func<Action<ServerApiResult>, TaskHandle> act)
    {
        var isDone = false;
        var wait = CountDownOkDialog.Create(rest => isDone = rest is null, title is { } key ? GetStringTable(key) : FortGuardianReturns, message, GetStringTable(CancelUI1), REVIVE_COUNT_TIME);
        m_dialog = wait.Object;
        yield return wait;
        if (!isDone)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return act(answer => result = answer);
        if (result != GAMEAPIRESULT_OK)
            InformTextWindow.ShowText(GetStringTable(SiegeMenuUI49));
    }
}

/// <summary>The time that is left, and who holds the fort.</summary>
public sealed class TowerAttackCountPanel : Component
{
    [Bound] public Text _captionText = null!, _countLabel = null!, _nameText = null!;
}
