using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

public abstract partial class TournamentData
{
    /// <summary>A tournament of single players or of teams.</summary>
    public sealed class PvPTournamentData : TournamentData
    {
        public override TaskHandle CanEntry(Action<bool> dest) => CanJoin(dest);

        public override TaskHandle TeamTableInfo(Action<OPvPGetAffTableResponse?> dest) =>
            Ask<OPvPGetAffTableResponse>(dest, answer => ServerAPI.OfficialTournamentTeamTableInfo(answer, no));

        public override TaskHandle OfficialTournamentTeamEntry(Action<ServerApiResult> dest, string teamName) =>
            Ask<OffisialPvPMakeTeamResponse>(reply => dest(ResultOf(reply)), answer => ServerAPI.OfficialTournamentTeamEntry(answer, teamName, no));

        protected override object FetchTeam(int teamNo, Action<OffisialPvPGetTeaminfoResponse> dst) => ServerAPI.OfficialTournamentTeamInfo(dst, no, teamNo);

        protected override object FetchMembers(int teamNo, Action<OPvPTeamMemberInfoResponse> dst) => ServerAPI.OfficialTournamentMemberInfo(dst, no, teamNo);
    }
}
