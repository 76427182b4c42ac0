using static BuffExElement;
using static BuffIconElement;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Temporary boosts from achievements. Of each kind, only the most recent one counts.</summary>
    public Dictionary<Target, DeedBoost> Boosts = [];
}

/// <param name="Amount">Points added to each status value, or percent for other boosts.</param>
/// <param name="End">Moment at which the boost ends.</param>
public sealed record DeedBoost(int Amount, DateTimeOffset End);

/// <summary>Temporary boosts for completing an achievement: more experience, a higher drop rate or better status values.</summary>
public static class DeedBoosts
{
    public static void Give(Character character, AchievementElement deed, Server server)
    {
        if (AchievementBoost.Parse(deed.buff) is { } boost)
            character.Boosts[boost.Target] = new(boost.Amount, server.Now + boost.Length);
    }

    public static void AddTo(BuffAffectInfo sum, Character character, Server server)
    {
        var exp = Of(character, Target.EXP, server);
        var drop = Of(character, Target.DROP, server);
        var status = Of(character, Target.ALL_STATUS, server);
        sum.addExpRate += exp.amount / 100f;
        sum.addJobExpRate += exp.amount / 100f;
        sum.addItemDropRate += drop.amount / 100f;
        sum.addStr += status.amount;
        sum.addInt += status.amount;
        sum.addVit += status.amount;
        sum.addMen += status.amount;
        sum.addDex += status.amount;
    }

    /// <summary>Adds the boosts to the client's summary, which shows their amount and the remaining time of the longest one.</summary>
    public static CharSpecialBonusInfo AddTo(CharSpecialBonusInfo info, Character character, Server server)
    {
        var exp = Of(character, Target.EXP, server);
        var drop = Of(character, Target.DROP, server);
        var status = Of(character, Target.ALL_STATUS, server);
        info.expup_val += exp.amount;
        info.expup_rest_sec = Math.Max(info.expup_rest_sec, exp.rest);
        info.dropup_val += drop.amount;
        info.dropup_rest_sec = Math.Max(info.dropup_rest_sec, drop.rest);
        info.statusup_val += status.amount;
        info.statusup_rest_sec = Math.Max(info.statusup_rest_sec, status.rest);
        return info;
    }

    /// <summary>
    /// Describes the boosts for the list of temporary effects. For each boost, the client shows the name of an item with the same effect;
    /// no player owns these items.
    /// </summary>
    public static IEnumerable<BuffExInfo> Describe(Character character, Server server)
    {
        foreach (var (target, (amount, end)) in character.Boosts)
        {
            var type = target switch { Target.EXP => BuffExEffectType.Exp, Target.DROP => BuffExEffectType.Drop, _ => BuffExEffectType.Str };
            var rest = (int)(end - server.Now).TotalSeconds;
            if (rest > 0 && server.Tables.itemData.values.FirstOrDefault(thing => thing.itemsubKind == ItemElement.NewItemSubKind.BILLING_BUFF
                && server.Tables.buffExData.Find(thing.generalValue1).Exists(effect => effect.effect_type == type && effect.effect_value == amount)) is { } name)
                yield return new() { id = name.generalValue1, item_no = name.itemNo, time_abs_end = rest };
        }
    }

    static (int amount, float rest) Of(Character character, Target target, Server server) =>
        character.Boosts.GetValueOrDefault(target) is { } boost && boost.End > server.Now ? (boost.Amount, (float)(boost.End - server.Now).TotalSeconds) : default;
}
