/// <summary>
/// Draws a bracket. Paths of winners are red, and teams that are out are grey. Losers are drawn first, so that the paths of winners cover
/// theirs.
/// </summary>
public sealed class TournamentGraphViewController : Component
{
    const float Out = 0.5f;

    int[] highLightNos = [];

    TournamentGraphView contentView => Object.Get<TournamentGraphView>()!;

    /// <summary>Raised when a team is clicked; null for an empty position.</summary>
    public GameEvent<EntryInfo?> onClickEntry { get; } = new();

    public static TournamentGraphViewController Create() => UIUtil.CreateUI<TournamentGraphView>("GELM/TournamentGraph/TournamentGraphView").viewControler;

    /// <summary>
    /// Draws the bracket again. The grid needs a column for each round on both sides and one in the middle, and one row less than there are
    /// teams.
    /// </summary>
    /// <param name="matchingInfoRoot">The final, which needs at least one round before it.</param>
    /// <param name="highLightNos">IDs of the teams to highlight.</param>
    public void UpdateContent(MatchingInfo matchingInfoRoot, params int[] highLightNos)
    {
        this.highLightNos = highLightNos;
        contentView.Object.ClearCopies();
        contentView.layoutGroup.ChildAlignment = Alignment.MiddleCenter;
        contentView.graphCrownLayoutElement.AddCopy().position = new(0, -1);
        var root = matchingInfoRoot;
        if (root is not { child1: { } first, child2: { } second })
            return;
        var isFirstOut = root.loseChildInfo is null || root.loseChildInfo == first;
        DrawSide(root, isFirstOut ? first : second);
        DrawSide(root, isFirstOut ? second : first);
    }

    void DrawSide(MatchingInfo root, MatchingInfo side)
    {
        var isLeft = root.isMatchingUp(side);
        var next = new Vector2(isLeft ? -1 : 1, 0);
        var isWinner = side == root.winChildInfo;
        MakeTournamentBattle(side, next, !side.isMatchingLeft(), root.winTeamNo);
        AddNode(Vector2.Zero, isWinner, node => node.SetGraph_Ruled_UpRight(), isLeft);
        AddNode(next, isWinner, node => node.SetGraph_F_Line_H());
    }

    // Draws the lines from a battle to both of its teams, and all earlier battles behind them.
    void MakeTournamentBattle(MatchingInfo target, Vector2 at, bool isRight, int survivingTeam)
    {
        var reach = target.teamCount / 2;
        var outwards = new Vector2(isRight ? 1 : -1, 0);
        var isFirstOut = target.loseChildInfo == target.child1;
        var isTeam1Out = target.loseTeamInfo == target.teamInfo1;
        DrawSlot(isFirstOut ? target.child1 : target.child2, isTeam1Out ? target.teamInfo1 : target.teamInfo2, isFirst: true);
        DrawSlot(isFirstOut ? target.child2 : target.child1, isTeam1Out ? target.teamInfo2 : target.teamInfo1, isFirst: false);

        void DrawSlot(MatchingInfo? battle, EntryInfo? team, bool isFirst)
        {
            var isUp = battle is not null ? target.isMatchingUp(battle) : target.isEmptyTeams ? isFirst : target.isTeamUp(team);
            var isWinner = battle is not null ? battle == target.winChildInfo : team is not null && team == target.winTeamInfo;
            var end = at + outwards + new Vector2(0, isUp ? reach : -reach);
            MakeTournamentGraph(reach - 1, at, isRight, isUp, isWinner);
            if (battle is not null)
            {
                if (survivingTeam == 0)
                    survivingTeam = target.winTeamNo;
                MakeTournamentBattle(battle, end, isRight, survivingTeam);
                return;
            }
            AddNode(end, isWinner, node => node.SetGraph_F_Line_H());
            MakeTournamentEntryLabel(end + outwards, team, isRight, team is not null && (survivingTeam == 0 || survivingTeam == team.entryNo));
        }
    }

    // Draws the line from a battle to the row of one of its teams.
    void MakeTournamentGraph(int length, Vector2 at, bool isRight, bool isUp, bool isWinner)
    {
        var step = new Vector2(0, isUp ? 1 : -1);
        AddNode(at, isWinner, node => node.SetGraph_Ruled_UpRightSide(), isRight, isUp);
        for (var k = 1; k <= length; k++)
            AddNode(at + k * step, isWinner, node => node.SetGraph_Graph_F_Line_V_Side(), isRight);
        AddNode(at + (length + 1) * step, isWinner, node => node.SetGraph_H_Line_V_Side(), isRight, !isUp);
    }

