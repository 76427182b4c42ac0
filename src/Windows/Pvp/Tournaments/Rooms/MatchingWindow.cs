using System.Collections;
using static LeagueUtilBase;
using static StringTable.TableData;
using static StringTable;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

/// <summary>Searches for an opponent for the player's team and takes the player into the battle.</summary>
public sealed partial class MatchingWindow : UIPanel
{
    [Bound] Text _titleLabel = null!, _ruleText = null!, _progressText = null!, _cancelButtonLabel = null!, _closeButtonLabel = null!, _okButtonLabel = null!;
    [Bound] SceneObject _progress = null!;
    [Bound] Button _cancelButton = null!, _closeButton = null!, _okButton = null!;

    TournamentData tournamentData = null!;
    Look look;

    enum Look { Waiting, Searching, Entering }

    public static MatchingWindow Create(TournamentData data)
    {
        var window = UIUtil.CreatePanelUI<MatchingWindow>(Meta.LoadPrefabPath("MatchingWindowView"), CanvasManager.Layer.SceneUI);
        window.tournamentData = data;
        if (data.currentPvRulesElement is { } rule)
            window._ruleText.Value = GetStringTable(OfficialPvPRoomUI11, rule.team_max_num, rule.join_team_max);
        return window;
    }

    // During a search, the back key only ends the search and leaves the battle that was joined for it.
    public override bool OnBackKey()
    {
        if (look == Look.Waiting)
            Object.Destroy();
        else if (look == Look.Searching)
            OnClickCancel();
        return true;
    }

    public override void SelectFirstObject() => (look == Look.Searching ? _cancelButton : _okButton).Select();
    public override void SelectCancelObject() => (look == Look.Searching ? _cancelButton : _closeButton).Select();

    protected override void OnCreate()
    {
        UIManager.AddDeleteUIObject(Object, false);
        _titleLabel.Value = GetStringTable(OfficialTournamentMatchingUI1);
        _progressText.Value = GetStringTable(OfficialTournamentMatchingUI3);
        _cancelButtonLabel.Value = GetStringTable(CancelUI1);
        _closeButtonLabel.Value = GetStringTable(TableData.CloseUI1);
        _okButtonLabel.Value = GetStringTable(Common_Execute_Title);
        _okButton.OnClick.Add(() => StartTask(OnClickMatchingInternal()));
        _closeButton.OnClick.Add(() => OnBackKey());
        _cancelButton.OnClick.Add(OnClickCancel);
        Show(Look.Waiting);
    }

    // Leaves the joined battle if the window closes during the search, because an opponent would otherwise wait in the arena. If the
    // connection is lost, the server notices this by itself.
    protected override void OnDestroy()
    {
        if (look == Look.Searching && NetManager.inst is { isLogin: true })
            CoroutineManager.Shared.StartTask(RoomClear());
    }

    void Show(Look next)
    {
        look = next;
        var isWaiting = look == Look.Waiting;
        _okButton.Object.Active = isWaiting;
        _closeButton.Object.Active = isWaiting;
        _cancelButton.Object.Active = look == Look.Searching;
        _progress.Active = look != Look.Waiting;
        CanvasManager.instance.LeadTo(look == Look.Searching ? _cancelButton : _okButton);
    }

    void OnClickCancel()
    {
        StopAllTasks();
        StartTask(Cancel());

        IEnumerator Cancel()
        {
            yield return CommonUtilBase.WhileConnecting(RoomClear());
            Show(Look.Waiting);
        }
    }

    IEnumerator OnClickMatchingInternal()
    {
        Show(Look.Searching);
        var room = 0L;
        yield return Matching(found => room = found);
        if (room != 0)
        {
            Show(Look.Entering);
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
            CommonApi.PvpEnterMap(room);
            yield return new RealSeconds(GameConstants.TravelPatience);
            yield return new Until(() => !NetManager.inst.isLoginWorking);
        }
        yield return RoomClear();
        // Shows the schedule instead if the hours for battles have ended in the meantime.
        yield return OkDialog.Create(null, GetStringTable(OfficialTournamentMatchingUI1), tournamentData is { inQualifyBattle: false, qualifyPvRulesElement: { } rule }
            ? Meta.MakeQualifyBattleScaduleText(tournamentData.pvpElement, rule) : PvEntryUtility.WithAloneHint(OfficialTournamentMatchingUI4));
        Show(Look.Waiting);
    }

    // Leaves any battle that the player is still registered for. The search may have been stopped before this window learned of it, and the
    // tournament's data may already be destroyed, so the server is asked directly.
    static IEnumerator RoomClear()
    {
        var held = 0L;
        yield return ServerAPI.InstanceRoomSearch(list => held = list.reserve_map_uid, true, 0, PvpRoomMode.Officialpvp, PvRuleElement.TeamType.SEACH_INVALID,
            0, false, EntryRule.Invalid, EntryRule.Invalid);
        if (held != 0)
            yield return CommonApi.PvpCancelStart(_ => { }, held);
    }
}
