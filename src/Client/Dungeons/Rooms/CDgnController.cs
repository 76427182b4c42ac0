using System.Collections;
using System.Runtime.CompilerServices;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static PvController;
using static StringTable.TableData;

/// <summary>
/// Runs a dungeon on the client. Each floor is a separate map. On the first floor players wait for the start; on all others the fight
/// begins on arrival.
/// </summary>
public sealed class CDgnController : DungeonControllerSuperClass
{
    const int DESC_TEXT_NPC_NO = 9999;
    const float LongestReading = 60;
    const string ChallengeDungeonDesc = nameof(ChallengeDungeonDesc);

    // Static, because the first count of remaining monsters arrives before the player has reached the floor.
    static int? m_MobRemainCount;

    PagedMessageWindow? m_MessageWindow;

    /// <summary>Seconds that the players needed to clear the dungeon; 0 until they have.</summary>
    int m_finished_time;

    /// <summary>Controller of the dungeon that the player is in; null if there is none.</summary>
    public static CDgnController? m_inst => Live<CDgnController>();

    /// <summary>Table row of the current dungeon; null if the table has none.</summary>
    public ChallengeDungeonElement? challenge_dungeon_element => GlobalResources.instance.challeDungeonData.Find(DungeonId);

    public int DungeonId => myRoomDetailInfo.any_master_id;

    public ChallengeDungeonFloorElement? NowFloorElement => FindFloor(myRoomDetailInfo.floor_id);

    public override RoomType roomType => RoomType.Challenge;
    public override int returnEntranceNo => GameConstants.GetDungeonEntranceNo();
    public override string lossByLeaving => state == PvState.End ? "" : base.lossByLeaving;
    public override bool hasFloors => true;
    public override bool isStatusRestrict => challenge_dungeon_element is { hasEntryApproveEquip: true };
    public override int mobSpawnFieldNo => NowFloorElement?.mobFieldNos[0] is > 0 and var no ? no : base.mobSpawnFieldNo;
    public override PresetType huntPreset => PresetType.AutoChallengeDungeon;
    protected override bool isMemberDisp => myRoomDetailInfo.maximum_join > 1;

    bool IsFirstFloor => NowFloorElement is not { } floor || challenge_dungeon_element is not { } dungeon || floor.field_no == dungeon.startFieldNo;

    [ModuleInitializer]
    internal static void Register()
    {
        AddKind<CDgnController>(PvpRoomMode.Challenge);
        NetManager.AddNotification("notify_chllengebtl_progress", args => m_MobRemainCount = args.Int(1));
        NetManager.AddNotification("notify_challlange_portal", _ =>
        {
            var text = StringTable.GetStringTable(ChallengeDungeonMenuUI15);
            Chat.AddSystemMessage(text);
            InformTextWindow.ShowText(text);
        });
        // A floor can have several portals, so tell players which one a companion has used.
        NetManager.AddNotification("notify_companion_ahead", args =>
        {
            if (m_inst?.FindFloor(args.Int(1)) is { } floor)
                NetManager.ShowNews(string.Format(StringTable.CompanionIsAhead, Markup.Escape(args.Text(0)), StringTable.GetStringTable(ChallengeDungeonMenuUI7) + floor.level));
        });
    }

    public ChallengeDungeonFloorElement? FindFloor(int floorId) => GlobalResources.instance.challeDungeonFloorData.Find(DungeonId, floorId);

    public override void RoomInfoUpdate(PvpRoomDetailInfo detail)
    {
        base.RoomInfoUpdate(detail);
        if (detail is { finished: true, finished_time: >= 1 })
            m_finished_time = detail.duration_sec - detail.finished_time;
    }