    void MakeTournamentEntryLabel(Vector2 at, EntryInfo? team, bool isRight, bool isIn)
    {
        var label = contentView.graphEntry.AddCopy();
        var brightness = isIn ? 1 : Out;
        label.layoutElement.position = at;
        label.layoutElement.anchor = isRight ? Alignment.MiddleLeft : Alignment.MiddleRight;
        label.entryName.Value = Markup.Escape(team?.entryName ?? "");
        var color = new Color(brightness, brightness, brightness, 1);
        label.entryName.Color = color;
        label.frameImage.Color = color;
        label.highLightImage.Enabled = team is { entryNo: > 0 } && highLightNos.Contains(team.entryNo);
        label.button.OnClick.Add(() => onClickEntry.Raise(team));
        // Keys and game pad skip empty positions, because there is nothing to open.
        if (team is not { entryNo: > 0 })
            label.button.Navigation = new() { Mode = NavigationMode.None };
    }

    void AddNode(Vector2 at, bool isWinner, Action<TournamentGraphNode> draw, bool isInverseX = false, bool isInverseY = false)
    {
        var node = contentView.graphNode.AddCopy();
        node.layoutElement.position = at;
        draw(node);
        node.SetInverse(isInverseX, isInverseY);
        node.SetWinColor(isWinner);
    }

    // Data of a bracket: a tree in which the winners of two battles meet in the next one.

    /// <summary>A team or a guild.</summary>
    public sealed class EntryInfo
    {
        public int entryNo;
        public string entryName = "";
    }

    /// <summary>A battle, with the two earlier battles that decide its teams.</summary>
    public sealed class MatchingInfo
    {
        /// <summary>Number of the battle. The final is 1; the winners of battles 2n and 2n + 1 meet in battle n.</summary>
        public int matchingNo;
        public bool isRoomCreate;
        public long startDate, finishDate;

        /// <summary>ID of the winning team; 0 if the battle is not decided yet.</summary>
        public int winTeamNo;
        public EntryInfo? teamInfo1, teamInfo2;
        public MatchingInfo? child1, child2;

        /// <summary>Number of teams that start in this part of the bracket.</summary>
        public int teamCount
        {
            get
            {
                var count = 0;
                Foreach((battle, _) => count += battle is { child1: null, child2: null } ? 2 : 0, 0);
                return count;
            }
        }

        /// <summary>Number of rounds up to and including this battle.</summary>
        public int battleCount
        {
            get
            {
                var deepest = 0;
                Foreach((_, depth) => deepest = Math.Max(deepest, depth), 0);
                return deepest + 1;
            }
        }

        public bool isEmptyTeams => teamInfo1 is null && teamInfo2 is null;
        public bool isStartMathing => startDate > 0;
        public bool isFinishMathing => finishDate > 0;

        public EntryInfo? winTeamInfo => IsWinner(teamInfo1) ? teamInfo1 : IsWinner(teamInfo2) ? teamInfo2 : null;
        public EntryInfo? loseTeamInfo => IsWinner(teamInfo1) ? teamInfo2 : IsWinner(teamInfo2) ? teamInfo1 : null;

        /// <summary>The earlier battle that this battle's winner has won.</summary>
        public MatchingInfo? winChildInfo => HasWinner(child1) ? child1 : HasWinner(child2) ? child2 : null;
        public MatchingInfo? loseChildInfo => HasWinner(child1) ? child2 : HasWinner(child2) ? child1 : null;

        public void Foreach(Action<MatchingInfo, int> action, int depth)
        {
            action(this, depth);
            child1?.Foreach(action, depth + 1);
            child2?.Foreach(action, depth + 1);
        }

        public bool isMatchingUp(MatchingInfo battle) => battle == child1;

        public bool isTeamUp(EntryInfo? team) => team == teamInfo1;

        public bool isMatchingLeft() => matchingNo % 2 == 0;

        public bool isTeam(int no) => teamInfo1?.entryNo == no || teamInfo2?.entryNo == no;

        bool IsWinner(EntryInfo? team) => team is not null && team.entryNo == winTeamNo;

        bool HasWinner(MatchingInfo? child) => child?.isTeam(winTeamNo) is true;
    }
}
