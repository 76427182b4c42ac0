using System.Collections;
using static StringTable.TableData;
using static StringTable;

namespace GELM.OfficialTournament;

/// <summary>The window of a tournament. All data that it loads are kept until it closes.</summary>
public sealed partial class TournamenWindowController : FrameWindowController
{
    /// <summary>Pages that are also shown in the ranking window.</summary>
    public static readonly CategoryType[] recommentedRankingCategory = [CategoryType.TournamentGraph, CategoryType.FinallyRanking, CategoryType.QualifyingRanking];

    CategoryType[] showCategoryTypes = [];
    OfficialPvElement tournament = null!;
    TournamentData tournamentData = null!;

    public override string frameTitle => tournament.tournament_name;

    /// <summary>Creates the window of a tournament.</summary>
    /// <param name="npcElement">NPC who offers the tournament.</param>
    /// <param name="tournament">Tournament to show.</param>
    /// <param name="showCategoryTypes">Pages that may be shown, beginning with the first one to select; empty for all pages.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static TournamenWindowController Create(NPCElement? npcElement, OfficialPvElement tournament, CategoryType[] showCategoryTypes, FrameWindowNavigation? navigation = null)
    {
        var window = Create<TournamenWindowController>(navigation);
        window.tournament = tournament;
        window.showCategoryTypes = showCategoryTypes;
        window.tournamentData = TournamentData.Create(npcElement, tournament, window.Object)
            ?? throw new InvalidOperationException($"The tournament {tournament.tournament_no} is of no kind that the game knows.");
        return window;
    }

    /// <summary>Restarts the window after the player has entered the tournament, because there are more pages now.</summary>
    public void OnEntry()
    {
        StopAllTasks();
        tournamentData.Clear();
        StartTask(Begin());

        IEnumerator Begin()
        {
            yield return AddPages();
            CanvasManager.instance.LeadTo(FindCategoryInfoById(CategoryType.Team)?.categoryView.button);
        }
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) =>
        Array.Find(tabs, tab => (int)tab.Type == info.id)?.Create(this).Get<FrameContentViewAbstract>();

    public override void OnStartContent(CategoryInfo info) => (info.contentViewController as TournamentPage)?.UpdateContent(tournamentData);

    protected override IEnumerator StartWindow()
    {
        yield return AddPages();
        if (currentCategoryInfo is not null)
            frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    IEnumerator AddPages()
    {
        ClearCategory();
        OfficialPvpTeamdata? team = null;
        yield return CommonUtilBase.WhileConnecting(tournamentData.MyTeamInfo(reply => team = reply?.infoS));
        if (team is not { } own)
        {
            // Closes the window at once, because it would stand empty behind the message.
            OkDialog.Create(null, frameTitle, SystemUI1);
            Close();
            yield break;
        }
        foreach (var tab in tabs.Where(tab => Allows(tab.Type) && tab.IsThere(tournamentData, own.team_no > 0)))
            AddCategory(tab.Type, GetStringTable(tab.Name), "", UiWindowNameEnum.OfficialPvInSessionWindow).categoryView.SetIcon(tab.Icon);
        if (tournament.entryApproveEquipItemNos.Length > 0)
            AddCategory(ShowApprovedEquipment, CategoryType.ApproveEquipList, GetStringTable(CommonDungeonUI35)).categoryView.SetIcon("menu-equipment");
        SelectCategory(Array.ConvertAll(showCategoryTypes, type => FindCategoryInfoById(type)).FirstOrDefault(info => info is not null) ?? categoryInfoList[0]);
        StartTask(TellNews(own));
    }

    bool Allows(CategoryType type) => showCategoryTypes.Length == 0 || showCategoryTypes.Contains(type);

    void ShowApprovedEquipment() => ItemPreviewListController.Create().UpdateContent(GetStringTable(CommonDungeonUI35),
        tournament.entryApproveEquipItemNos.Select(no => GlobalResources.instance.itemData.Find(no)).OfType<ItemElement>().Select(item => (item, 1)), dispStack: false, frameWindowNavigation);

    // Shows news one after the other: the answer to an application, and the start of the final rounds.
    IEnumerator TellNews(OfficialPvpTeamdata own)
    {
        if (tournamentData.isPvP)
        {
            OfficialPvPAppRecData answer = default;
            yield return tournamentData.JoinRequestReply(reply => answer = reply?.info ?? default);
            if (answer is { charName.Length: > 0, rec: not 0 })
                yield return OkDialog.Tell(OfficialPvPSearchUI4, AnswerText(answer.rec), Markup.Escape(answer.charName));
        }
        if (own.team_no < 1 || !tournamentData.isInFinal)
            yield break;
        var isInformed = true;
        var round = 0;
        yield return tournamentData.TeamTableInfo(table => isInformed = table is not { final_flg: 0 });
        yield return tournamentData.NextBattle(next => round = next?.info.round_no ?? 0, own.team_no);
        if (isInformed || round < 1)
            yield break;
        yield return OkDialog.Create(null, frameTitle, GetStringTable(OfficialPvPRoomUI19));
        // Opens the page with the dates of the final rounds for the player.
        if (FindCategoryInfoById(CategoryType.FinallyRoom) is { } duels)
        {
            SelectCategory(duels);
            frameWindow.SelectFirstObject();
        }
        tournamentData.SetFinaFlag(_ => { });
    }

    static TableData AnswerText(int answer) => answer switch
    {
        1 => OfficialPvPRequestUI3,
        -1 or 2 => OfficialPvPRequestUI4,
        _ => OfficialPvPRequestUI5,
    };
}
