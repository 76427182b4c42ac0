using static ServerApiResult;

namespace LocalServer;

// Applications of players to guilds. A player can apply to only one guild at a time, and has to read the result before applying again.
public sealed partial class Guilds
{
    void RegisterApplications()
    {
        OnPlayer<GuildApplicationSetRequest>((player, request) =>
            Answer<GuildApplicationSetRespons>(player, request.enable ? Apply(player, request.guild_no) : Withdraw(player.Character)));
        OnPlayer<GuildApplicationGetRequest>((player, _) => player.Session.Send(ApplicationOf(player.Character.No) is { } application
            ? new GuildApplicationGetRespons
            {
                enable = application.IsAdmitted is null, guild_no = (int)application.Guild, last_result = application.IsAdmitted,
            }
            : new()));
        OnPlayer<GuildApplicationListRequest>((player, _) => player.Session.Send(new GuildApplicationListRespons
        {
            infoS = ScoutedBy(player.Character) is not { } guild ? [] : [.. _applications.All
                .Where(application => application.Guild == guild.No && application.IsAdmitted is null)
                .Select(application => Server.Characters.Find(application.Character)).OfType<Character>().Take(byte.MaxValue)
                .Select(applicant => new GuildApplicationListRespons.GuildApplicationInfo
                {
                    charactor_no = applicant.No, name = applicant.Name, lv = applicant.Level, job_no = applicant.Job, job_lv = applicant.JobLevel,
                })],
        }));
        OnPlayer<GuildApplicationRefuseRequest>((player, request) =>
            Answer<GuildApplicationRefuseRespons>(player, Refuse(player.Character, request.charactor_no)));
        // Notifies members who may recruit of applications that arrived while they were offline.
        Server.Presence.Arrived += player =>
        {
            if (!player.IsBeginning || ScoutedBy(player.Character) is not { } guild)
                return;
            foreach (var application in _applications.All.Where(application => application.Guild == guild.No && application.IsAdmitted is null))
                Server.Presence.Notify(player.Character.No, "notify_guild_application", Server.Characters.Find(application.Character)?.Name);
        };
    }

    GuildApplication? ApplicationOf(int characterNo) => _applications.All.FirstOrDefault(application => application.Character == characterNo);

    /// <summary>Guild for which a character may recruit members.</summary>
    public Guild? ScoutedBy(Character character) => Of(character) is { } guild && guild.Find(character.No)!.IsScout ? guild : null;

    ServerApiResult Apply(Player player, int guildNo)
    {
        var applicant = player.Character;
        if (Of(applicant) is not null)
            return GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD;
        if (ApplicationOf(applicant.No) is { } earlier)
        {
            if (earlier.IsAdmitted is null)
                return GAMEAPIRESULT_USER_DUPLICATE_ENTRY;
            _applications.Remove(earlier);
        }
        if (Find(guildNo) is not { Recruit.Amount: > 0 } guild || RoomIn(guild) < 1)
            return GAMEAPIRESULT_RECRUITMENT_STATE;
        if (!GuildRecruits.TakesLevel(guild, player) || !GuildRecruits.TakesPower(guild, player))
            return GAMEAPIRESULT_RECRUITMENT_CONDITION;
        // If a recruiting member has blocked the applicant, the application is refused without notifying the guild. The applicant reads the
        // refusal after the next change of maps.
        int[] scouts = [.. guild.Members.Where(member => member.IsScout).Select(member => member.No)];
        var isBlocked = scouts.Any(no => Server.Characters.Find(no)?.BlackList.Contains(applicant.No) == true);
        _applications.Add(new() { Guild = guild.No, Character = applicant.No, IsAdmitted = isBlocked ? false : null });
        if (!isBlocked)
            Server.Presence.Notify(scouts, "notify_guild_application", applicant.Name);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Withdraw(Character applicant)
    {
        if (ApplicationOf(applicant.No) is not { } application)
            return GAMEAPIRESULT_APPLICATION_STATE;
        _applications.Remove(application);
        return application.IsAdmitted is null ? GAMEAPIRESULT_OK : GAMEAPIRESULT_APPLICATION_STATE;
    }

    ServerApiResult Admit(Character scout, int no)
    {
        if (ScoutedBy(scout) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        return ApplicationTo(guild, no) is not null && Server.Characters.Find(no) is { } newcomer ? Join(guild, newcomer) : GAMEAPIRESULT_APPLICATION_STATE;
    }

    ServerApiResult Refuse(Character scout, int no)
    {
        if (ScoutedBy(scout) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (ApplicationTo(guild, no) is not { } application)
            return GAMEAPIRESULT_APPLICATION_STATE;
        Decide(application, isAdmitted: false);
        return GAMEAPIRESULT_OK;
    }

    GuildApplication? ApplicationTo(Guild guild, int no) => ApplicationOf(no) is { IsAdmitted: null } application && application.Guild == guild.No ? application : null;

    /// <summary>
    /// Settles the applications of a character that has joined a guild: an application to this guild is accepted, any other is withdrawn.
    /// </summary>
    void Settle(Character newcomer, Guild guild)
    {
        if (ApplicationTo(guild, newcomer.No) is { } application)
            Decide(application, isAdmitted: true);
        else
            Withdraw(newcomer);
    }

    void Decide(GuildApplication application, bool isAdmitted)
    {
        application.IsAdmitted = isAdmitted;
        _applications.Save(application);
        // Tells the client of a refused player to request the result. The client of an accepted player requests it when the player has
        // joined.
        if (!isAdmitted)
            Renew(application.Character);
    }
}
