using static GuildSkillElement;
using static GuildSkillElement.SkillKind;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Skills that guilds learn for guild points, and their effects on members.</summary>
public sealed class GuildSkills : Feature
{
    const int SecondsOfHour = 3600;

    readonly Guilds _guilds;

    public GuildSkills(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<LerningGuildSkillRequest>((player, request) => Answer<LerningGuildSkillRespons>(player, Learn(player.Character, request.skill_no)));
        OnPlayer<GuildSkillUseRequest>((player, request) => Answer<GuildSkillUseResponse>(player, Use(player.Character, request.skill_no, request.enable_time)));
        OnPlayer<GuildSkillListRequest>((player, _) => player.Session.Send(new GuildSkillListResponse
        {
            infoS = _guilds.Of(player.Character) is not { } guild ? [] : [.. guild.Skills.Select(skill => Server.Tables.guildSkillData.Find(skill.Key, skill.Value))
                .Where(skill => skill?.skill_type == SkillType.Active).Select(skill => Describe(guild, skill!))],
        }));
        // When guilds merge, the full price of active skills is refunded, however little time they have left.
        _guilds.Merging += (guest, _) => guest.Points += guest.Running.Where(running => running.Value.Until > Server.Now)
            .Sum(running => Server.Tables.guildSkillData.Find(running.Key) is { } skill ? PriceOf(skill, running.Value.Counted) : 0);
        Server.Get<Bonuses>().Add((character, sum) =>
        {
            foreach (var (_, skill) in SkillsFor(character, isPassive: true))
                AddTo(sum, skill.effect_kind, skill.effect_value);
        });
        Server.Get<Bonuses>().Add((character, sum) =>
        {
            foreach (var (guild, skill) in SkillsFor(character, isPassive: false))
            {
                if (guild.Running.TryGetValue(skill.skill_no, out var running) && running.Until > Server.Now)
                    AddTo(sum, skill.effect_kind, GuildSkillUtil.IsNewVersion(skill) ? skill.effect_valueToFloat * running.Counted : skill.effect_value);
            }
        }, passes: true);
    }

    IEnumerable<(Guild guild, GuildSkillElement skill)> SkillsFor(Character character, bool isPassive)
    {
        if (_guilds.Of(character) is not { } guild)
            yield break;
        foreach (var (kind, level) in guild.Skills)
        {
            if (Server.Tables.guildSkillData.Find(kind, level) is { } skill && skill.skill_type == SkillType.Passive == isPassive)
                yield return (guild, skill);
        }
    }

    static void AddTo(BuffAffectInfo sum, SkillKind kind, float value)
    {
        var whole = (int)value;
        var share = value * 0.01f;
        switch (kind)
        {
            case GUILD_POWER:
                sum.addAtkToPlayer += whole;
                sum.addAtkToMob += whole;
                sum.addMatkToPlayer += whole;
                sum.addMatkToMob += whole;
                break;
            case GUILD_GUARD:
                sum.addDefToPlayer += whole;
                sum.addDefToMob += whole;
                sum.addMdefToPlayer += whole;
                sum.addMdefToMob += whole;
                break;
            case DEX_UP or AC_DEX_UP: sum.addDex += whole; break;
            case INT_UP or AC_INT_UP: sum.addInt += whole; break;
            case MEN_UP or AC_MEN_UP: sum.addMen += whole; break;
            case AC_STR_UP: sum.addStr += whole; break;
            case AC_VIT_UP: sum.addVit += whole; break;
            case MHP_UP: sum.addMHP += whole; break;
            case MSP_UP: sum.addMSP += whole; break;
            case AC_EXP_UP or AC_VAR_EXP: sum.addExpRate += share; break;
            case AC_JEXP_UP: sum.addJobExpRate += share; break;
            case AC_DROP_UP: sum.addItemDropRate += share; break;
            case AC_VAR_MOB2:
                sum.addPhyDamageUpRate += share;
                sum.addMagDamageUpRate += share;
                break;
            case AC_VAR_PC: sum.addPlayerAtkRate += share; break;
            case AC_VAR_PC2: sum.addPlayerDefRate += share; break;
            case AC_VAR_MOB: sum.addSellBonusRate += share; break;
            case AC_VAR_ST:
                sum.addStr += whole;
                sum.addInt += whole;
                sum.addVit += whole;
                sum.addMen += whole;
                sum.addDex += whole;
                break;
        }
    }

    ServerApiResult Learn(Character own, int skillNo)
    {
        if (_guilds.LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Tables.guildSkillData.Find(skillNo) is not { } skill || skill.effect_level != guild.LevelOf(skill.effect_kind) + 1)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (guild.Level < skill.learn_guild_lv)
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (guild.Points < skill.cost_point)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        // If an active skill is raised to the next level, it stays active and has the new effect at once.
        if (Server.Tables.guildSkillData.Find(skill.effect_kind, skill.effect_level - 1) is { } before && guild.Running.Remove(before.skill_no, out var running))
            guild.Running[skillNo] = running;
        guild.Skills[skill.effect_kind] = skill.effect_level;
        _guilds.Spend(guild, skill.cost_point);
        _guilds.Recalculate(guild);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Use(Character own, int skillNo, int seconds)
    {
        if (_guilds.LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Tables.guildSkillData.Find(skillNo) is not { skill_type: SkillType.Active } skill || skill.effect_level != guild.LevelOf(skill.effect_kind))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // If two members activate the skill at the same time, the guild pays only once.
        if (guild.Running.TryGetValue(skillNo, out var running) && running.Until > Server.Now)
            return GAMEAPIRESULT_INVAILD_STATE;
        var hours = GuildSkillUtil.GetGuildSkillEnableTimeList(Server.Tables);
        if (hours.Count > 0 ? !hours.Contains(seconds / SecondsOfHour) || seconds % SecondsOfHour != 0 : seconds != 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var there = guild.Members.Count(member => Server.Presence.IsThere(member.No));
        if (there < skill.available_loguin_num)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        var counted = GuildSkillUtil.IsLoginNumUseSkill(skill) ? there : guild.Members.Count;
        var cost = PriceOf(skill, counted);
        if (guild.Points < cost)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        guild.Running[skillNo] = new(Server.Now.AddSeconds(seconds > 0 ? seconds : skill.effect_time), counted);
        _guilds.Spend(guild, cost);
        _guilds.Recalculate(guild);
        Server.Presence.Notify(guild.Members.Select(member => member.No).Where(no => no != own.No), "notify_guild_skill", skillNo);
        return GAMEAPIRESULT_OK;
    }

    static long PriceOf(GuildSkillElement skill, int counted) =>
        GuildSkillUtil.IsNewVersion(skill) ? GuildSkillUtil.GetSkillUseDP(skill, counted) : skill.use_cost_point;

    GuildSkillInfo Describe(Guild guild, GuildSkillElement skill)
    {
        var running = guild.Running.GetValueOrDefault(skill.skill_no);
        return new()
        {
            skill_no = skill.skill_no, member_cnt = running?.Counted ?? 0,
            rest_ms = running is null ? 0 : (int)Math.Clamp((running.Until - Server.Now).TotalMilliseconds, 0, int.MaxValue),
        };
    }
}
