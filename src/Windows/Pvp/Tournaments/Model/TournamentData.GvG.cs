/*
 * Supplies the team data of a tournament in which guilds compete. The base class keeps teams and
 * members and calls FetchTeam and FetchMembers to get them; both build their answers from the
 * guilds kept here. NameTeams adds guild names to the bracket before the base class builds its
 * tree. Entry checks and requests use the player's guild in place of a team.
 */
using System.Collections;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

public abstract partial class TournamentData
{
    /// <summary>A tournament of guilds. Team IDs are guild IDs, and team data come from the guild.</summary>
    public sealed class GvGTournamentData : TournamentData
    {
        /// <summary>
        /// Members are requested because Describe counts them and FetchMembers converts them.
        /// </summary>
        readonly KeptFetch<int, GuildInfoGetRespons> guilds = new((guildNo, dst) =>
            ServerAPI.GuildInfo(dst, guildNo, withMember: true, withLogin: false, withAbility: false));

        /// <summary>
        /// Guilds must be forgotten along with the teams, or teams fetched afterwards would be
        /// described with old guild data.
        /// </summary>
        public override void Clear()
        {
            base.Clear();
            guilds.ForgetAll();
        }

        public override TaskHandle CanEntry(Action<bool> dest) => StartTask(CheckGuild(dest));

        public override TaskHandle TeamTableInfo(Action<OPvPGetAffTableResponse?> dest) =>
            Ask<OPvPGetAffTableResponse>(dest, answer => ServerAPI.OfficialTournamentGuildTableInfo(answer, no));

        /// <summary>
        /// The guild enters under its own identity, so teamName is not used.
        /// </summary>
        public override TaskHandle OfficialTournamentTeamEntry(Action<ServerApiResult> dest, string teamName) =>
            Ask<OffisialPvPMakeTeamResponse>(reply => dest(ResultOf(reply)), answer => ServerAPI.OfficialTournamentGuildEntry(answer, no));

        /// <summary>Calls back with a guild and its members.</summary>
        public TaskHandle GuildInfoRespons(Action<GuildInfoGetRespons?> dest, int guildNo) => Get(guilds, dest, guildNo);

        protected override object FetchTeam(int teamNo, Action<OffisialPvPGetTeaminfoResponse> dst) => teamNo == OwnTeam ? FetchOwn(dst) : FetchOther(teamNo, dst);

        /// <summary>
        /// The team ID is passed on as the guild ID. Without a guild, dst is not called and the
        /// fetch ends with no answer.
        /// </summary>
        protected override object FetchMembers(int teamNo, Action<OPvPTeamMemberInfoResponse> dst) => GuildInfoRespons(guild =>
        {
            if (guild is not null)
                dst(new() { infoS = Array.ConvertAll(guild.member_infoS!, MemberOf) });
        }, teamNo);

        /// <summary>
        /// Asks for each team once and in turn: battles of 3 against 5 and 5 against 0 give teams 3
        /// and 5, as 0 is an empty place. The list must be complete before RootOf runs, because
        /// FindTeam returns null for teams that are not in it.
        /// </summary>
        protected override IEnumerator NameTeams(TournamentFullListResponse list)
        {
            var teams = new List<TournamentFullListResponse.TeamInfo>();
            foreach (var no in list.battleInfoS!.SelectMany(battle => new[] { battle.team1, battle.team2 }).Where(no => no > 0).Distinct())
            {
                string? name = null;
                yield return TeamInfo(team => name = team?.infoS.team_name, no);
                teams.Add(new() { team_no = no, team_name = name });
            }
            list.teamInfoS = [.. teams];
        }

        static OfficialPvPteamMemberData MemberOf(GuildMemberInfo member) =>
            new() { char_no = member.charactor_no, charName = member.name, level = member.lv, featureNo = member.job_no };

        /// <summary>
        /// A player without a guild, or whose guild gets no answer, is refused, as own then stays
        /// null.
        /// </summary>
        IEnumerator CheckGuild(Action<bool> dest)
        {
            GuildInfoGetRespons? own = null;
            if (PlayerController.inst.guildNo is > 0 and var guildNo)
                yield return GuildInfoRespons(guild => own = guild, guildNo);
            dest(own is not null && pvpElement.AdmitsGuild(own.info.lv));
        }

        IEnumerator FetchOwn(Action<OffisialPvPGetTeaminfoResponse> dst)
        {
            OffisialPvPGetTeaminfoResponse? team = null;
            yield return ServerAPI.OfficialTournamentGuildInfo(answer => team = answer, no);
            // The ID is 0 if the guild has not entered. There is no guild to look up then, but the
            // answer is still passed on.
            if (team is { infoS.team_no: > 0 })
                yield return GuildInfoRespons(guild => Describe(team, guild), team.infoS.team_no);
            if (team is not null)
                dst(team);
        }

        /// <summary>
        /// Starts from a team that has only its ID, so that dst is called even if the guild cannot
        /// be loaded.
        /// </summary>
        IEnumerator FetchOther(int teamNo, Action<OffisialPvPGetTeaminfoResponse> dst)
        {
            var team = new OffisialPvPGetTeaminfoResponse();
            team.infoS.team_no = teamNo;
            GuildInfoGetRespons? found = null;
            // The assignment inside the call keeps the guild for the check below.
            yield return GuildInfoRespons(guild => Describe(team, found = guild), teamNo);
            // Guilds that no longer exist are shown by the name under which they took part.
            if (found is { info.enable: false })
                yield return ServerAPI.OfficialTournamentTeamInfo(answer => team = answer.infoS.team_no > 0 ? answer : team, no, teamNo);
            dst(team);
        }

        /// <summary>
        /// Overwrites name, leader and member count with the guild's current values; without a
        /// guild the team stays as it was.
        /// </summary>
        static void Describe(OffisialPvPGetTeaminfoResponse team, GuildInfoGetRespons? guild)
        {
            if (guild is null)
                return;
            team.infoS.team_name = guild.info.name;
            team.infoS.leader_no = guild.info.leader_no;
            team.infoS.leader_name = guild.guild_master_info.name;
            team.infoS.member_num = guild.member_infoS!.Length;
        }
    }
}
