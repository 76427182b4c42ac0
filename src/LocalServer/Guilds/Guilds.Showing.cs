using static GuildSkillElement.SkillKind;

namespace LocalServer;

// Information about guilds that every player may see.
public sealed partial class Guilds
{
    void RegisterShowing()
    {
        OnPlayer<GuildInfoGetRequest>((player, request) => player.Session.Send(Show(player, request)));
        OnPlayer<GuildPermissionGetRequest>((player, request) =>
        {
            var no = request.charactor_no > 0 ? request.charactor_no : player.Character.No;
            player.Session.Send(Of(no) is { } guild && guild.Find(no) is { } member
                ? new GuildPermissionGetRespons { guild_no = guild.Id, permission_scout = member.IsScout, permission_garage = member.HasGarage } : new());
        });
    }

    // The response repeats the requested guild ID even if there is no such guild, because clients use it to match responses to requests.
    GuildInfoGetRespons Show(Player player, GuildInfoGetRequest request)
    {
        if ((request.guild_no > 0 ? Find(request.guild_no) : Of(player.Character)) is not { } guild)
            return new() { info = new() { guild_no = request.guild_no } };
        return new()
        {
            info = new()
            {
                enable = true, guild_no = guild.Id, name = guild.Name, lv = guild.Level, leader_no = guild.Master.No, message = guild.Notice,
                garage_lv = guild.LevelOf(GARAGE), extend_member_lv = guild.LevelOf(CAPACITY_EXPANSION), ability_power_lv = guild.LevelOf(GUILD_POWER),
                ability_guard_lv = guild.LevelOf(GUILD_GUARD), ability_dex_lv = guild.LevelOf(DEX_UP), ability_int_lv = guild.LevelOf(INT_UP),
                ability_men_lv = guild.LevelOf(MEN_UP), ability_mhp_lv = guild.LevelOf(MHP_UP), ability_msp_lv = guild.LevelOf(MSP_UP),
                ability_facility_lv = guild.LevelOf(FACILITY), ability_gardian_lv = guild.LevelOf(GUARDIAN),
                deliveryPoint = guild.Points, guild_inspection = Server.Get<Powers>().Of(guild), create_date = guild.Created.ToUnixTimeSeconds(),
                cdn_dir = guild.PictureFolder, merge_request_enable = guild.TakesGuilds,
            },
            member_infoS = request.include_member ? [.. MembersOf(guild).Select(entry => Show(entry.member, entry.character))] : [],
        };
    }

    GuildMemberInfo Show(GuildMember member, Character character) => new()
    {
        charactor_no = character.No, name = character.Name, lv = character.Level, job_no = character.Job, job_lv = character.JobLevel,
        permission_scout = member.IsScout, permission_garage = member.HasGarage ? 1 : 0,
        login_active = Server.Presence.IsThere(character.No), login_channel = character.Channel, sub_leader_flg = (int)member.Rank,
        login_date = character.LastVisit.LocalDateTime, total_payment = member.Paid, autohunt_flag = Server.World.Find(character.No)?.AutoFlag ?? 0,
        join_date = member.Joined.LocalDateTime,
    };
}
