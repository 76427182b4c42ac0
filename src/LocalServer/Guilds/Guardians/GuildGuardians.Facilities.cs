using GELM;
using static GuildGuardianFacilityElement;
using static ServerApiResult;

namespace LocalServer;

// Facilities that strengthen all guardians of a guild. They grow with the items that members deliver.
public sealed partial class GuildGuardians
{
    void RegisterFacilities()
    {
        OnPlayer<GuildGuardianGetFacilityInfoRequest>((player, _) => player.Session.Send(new GuildGuardianGetFacilityInfoResponse
        {
            infoS = _guilds.Of(player.Character) is { } guild ? StepsOf(guild) : [],
        }));
        OnPlayer<GuildGuardianFacilityUpRequest>((player, request) => Answer<GuildGuardianFacilityUpResponse>(player, Improve(player, request)));
    }

    public GuildGuardianFacilityBuffData BuffOf(Guild guild) => new(StepsOf(guild), Server.Tables);

    /// <summary>
    /// Current upgrade step of each facility. A facility that has not reached the first step is sent with that step, because clients could
    /// not show its experience otherwise.
    /// </summary>
    FacilityData[] StepsOf(Guild guild) =>
    [
        .. from facility in guild.Facilities
           let step = OpenSteps(guild, facility.Key).LastOrDefault(step => step.exp_long <= facility.Value)
               ?? Server.Tables.guildGuardianFacilityData.GetListFromType(facility.Key).FirstOrDefault()
           where step is not null
           select new FacilityData { facility_no = step.no, exp_long = facility.Value },
    ];

    /// <summary>Upgrade steps that a facility may reach at the guild's current level, in order.</summary>
    IEnumerable<GuildGuardianFacilityElement> OpenSteps(Guild guild, eType type) => Server.Tables.guildGuardianFacilityData.GetListFromType(type)
        .TakeWhile(step => guild.Level >= step.rank && guild.LevelOf(step.check_skill_type) >= step.check_skill_lv);

    ServerApiResult Improve(Player player, GuildGuardianFacilityUpRequest request)
    {
        if (_guilds.Of(player.Character) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (!Keeps(guild) || request.num < 1 || request.type.Distinct().Count() > 1)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (FindAll(player, request.item_uid.Zip(request.amout)) is not { } piles)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        var type = (eType)request.type[0];
        var worth = Server.Tables.guildGuardianFacilityExpData.Find(type).ToDictionary(item => item.item_no, item => item.GetExp(type));
        if (piles.Exists(part => !worth.ContainsKey(part.pile.No)))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var exp = guild.Facilities.GetValueOrDefault(type);
        var most = OpenSteps(guild, type).LastOrDefault()?.exp_long ?? 0;
        var result = Give(player, guild, piles, (item, offered) =>
        {
            var count = (int)Math.Clamp((most - exp + worth[item] - 1) / worth[item], 0, offered);
            exp += (long)worth[item] * count;
            return count;
        }, _ => guild.Facilities[type] = exp);
        _guilds.Recalculate(guild);
        return result;
    }
}
