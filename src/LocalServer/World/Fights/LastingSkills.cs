using static LerningSkillLoadResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Skills that work automatically. Some are always active. Others can be switched on, one at a time, and run for a limited number of
/// seconds, which recharge while the skill is off. In towns no seconds are used up.
/// </summary>
public sealed class LastingSkills : Feature
{
    public LastingSkills(Server server) : base(server)
    {
        server.Get<Bonuses>().Add((character, sum) =>
        {
            foreach (var command in Working(character).SelectMany(skill => server.Skills.Facts(skill.charge0_normal_skill_id)?.Script ?? []))
                Afflictions.Add(sum, command.Word, command.Number(0) / 100);
        });
        OnPlayer<LerningSkillUseRequest>((player, request) =>
        {
            var result = Switch(player.Character, request.skillitem_no, request.enable);
            Answer<LerningSkillUseResponse>(player, result);
            if (result == GAMEAPIRESULT_OK)
                player.ShowStatus();
        });
    }

    /// <summary>Remaining seconds of the skill that was switched on last, in the format used in messages.</summary>
    public static ChargeInfo[] Charge(Character character, Server server) => character.Lasting is not { } skill ? []
        : [new() { skillitem_no = skill.No, enable = skill.IsOn, charged_milliseconds = (int)(1000 * Breath(skill, server)) }];

    /// <summary>Uses up seconds of the active skill. Switches it off if none are left or the character has changed its job.</summary>
    public static void Tick(Player player, double seconds)
    {
        var character = player.Character;
        var server = player.Session.Server;
        if (character.Lasting is not { IsOn: true } skill)
            return;
        if (player.Field.Rules is not { isLobby: true })
        {
            skill.Breath -= seconds;
            player.IsUnsaved = true;
        }
        if (skill.Breath > 0 && server.Skills.IsAtHand(character, skill.No))
            return;
        if (skill.Breath <= 0)
            server.Presence.Notify(character.No, "notify_skill_rests", skill.No);
        skill.IsOn = false;
        skill.Breath = Math.Max(skill.Breath, 0);
        skill.Rests = server.Now;
        server.Characters.Save(character);
        player.ShowStatus();
    }

    ServerApiResult Switch(Character character, int no, bool isOn)
    {
        if (Server.Tables.skillItemData.Find(no) is not { IsManualPassive: true } || !Server.Skills.IsAtHand(character, no))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var breath = character.Lasting is { } last ? Breath(last, Server) : Longest(Server);
        if (isOn && breath < 1 || !isOn && character.Lasting is not { IsOn: true } || !isOn && character.Lasting!.No != no)
            return GAMEAPIRESULT_INVAILD_STATE;
        character.Lasting = new() { No = no, IsOn = isOn, Breath = breath, Rests = Server.Now };
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Lasting skills that are active now. Only the highest level of each skill counts.</summary>
    IEnumerable<SkillItemElement> Working(Character character)
    {
        var known = Server.Skills.AtHand(character).ToHashSet();
        var items = Server.Tables.skillItemData;
        return known.Select(no => items.Find(no)).OfType<SkillItemElement>()
            .Where(skill => skill.trigger == SkillItemElement.SkillTrigger.PASSIVE
                || skill.IsManualPassive && character.Lasting is { IsOn: true } lasting && lasting.No == skill.skill_item_no)
            .Where(skill => !items.FindNextLevelSkill(skill).Exists(next => known.Contains(next.skill_item_no)));
    }

    /// <summary>Seconds for which the skill could run if it were switched on now.</summary>
    static double Breath(LastingSkill skill, Server server)
    {
        if (skill.IsOn)
            return skill.Breath;
        var longest = Longest(server);
        var whole = server.Tables.constData.refreshSkillChargeTimeMax;
        return Math.Clamp(skill.Breath + (server.Now - skill.Rests).TotalSeconds * longest / Math.Max(whole, 1), 0, longest);
    }

    static int Longest(Server server) => server.Tables.constData.refreshSkillRestTimeMax;
}
