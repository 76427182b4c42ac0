using System.Collections;
using System.Runtime.CompilerServices;
using static LeagueUtilBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shown while the server searches for an opponent. If the server ends the search, the player can start it again.</summary>
public sealed class LeagueMatchDialog : UIPanel
{
    const double waitTime = 3;

    [Bound] Text _titleText = null!, _waitTimeTitleText = null!, _waitTimeTimerText = null!, _messageText = null!, _reentryButtonText = null!, _closeButtonText = null!;
    [Bound] Button _reentryButton = null!, _closeButton = null!;

    EntryRule entryRule;
    double waitDurationSec, countStartTime;
    bool isGvForceCancel, isTimeupForceCancel;

    public enum State { InEntry, Reentry }

    /// <summary>The open dialog, if there is one.</summary>
    public static LeagueMatchDialog? instance { get; private set; }

    /// <summary>
    /// Whether an opponent has been found. The search does not have to be cancelled then, because the server has ended it.
    /// </summary>
    public bool ignoreLeagueMatchError { get; set; }

    bool acceptsInput => this.GroupState.Interactable && !isGvForceCancel;

    public static LeagueMatchDialog Create(EntryRule entryRule, int waitDurationSec)
    {
        if (instance.Exists())
            return instance;
        var dialog = UIUtil.CreatePanelUI<LeagueMatchDialog>("GELM/League/LeagueMatchDialog", CanvasManager.Layer.SceneUI);
        dialog.entryRule = entryRule;
        dialog.SetWait(waitDurationSec);
        return instance = dialog;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("LeagueEntryCancel", _ => Find()?.EntryForceCancel(isTimeup: false));
        NetManager.AddCommand("LeagueEntryCancelTimeup", _ => Find()?.EntryForceCancel(isTimeup: true));
        NetManager.AddCommand("GvLeagueEntryCancel", args => Find()?.GvEntryForceCancel(args.Text(0)));
        NetManager.AddCommand("IgnoreLeagueMatchError", _ =>
        {
            Find()?.ignoreLeagueMatchError = true;
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
        });
        NetManager.AddNotification("notify_league_friendly", _ => InformTextWindow.ShowText(FriendlyFight));

        static LeagueMatchDialog? Find() => instance.Exists() ? instance : null;
    }

    public void EntryForceCancel(bool isTimeup)
    {
        InformTextWindow.ShowText(GetStringTable(LeagueMenuUI15), isDuplicationCheck: true);
        Chat.AddSystemMessage(GetStringTable(LeagueMenuUI15));
        isTimeupForceCancel = isTimeup;
        if (isTimeup)
            SetFormat(State.Reentry);
        else
            Object.Destroy();
    }

    /// <summary>Ends the search because another member of the guild has declined to take part.</summary>
    public void GvEntryForceCancel(string characterName)
    {
        isGvForceCancel = true;
        StartTask(Tell());

        IEnumerator Tell()
        {
            yield return OkDialog.Tell(LeagueMenuUI11, LeagueMenuUI21, Markup.Escape(characterName));
            Object.Destroy();
        }
    }

    public override bool OnBackKey()
    {
        OnCloseButton();
        return true;
    }

    public override void SelectFirstObject() => (_reentryButton.Object.Active ? _reentryButton : _closeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        UIManager.AddDeleteUIObject(Object, false);
        _waitTimeTitleText.Value = GetStringTable(LeagueMenuUI14);
        _reentryButtonText.Value = GetStringTable(LeagueMenuUI46);
        _reentryButton.OnClick.Add(OnReentryButton);
        _closeButton.OnClick.Add(OnCloseButton);
        SetFormat(State.InEntry);
        StartTask(StatusUpdateTask());
    }

    // Cancels the search when the dialog closes for any reason, so that no player is taken into a duel unexpectedly.
    protected override void OnDestroy()
    {
        if (!ignoreLeagueMatchError && !isTimeupForceCancel && NetManager.inst is { isLogin: true })
            CommonApi.LeagueEntryCancelStart(_ => { });
    }

    protected override void OnUpdate() => _waitTimeTimerText.Value =
        DungeonControllerSuperClass.GetCountTimeMinutesText((int)Math.Max(waitDurationSec - (Clock.Now - countStartTime), 0), includeHour: true);

    void SetWait(int seconds)
    {
        waitDurationSec = seconds;
        countStartTime = Clock.Now;
    }

    void SetFormat(State state)
    {
        var isOver = state == State.Reentry;
        _titleText.Value = GetStringTable(isOver ? LeagueMenuUI44 : LeagueMenuUI12);
        _messageText.Value = PvEntryUtility.WithAloneHint(isOver ? LeagueMenuUI45 : LeagueMenuUI43);
        _closeButtonText.Value = GetStringTable(isOver ? TableData.CloseUI1 : ExPvUI23);
        _reentryButton.Object.Active = isOver;
        _waitTimeTimerText.Object.Parent!.Active = !isOver;
    }

    IEnumerator StatusUpdateTask()
    {
        while (true)
        {
            yield return new Seconds(waitTime);
            if (!isGvForceCancel && !isTimeupForceCancel)
                yield return UpdateMatchStatusTask();
        }
    }

    IEnumerator UpdateMatchStatusTask()
    {
        LeagueMatchingInfoResponse? info = null;
        yield return CommonApi.LeagueGetMatchingInfoStart(reply => info = reply);
        if (info?.result == GAMEAPIRESULT_OK)
            SetWait(info.waitDuration_sec);
        else if (info?.result == GAMEAPIRESULT_LEAGUE_ENTRY_INFO_NOT_FOUND && !ignoreLeagueMatchError && !isTimeupForceCancel)
            EntryForceCancel(isTimeup: false);
    }

    void OnCloseButton()
    {
        if (acceptsInput)
            StartTask(CloseTask());
    }

    IEnumerator CloseTask()
    {
        this.GroupState.Interactable = false;
        yield return EntryCancelTask();
        Object.Destroy();
    }

    // Cancels the search. The answer does not matter: the server confirms every request, and if none comes, the connection is lost and the
    // search with it.
    IEnumerator EntryCancelTask()
    {
        if (entryRule == EntryRule.GuildDeathMatch)
        {
            var isSure = false;
            yield return YesNoDialog.Create(answer => isSure = answer, GetStringTable(LeagueMenuUI11), GetStringTable(LeagueMenuUI20), DialogBase.BackgroundType.Tint);
            if (!isSure)
                yield break;
        }
        if (!isTimeupForceCancel)
            yield return CommonApi.LeagueEntryCancelStart(_ => { });
    }

    void OnReentryButton()
    {
        if (acceptsInput)
            StartTask(OnReentryButtonTask());
    }

    IEnumerator OnReentryButtonTask()
    {
        this.GroupState.Interactable = false;
        yield return EntryCancelTask();
        LeagueEntryResponse entry = new() { result = GAMEAPIRESULT_FAIL };
        yield return CommonApi.LeagueEntryStart(reply => entry = reply, entryRule);
        if (entry.result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(LeagueMenuUI11, LeagueUtil.GetLeagueEntryErrorMessage(entry.result));
            Object.Destroy();
            yield break;
        }
        SetWait(entry.waitDuration_sec);
        isTimeupForceCancel = false;
        SetFormat(State.InEntry);
        this.GroupState.Interactable = true;
    }
}
