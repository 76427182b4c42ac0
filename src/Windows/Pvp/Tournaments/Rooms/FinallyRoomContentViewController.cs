using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>The page with the battles of the final rounds, which open at fixed times.</summary>
public sealed class FinallyRoomContentViewController : RoomContentViewController
{
    protected override int leastTeams => 2;

    public static FinallyRoomContentViewController Create() => Create<FinallyRoomContentViewController>("RoomContentView");

    protected override IEnumerator DescribeSchedule(Action<string> dst)
    {
        var stages = tournamentData.pvpTournamentElement?.tournament_dates ?? [];
        var next = Array.FindIndex(stages, stage => stage.start_dates > tournamentData.currentSeverTime);
        if (next < 0)
        {
            dst(GetStringTable(OfficialPvPRoomUI20));
            yield break;
        }
        OTPvPGetNextBattleInfoResponse? battle = null;
        if (jointedTeam)
            yield return tournamentData.NextBattle(found => battle = found, myTeam.team_no);
        // Teams without an opponent skip a round, so their next battle may be in a later one.
        next = Math.Clamp((battle?.info.round_no ?? 0) - 1, next, stages.Length - 1);
        var lines = new List<string> { Meta.MakeFinallyBattlePeriodStr(next + 1, stages[next].start_dates, stages[next].end_dates) };
        if (battle is { info.round_no: > 0 })
        {
            int[] opponents = [.. battle.teamNos.Where(no => no > 0 && no != myTeam.team_no)];
            lines.AddRange(["", GetStringTable(opponents.Length > 0 ? OfficialPvPRoomUI17 : OfficialPvPRoomUI18)]);
            foreach (var no in opponents)
                yield return tournamentData.TeamInfo(team => lines.Add(Markup.Escape(team?.infoS.team_name ?? "")), no);
        }
        dst(string.Join('\n', lines));
    }
}
