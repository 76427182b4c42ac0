using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Dungeon;
using static Morvik.AutoGuide.AutoGuideNodePresets;
using static StringTable.TableData;

/// <summary>
/// Runs a defence battle on the client: shows how long the players still have to protect the targets, and the result at the end.
/// </summary>
public sealed partial class DefenseController : DungeonControllerSuperClass
{
    readonly List<DefenseMonsterElement> roomMonsterElementList = [];
    readonly List<DefenseMissionElement> roomMissionElementList = [];

    /// <summary>Controller of the defence battle that the player is in; null if there is none.</summary>
    public static DefenseController? instance => Live<DefenseController>();

    /// <summary>Opens the result window of a defence battle. The window's code sets this delegate.</summary>
    public static Func<DefenseElement, SceneObject?> openResult { get; set; } = _ =>
    {
        NotOpenYet.Tell("the result of a defence");
        return null;
    };

    public DefenseElement? roomElement { get; private set; }

    /// <summary>Monsters of this defence battle: the targets that players protect, and the attackers.</summary>
    public IReadOnlyList<DefenseMonsterElement> monsters => roomMonsterElementList;
    public IReadOnlyList<DefenseMissionElement> missions => roomMissionElementList;

    /// <summary>The main target. If it is destroyed, the players lose. Null while it is too far away to be loaded.</summary>
    public FieldPlayerController? mainTarget => roomMonsterElementList.Find(monster => monster.mobType == DefenseMonsterElement.MonsterType.MainTarget) is { } main
        ? SceneManager.mobManager.spownMonsterList.Find(shown => shown.Exists() && shown.monster?.monster_no == main.mobNo) : null;

    public override string lossByLeaving => StringTable.ResultIsLost;
    public override RoomType roomType => RoomType.Defense;
    public override int returnEntranceNo => 19;
    public override bool enableNameColorChange => false;
    public override bool isStatusRestrict => roomElement is { hasEntryApproveEquip: true };
    public override PresetType huntPreset => Constants.enableDefenseAuto ? PresetType.AutoDefenseDungeon : PresetType.AutoHunt;
    public override AllyCoopType allyCoopType => Constants.enableDefenseAuto ? AllyCoopType.RoomMember : AllyCoopType.Party;
    public override Type returnControl => typeof(HomePointReturnControl_AutoRevive_Server);
    protected override bool isMemberDisp => myRoomDetailInfo.maximum_join > 1;

    [ModuleInitializer]
    internal static void Register() => AddKind<DefenseController>(PvpRoomMode.Defense);

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        roomElement = GlobalResources.instance.defenseData.Find(detail.any_master_id)
            ?? throw new InvalidDataException($"The room {detail.room_uid} is a defence {detail.any_master_id}, which the table Defense does not know.");
        roomMonsterElementList.AddRange(GlobalResources.instance.defenseMonsterData.Find(roomElement.id));
        roomMissionElementList.AddRange(GlobalResources.instance.defenseMissionData.FindAllByDefenseID(roomElement.id));
        lastBgmName = GetInitialBgmNameOrNull(detail, roomElement);
        waitMsg = StringTable.GetStringTable(DefenseUI82);
        BeginAsTold(detail);
        yield break;
    }

    protected override void PlayingStateExec()
    {
        base.PlayingStateExec();
        AutoHuntButtonCreate();
        countLabel?.Value = META.SecTimeText_mmss(GetCountTime());
        ShowWhatIsLeft();
    }

    protected override IEnumerator StartButtonExec(Action<bool> res) => AskToStart(res, PvControllerUI11, DefenseUI83);
    protected override IEnumerator ExitButtonExec(Action<bool> res) => AskToLeave(res, TechBattleMapUI2, DefenseUI81);

    protected override void OnFightBegin()
    {
        base.OnFightBegin();
        BeginHunt();
        ChangeBgm(roomElement!.playBgmName);
    }

    void ShowWhatIsLeft()
    {
        if (mainTarget is not { monster: { } kind } target)
            return;
        Count2ndUICreate();
        count2ndLabel?.Value = $"{kind.monster_jname} {target.stHpRate}%";
    }

    protected override IEnumerator EndState()
    {
        ShowFinish();
        yield return GetRoomDetailTask(detail => myRoomDetailInfo = detail ?? myRoomDetailInfo);
        ChangeBgm(myRoomDetailInfo.winTeamIndex == 0 ? roomElement!.winBgmName : roomElement!.loseBgmName);
        yield return WhileAnnounced();
        yield return WhileReading(openResult(roomElement));
        UIManager.MainUIVisible = false;
        ExitStart();
    }
}
