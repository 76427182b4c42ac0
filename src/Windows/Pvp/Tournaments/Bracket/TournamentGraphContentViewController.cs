/*
 * Loads the bracket of a tournament, sizes it for the viewport and opens details of a clicked
 * team. UpdateContentInternal runs LoadBracket, which shows a text if there is no final and
 * otherwise passes it to Draw with the number of the player's team. OnCreate connects clicks in
 * the graph to OnSelectEntry, which opens a profile, a list of members or a guild window,
 * depending on the kind of tournament.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;
using static TournamentGraphViewController;

namespace GELM.OfficialTournament;

/// <summary>The page with the bracket of a tournament. Clicking a team opens its details.</summary>
public sealed class TournamentGraphContentViewController : TournamentPage
{
    const float Gap = 5;

    public TournamentGraphContentView contentView => Object.Get<TournamentGraphContentView>()!;

    public static TournamentGraphContentViewController Create() => Create<TournamentGraphContentViewController>("TournamentGraphContentView");

    protected override void OnCreate()
    {
        contentView.descText.Object.Active = false;
        contentView.tournamentGraphView.viewControler.onClickEntry.Add(OnSelectEntry);
    }

    protected override IEnumerator UpdateContentInternal() => CommonUtilBase.WhileConnecting(LoadBracket());

    IEnumerator LoadBracket()
    {
        MatchingInfo? root = null;
        TournamentFullListResponse? list = null;
        yield return tournamentData.OfficialTournamentList((found, final) => (list, root) = (found, final), forceUpdate: true);
        var own = 0;
        yield return tournamentData.MyTeamInfo(team => own = team?.infoS.team_no ?? 0);
        // Set in any case but shown only without a final: SystemUI1 if no list came either,
        // NoBracket if one did.
        contentView.descText.Value = list is null ? SystemUI1 : NoBracket;
        contentView.descText.Object.Active = root is null;
        if (root is not null)
            Draw(root, own);
    }

    internal void Draw(MatchingInfo root, int own)
    {
        var graph = contentView.tournamentGraphView;
        var viewport = contentView.scrollRect.Viewport!.Size;
        var padding = graph.layoutGroup.Padding;
        // Half of the teams stand on each side, so eight teams need four rows of labels with three
        // gaps between them.
        var rows = root.teamCount / 2;
        var height = (graph.graphEntry.Object.Rect.Height + Gap) * rows - Gap + padding.Both(1);
        graph.Object.Rect.SizeDelta = new(graph.Object.Rect.Width, Math.Max(height, viewport.Y));
        // Eight teams play three rounds, which gives 7 columns and 7 rows. The teams of a side
        // take every second row, with the battles between them.
        graph.layoutGroup.cellCount = new(2 * root.battleCount + 1, root.teamCount - 1);
        graph.viewControler.UpdateContent(root, own);
        var size = graph.Object.Rect.Size;
        // The smaller ratio lets the whole bracket fit: a viewport of 800 by 600 and a graph of
        // 1600 by 800 give 0.5. The cap of 1 keeps the minimum from exceeding maxScale.
        contentView.pinchScaling.parameter = new() { minScale = Math.Min(Math.Min(viewport.X / size.X, viewport.Y / size.Y), 1), maxScale = 1 };
        contentView.scrollRect.NormalizedPosition = new(0.5f);
    }

    /// <summary>
    /// An empty position raises null and is ignored. The entryNo serves as a team's number in the
    /// first two cases and as a guild's in the last.
    /// </summary>
    void OnSelectEntry(EntryInfo? entry)
    {
        if (entry is not { entryNo: > 0 })
            return;
        if (tournamentData.is1on1)
            StartTask(CommonUtilBase.WhileConnecting(OnSelectEntryFor1on1(entry)));
        else if (tournamentData.isPvP)
            ShowMembers(entry);
        else
            GuildWindowController_Other.Create(entry.entryNo, navigation);
    }

    void ShowMembers(EntryInfo entry)
    {
        var page = TeamMemberContentViewController.Create(entry.entryNo);
        var title = $"{GetStringTable(OfficialPvPTeamUI6)}:{Markup.Escape(entry.entryName)}";
        navigation.PushFrameWindow(title, page.Object.Get<FrameContentViewAbstract>()!, helpBookElement: null);
        page.UpdateContent(tournamentData);
    }

    IEnumerator OnSelectEntryFor1on1(EntryInfo entry)
    {
        // Stays 0 if no team is found; then no profile is requested and no window opens.
        var leader = 0;
        yield return tournamentData.TeamInfo(team => leader = team?.infoS.leader_no ?? 0, entry.entryNo);
        GetCharacterProfileRespons? profile = null;
        if (leader > 0)
            yield return tournamentData.CharacterProfile(player => profile = player, leader);
        if (profile is { info.character_no: > 0 })
            ProfileWindowController.Create(profile, navi: navigation);
    }
}

public sealed class TournamentGraphContentView : FrameContentViewAbstract
{
    [field: Bound] public ScrollView scrollRect { get; } = null!;
    [field: Bound] public TournamentGraphView tournamentGraphView { get; } = null!;
    [field: Bound] public PinchScaling pinchScaling { get; } = null!;
    [field: Bound] public Text descText { get; } = null!;
}