    public override void ResponseNotify(PvpNotifyType in_type)
    {
        if (in_type == PvpNotifyType.PvpNotifyType_Finish)
        {
            state = PvState.End;
            BattleFinishUICreate();
            // Request the room's data again, because it contains the time needed only after the end.
            GetRoomDetailTask(detail =>
            {
                if (this.Exists() && detail is { } room)
                    RoomInfoUpdate(room);
            });
        }
        else if (in_type == PvpNotifyType.PvpNotifyType_Stop)
            DungeonPushes.TellOutside(StringTable.GetStringTable(ChallengeDungeonMenuUI14));
        else if (in_type == PvpNotifyType.PvpNotifyType_Start)
        {
            CountUIDelete();
            StartPlaying();
            // In a group, the fight can begin while the player is still reading the introduction. In this case, close the introduction.
            if (m_MessageWindow.Exists() && isMemberDisp)
                PagedMessageWindow.DestroyWindow();
            CountUICreate();
            if (!IsFirstFloor)
                return;
            BattleStartUICreate();
            if (!m_MessageWindow.Exists())
                BeginHunt();
        }
    }

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        dispTime = Clock.Now;
        myRoomDetailInfo = detail;
        // Update portals that appeared before the dungeon's data was known, because they do not show their level yet.
        foreach (var portal in SceneManager.portalManager.Portal.ToArray())
            portal.Refresh();
        state = detail.waitTime_sec < 1 ? PvState.Playing : PvState.Create;
        if (detail.finished)
            state = PvState.End;
        else if (!IsFirstFloor && state == PvState.Create)
        {
            state = PvState.Stundby;
            CommonApi.PvpForceStart(_ => { }, 0);
        }
        SetCountTime(Clock.Now, state == PvState.Create ? detail.waitTime_sec : detail.duration_sec);
        if (IsFirstFloor && state != PvState.End)
            BeginFirstFloor(detail);
        RoomInfoUpdate(detail);
        yield break;
    }

    // Do nothing, because the start was already announced.
    protected override void OnStart()
    {
    }

    protected override void OnUpdate()
    {
        // Pause the room's updates while the player reads the introduction, unless the connection is lost.
        if (!m_MessageWindow.Exists() || !NetManager.inst.isLogin)
            base.OnUpdate();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_MobRemainCount = null;
    }

    protected override void WaitingStateExec()
    {
        base.WaitingStateExec();
        if (GetCountTime() >= 1)
            return;
        CountUIDelete();
        state = PvState.Stundby;
    }

    protected override void PlayingStateExec()
    {
        base.PlayingStateExec();
        ShowCountTime();
        if (m_MobRemainCount is { } remain)
        {
            Count2ndUICreate();
            count2ndLabel?.Value = $"{StringTable.GetStringTable(TechBattleMapUI7)} {remain}";
        }
        AutoHuntButtonCreate();
    }

    protected override void EndStateExec()
    {
        ShowExitButton();
        Count2ndUIDelete();
        AutoHuntButtonCreate();
        if (m_finished_time < 1)
            return;
        CountUICreate();
        countLabel?.Value = GetCountTimeMinutesText(m_finished_time, includeHour: true);
        countCaption?.Value = StringTable.RoomTook;
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, TimeAttackControllerUI1);

    // The default question warns that the dungeon continues without the player. This is wrong if the dungeon is already cleared.
    protected override IEnumerator ExitButtonExec(Action<bool> res) =>
        state == PvState.End ? AskToLeave(res, PvControllerUI13, QuestMapUI3) : base.ExitButtonExec(res);

    void BeginFirstFloor(PvpRoomDetailInfo detail)
    {
        if (state == PvState.Playing)
            BattleStartUICreate();
        else
            ShowTimeToStart(StringTable.GetStringTable(TimeAttackControllerUI3));
        ParticipantListSet(detail);
        if (Preferences.GetInt(ChallengeDungeonDesc) != 0 || GlobalResources.instance.npcTextData.Find(DESC_TEXT_NPC_NO) is not { text.Length: > 0 } explanation)
            return;
        Preferences.Set(ChallengeDungeonDesc, 1);
        m_MessageWindow = PagedMessageWindow.Create(null);
        m_MessageWindow.SetMessageInfo(explanation.text, null, null);
        StartTask(HideScreenBehind(m_MessageWindow));
    }

    // Hides the screen behind the introduction. The player takes no damage while reading it.
    IEnumerator HideScreenBehind(PagedMessageWindow window)
    {
        UIManager.MainUIVisible = false;
        NetManager.inst.SpecifiedSecondDamageAnnul(LongestReading, true);
        yield return Until.Gone(window);
        NetManager.inst.SpecifiedSecondDamageAnnul(GlobalResources.instance.constData.invincibleFieldIn, true);
        if (state == PvState.Playing)
            BeginHunt();
        UIManager.MainUIVisible = true;
    }
}
