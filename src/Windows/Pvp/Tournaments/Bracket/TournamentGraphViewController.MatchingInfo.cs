// What a bracket is made of: each battle is fed by two others, down to the first round.
public sealed partial class TournamentGraphViewController
{
    /// <summary>A team or a guild.</summary>
    public sealed class EntryInfo
    {
        public int entryNo;
        public string entryName = "";
    }

    /// <summary>A battle with those from which its teams come.</summary>
    public sealed class MatchingInfo
    {
        /// <summary>The final is 1; battles 2n and 2n + 1 lead to battle n.</summary>
        public int matchingNo;
        public bool isRoomCreate;
        public long startDate, finishDate;

        /// <summary>0 as long as nobody has won.</summary>
        public int winTeamNo;
        public EntryInfo? teamInfo1, teamInfo2;
        public MatchingInfo? child1, child2;

        /// <summary>How many teams begin below this battle.</summary>
        public int teamCount
        {
            get
            {
                var count = 0;
                Foreach((battle, _) => count += battle is { child1: null, child2: null } ? 2 : 0, 0);
                return count;
            }
        }

        /// <summary>How many rounds lead to its winner.</summary>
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

        /// <summary>The battle from which the winner came.</summary>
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
