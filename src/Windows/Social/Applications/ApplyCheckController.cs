using System.Collections;
using System.Runtime.CompilerServices;
using static FriendManager;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// The window of requests from other players, such as friend requests, with a page for each kind. Features add their own kinds with <see
/// cref="AddKind"/>.
/// </summary>
public sealed class ApplyCheckController : FrameWindowController
{
    static readonly SortedDictionary<ApplyKind, Kind> kinds = [];

    ApplyKind firstSelectCategory;
    ApplyInfo[] questions = [];
    TaskHandle? refresh;

    public override string frameTitle => GetStringTable(ApplyCheckUI1);

    /// <summary>Adds a kind of request, and lets its notice open this window.</summary>
    /// <param name="kind">Kind of request, which also decides the tab's position.</param>
    /// <param name="notice">Notice about a new request.</param>
    /// <param name="tab">Text on the tab.</param>
    /// <param name="icon">Icon on the tab.</param>
    /// <param name="count">Text with the number of requests.</param>
    /// <param name="open">Opens the window in which the player answers a request.</param>
    /// <param name="isShown">Whether such requests are possible now; null shows the tab always.</param>
    /// <param name="complete">Adds data that only the server has.</param>
    /// <param name="answer">Asks for the answer in a dialog; returns null for requests that need a window.</param>
    public static void AddKind(ApplyKind kind, ApplyMessage.TYPE notice, TableData tab, string icon, TableData count,
        Func<ApplyInfo, FrameWindowNavigation, FrameWindowController> open,
        Func<bool>? isShown = null, Func<List<ApplyInfo>, IEnumerator>? complete = null, Func<ApplyInfo, IEnumerator?>? answer = null)
    {
        kinds.Add(kind, new(tab, icon, count, open, isShown, complete, answer));
        ApplyMessage.Windows.Add(notice, () => GameSystem.inst.nowWindowManager = Create(kind).Object);
    }

    /// <summary>Opens the window on a page with new requests, or else on one that has any.</summary>
    public static ApplyCheckController Create() => Create(kinds.Keys
        .OrderByDescending(kind => m_inst!.GetApplyList(kind).Exists(question => question.newOld == ApplyInfo.NewOld.New))
        .ThenByDescending(kind => m_inst!.GetApplyList(kind).Count > 0).First());

    public static ApplyCheckController Create(ApplyKind firstSelectCategory)
    {
        var window = Create<ApplyCheckController>(null);
        window.firstSelectCategory = firstSelectCategory;
        return window;
    }

    // Refreshes the list when a new request arrives. While a request is open on top of it, this happens when that window closes.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(onAsked, kind =>
        {
            if (isInFront && currentCategoryInfo?.id == (int)kind)
                Refresh();
        });
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        foreach (var (id, kind) in kinds.Where(entry => entry.Value.IsShown?.Invoke() ?? true))
            AddCategory((int)id, GetStringTable(kind.Tab), "GELM/ApplyCheck/ApplyCheckContentView", UiWindowNameEnum.ApplyCheckExec).categoryView.SetIcon(kind.Icon);
        SelectCategoryById((int)firstSelectCategory);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info) => Refresh();

    /// <summary>Called when the player has answered a request or closed its window without answering.</summary>
    public override void OnBackController() => Refresh();

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_inst?.ApplyListCountCheck();
    }

    void Refresh() => RestartTask(ref refresh, Show((ApplyKind)currentCategoryInfo!.id, (ApplyCheckContentView)currentCategoryInfo.contentView!));

    IEnumerator Show(ApplyKind id, ApplyCheckContentView page)
    {
        // Works on a copy, because new requests may arrive while data are loading.
        List<ApplyInfo> open = [.. m_inst!.GetApplyList(id)];
        if (kinds[id].Complete is { } complete)
            yield return CommonUtilBase.WhileConnecting(complete(open));
        questions = [.. open];
        var players = new PlayerListData[questions.Length];
        yield return CommonUtilBase.WhileConnecting(FindOut(questions, players));
        page.TitleLabel.Value = GetStringTable(kinds[id].Count, questions.Length);
        page.NoneContentText = GetStringTable(ApplyCheckUI20);
        page.CreateBarFunc = parent =>
        {
            var row = ApplyCheckBar.Create(parent);
            row.OnClickBar.Add(index => Answer(kinds[id], questions[index]));
            return row.Object;
        };
        page.UpdateBarFunc = (bar, index) =>
        {
            var row = bar.Get<ApplyCheckBar>()!;
            row.ContentID = index;
            row.SetInfo(players[index]);
            row.newText.Active = questions[index].newOld == ApplyInfo.NewOld.New;
            questions[index].newOld = ApplyInfo.NewOld.Old;
        };
        page.UpdateListView(questions.Length);
    }

    void Answer(Kind kind, ApplyInfo question)
    {
        if (kind.Answer?.Invoke(question) is { } answer)
            StartTask(AnswerHere(answer));
        else
            kind.Open(question, frameWindowNavigation);
    }

    IEnumerator AnswerHere(IEnumerator answer)
    {
        UIUtil.Visible(frameWindow, false);
        yield return answer;
        UIUtil.Visible(frameWindow, true);
        Refresh();
    }

    // Loads the senders' profiles. The text in each row is the message of the request, not the sender's own introduction.
    static IEnumerator FindOut(ApplyInfo[] questions, PlayerListData[] players)
    {
        for (var i = 0; i < questions.Length; i++)
        {
            players[i] = new() { inCharaNo = questions[i].playerNo };
            yield return CommonApi.GetCharacterProfileStart(reply => players[i] = PlayerListData.Convert(reply.info), questions[i].playerNo);
            players[i].inCharaName = questions[i].name;
            players[i].message = questions[i].guildName is { Length: > 0 } guild ? string.Format(AskedForGuild, guild, questions[i].message).TrimEnd() : questions[i].message;
        }
    }

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.APPLY, () => Create().Object);

    sealed record Kind(TableData Tab, string Icon, TableData Count, Func<ApplyInfo, FrameWindowNavigation, FrameWindowController> Open,
        Func<bool>? IsShown, Func<List<ApplyInfo>, IEnumerator>? Complete, Func<ApplyInfo, IEnumerator?>? Answer);
}
