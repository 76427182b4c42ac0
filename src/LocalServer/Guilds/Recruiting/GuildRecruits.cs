using static GuildRecruitListRespons;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets guilds advertise for new members.</summary>
public sealed class GuildRecruits : Feature
{
    const int MostInRecruit = 1024;
    const int MostPolicies = 5;
    const int MostRecommended = 10;

    readonly Guilds _guilds;

    public GuildRecruits(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<GuildRecruitSetRequest>((player, request) => Answer<GuildRecruitSetRespons>(player, Look(player.Character, request)));
        OnPlayer<GuildRecruitGetRequest>((player, request) =>
            player.Session.Send(Show((request.guild_no > 0 ? _guilds.Find(request.guild_no) : _guilds.Of(player.Character))?.Recruit ?? new())));
        OnPlayer<GuildRecruitListRequestOrder>((player, request) =>
            List(player, Looking().Where(guild => (!request.need_level_check || TakesLevel(guild, player))
                && (!request.need_fight_power_check || TakesPower(guild, player))), request.start_index));
        OnPlayer<GuildRecruitListRequest>((player, request) => List(player, Looking().Where(guild => guild.No >= request.start_guild_no), 0));
        OnPlayer<GuildRecruitListRecommended>((player, _) => player.Session.Send(new GuildRecruitListRecommendedRespons
        {
            infoS = [.. Looking().Where(guild => TakesLevel(guild, player) && TakesPower(guild, player)).Take(MostRecommended).Select(Describe)],
        }));
    }

    static void List(Player player, IEnumerable<Guild> looking, int start)
    {
        Guild[] found = [.. looking.Skip(Math.Max(start, 0)).Take(byte.MaxValue + 1)];
        player.Session.Send(new GuildRecruitListRespons { infoS = [.. found.Take(byte.MaxValue).Select(Describe)], exist_next = found.Length > byte.MaxValue });
    }

    /// <summary>Guilds that are looking for members and can accept more.</summary>
    IEnumerable<Guild> Looking() => _guilds.All.Where(guild => guild.Recruit.Amount > 0 && _guilds.RoomIn(guild) > 0);

    public static bool TakesLevel(Guild guild, Player player) => player.Character.Level >= guild.Recruit.MinLevel && player.Character.Level <= guild.Recruit.MaxLevel;

    public static bool TakesPower(Guild guild, Player player) => player.Status.inspection >= guild.Recruit.MinPower && player.Status.inspection <= guild.Recruit.MaxPower;

    ServerApiResult Look(Character scout, GuildRecruitSetRequest request)
    {
        if (_guilds.ScoutedBy(scout) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        var recruit = guild.Recruit;
        var wasLooking = recruit.Amount > 0;
        if (request.amount > 0)
        {
            if (_guilds.RoomIn(guild) < 1)
                return GAMEAPIRESULT_TOO_MANY_AMOUNT;
            if (request.policy is < 0 or >= MostPolicies || request.lv_min > request.lv_max || request.min_fight_power > request.max_fight_power)
                return GAMEAPIRESULT_RECRUITMENT_CONDITION;
            recruit.MinLevel = request.lv_min;
            recruit.MaxLevel = request.lv_max;
            recruit.MinPower = request.min_fight_power;
            recruit.MaxPower = request.max_fight_power;
            recruit.Policy = request.policy;
            recruit.Message = _guilds.Clean(request.message, MostInRecruit, permitNewLine: true);
        }
        recruit.Amount = Math.Min(request.amount, _guilds.RoomIn(guild));
        _guilds.Save(guild);
        if (wasLooking != recruit.Amount > 0)
            _guilds.Notify(guild, wasLooking ? "notify_guild_recruit_stop" : "notify_guild_recruit_start", scout.Name);
        return GAMEAPIRESULT_OK;
    }

    static GuildRecruitInfo Describe(Guild guild) => new()
    {
        guild_no = guild.Id, name = guild.Name, lv = guild.Level, message = guild.Recruit.Message, amount = guild.Recruit.Amount,
        min_lv = guild.Recruit.MinLevel, max_lv = guild.Recruit.MaxLevel, guild_master_no = guild.Master.No, policy = guild.Recruit.Policy,
        min_fight_power = guild.Recruit.MinPower, max_fight_power = guild.Recruit.MaxPower,
    };

    static GuildRecruitGetRespons Show(GuildRecruit recruit) => new()
    {
        is_recruit = recruit.Amount > 0, amount = recruit.Amount, lv_min = recruit.MinLevel, lv_max = recruit.MaxLevel, message = recruit.Message,
        policy = recruit.Policy, min_fight_power = recruit.MinPower, max_fight_power = recruit.MaxPower,
    };
}
