using static TournamentGraphViewController;

public sealed class TournamentGraphTests : WindowTest
{
    const int A1 = 11, A2 = 12, B1 = 21, B2 = 22;

    readonly TournamentGraphViewController _graph;

    public TournamentGraphTests()
    {
        _graph = TournamentGraphViewController.Create();
        _graph.Object.SetParent(Ui.GetLayer(CanvasManager.Layer.Dialog), keepWorld: false);
    }

    [Fact]
    public void TournamentBracketHighlightsWinnersUpToOpenMatch()
    {
        Show(Semifinals(champion: 0), A1);
        Assert.Equal(
        [
            "-1,0 white", "-1,-1 white", "-2,-1 white", "-3,-1 a2", "-1,0 red", "-1,1 red", "-2,1 red", "-3,1 a1 marked", "0,0 white", "-1,0 white",
            "1,0 white", "1,1 white", "2,1 white", "3,1 b1", "1,0 red", "1,-1 red", "2,-1 red", "3,-1 b2", "0,0 white", "1,0 white",
        ], Drawn());
    }

    [Fact]
    public void OnlyTournamentChampionRemainsHighlighted()
    {
        Show(Semifinals(champion: A1));
        var drawn = Drawn();
        Assert.Equal(["3,1 b1 out", "3,-1 b2 out", "-3,-1 a2 out", "-3,1 a1"], drawn.Where(part => part.Contains(" a") || part.Contains(" b")));
        Assert.Equal(["0,0 red", "-1,0 red"], drawn[^2..]);
    }

    [Fact]
    public void TournamentMatchWithoutTeamsShowsEmptyPlaces()
    {
        var pressed = new List<EntryInfo?>();
        _graph.onClickEntry.Add(pressed.Add);
        var root = Semifinals(champion: 0);
        root.child1 = new() { matchingNo = 2 };
        // Drawing the tournament bracket again removes the old drawing.
        Show(root, 0);
        Show(root, 0);
        Assert.Equal(["-3,1 out", "-3,-1 out"], Drawn().Where(part => part.StartsWith("-3")));
        foreach (var label in Parts().OfType<TournamentGraphEntry>())
            label.button.OnClick.Raise();
        Assert.Equal([null, null, "b1", "b2"], pressed.Select(team => team?.entryName));
    }

    [Fact]
    public void TournamentBracketPlacesRoundsAndTeamsOnGrid()
    {
        var root = Tree(1, depth: 3);
        Assert.Equal((8, 3), (root.teamCount, root.battleCount));
        Show(root);
        var places = Parts().OfType<TournamentGraphEntry>().Select(label => label.layoutElement.position).OrderBy(at => at.X).ThenBy(at => at.Y);
        Assert.Equal([-3, -1, 1, 3, -3, -1, 1, 3], places.Select(at => at.Y));
    }

    void Show(MatchingInfo root, params int[] marked)
    {
        _graph.UpdateContent(root, marked);
        Step(2);
    }

    static MatchingInfo Tree(int no, int depth) => depth == 0 ? null! : new() { matchingNo = no, child1 = Tree(2 * no, depth - 1), child2 = Tree(2 * no + 1, depth - 1) };

    static MatchingInfo Semifinals(int champion)
    {
        EntryInfo Team(int no, string name) => new() { entryNo = no, entryName = name };
        return new()
        {
            matchingNo = 1, winTeamNo = champion, teamInfo1 = Team(A1, "a1"), teamInfo2 = Team(B2, "b2"),
            child1 = new() { matchingNo = 2, winTeamNo = A1, teamInfo1 = Team(A1, "a1"), teamInfo2 = Team(A2, "a2") },
            child2 = new() { matchingNo = 3, winTeamNo = B2, teamInfo1 = Team(B1, "b1"), teamInfo2 = Team(B2, "b2") },
        };
    }

    IEnumerable<Component> Parts() => _graph.Object.Children.Where(child => child.Active)
        .Select(child => child.Get<TournamentGraphEntry>() as Component ?? child.Get<TournamentGraphNode>()).OfType<Component>();

    string[] Drawn() => [.. Parts().Select(part => part switch
    {
        TournamentGraphEntry label => $"{label.layoutElement.position.X},{label.layoutElement.position.Y} {label.entryName.Value}".TrimEnd()
            + (label.frameImage.Color.R < 1 ? " out" : "") + (label.highLightImage.Enabled ? " marked" : ""),
        TournamentGraphNode node => $"{node.layoutElement.position.X},{node.layoutElement.position.Y} {(node.Object.Children[0].Get<Image>()!.Color == Color.White ? "white" : "red")}",
        _ => "",
    })];
}
