using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>
/// Runs a tournament battle. It starts automatically, players cannot leave during it, and spectators may stay until the end.
/// </summary>
public sealed class OfficialPvController : PvController
{
    public OfficialPvElement? officialPvElement { get; private set; }

    public override RoomType roomType => RoomType.OfficialPv;
    public override bool enableNameColorChange => IsGameFighting();

    public override bool isStatusRestrict => officialPvElement is { keepsStatus: true };

    protected override bool MayLeave => isWatching;
    protected override bool isStartedByMaker => false;

    // Spectators of the final rounds can use a camera that flies above the arena.
    bool hasDrone => isWatching && (CommonApi.isLastAuthGm || officialPvElement?.InFinalselection(SceneManager.serverTimeManager.EmulationTime) is true);

    [ModuleInitializer]
    internal static new void Register() => AddKind<OfficialPvController>(PvpRoomMode.Officialpvp);

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        officialPvElement = GlobalResources.instance.officialPvData.Find(detail.any_master_id);
        return base.Init(detail);
    }

    protected override void OnStart()
    {
        if (isWatching)
            ShowExitButton();
        if (state == PvState.Waiting)
            ShowTimeToStart(StringTable.GetStringTable(OfficialPvControllerUI1));
    }

    protected override void CountUICreate()
    {
        base.CountUICreate();
        if (hasDrone)
            DroneCameraButtonCreate();
    }

    protected override void CountUIDelete()
    {
        base.CountUIDelete();
        DroneCameraButtonDelete();
    }

    // Players are taken out after the result. Spectators leave through a portal beside the arena or with the exit button.
    protected override void AfterResult()
    {
        if (!isWatching)
        {
            base.AfterResult();
            return;
        }
        // Show the main screen again, because the result may have closed automatically.
        UIManager.MainUIVisible = true;
        ShowExitButton();
        if (officialPvElement is not { } tournament)
            return;
        var ruleNo = tournament.InFinalselection(SceneManager.serverTimeManager.EmulationTime) ? tournament.finalselection_rule_no : tournament.qualifying_rule_no;
        if (GlobalResources.instance.officialPvRuleData.Find(ruleNo) is not { } rule)
            return;
        foreach (var place in (Vector3[])[rule.portal1_pop_pos, rule.portal2_pop_pos])
            SceneManager.portalManager.AddNewEtcPortal(place, FieldSpecialElement.SystemFieldPvpReception.fieldId, 0);
    }
}
