using FieldPlayerControllerInfo;

namespace LocalServer;

// The words of scripts that last, and how clients hear of each.
public sealed partial class Afflictions
{
    const string Poison = "poison", Sleep = "sleep", Regeneration = "Regene", BrokenArmour = "armor_break", Speed = "upSpeedRate", AttackSpeed = "upAttackSpeedRate";

    delegate void Tell(ref ConditionInfo info, float seconds);

    /// <summary>Chance in percent, then seconds.</summary>
    static readonly Dictionary<string, Tell> Conditions = new()
    {
        ["stun"] = (ref info, seconds) => info.stun_restTime = seconds,
        [Sleep] = (ref info, seconds) => info.sleep_restTime = seconds,
        ["stop"] = (ref info, seconds) => info.stop_restTime = seconds,
        ["silence"] = (ref info, seconds) => info.silence_restTime = seconds,
        [Poison] = (ref info, seconds) => info.poison_restTime = seconds,
    };

    /// <summary>Percent, then seconds; the own player sees an icon for each.</summary>
    static readonly Dictionary<string, BuffIconElement.Target> Values = new()
    {
        ["upAtkRate"] = BuffIconElement.Target.ATK,
        ["upMagAtkRate"] = BuffIconElement.Target.MATK,
        ["upDefRate"] = BuffIconElement.Target.DEF,
        ["upMagDefRate"] = BuffIconElement.Target.MDEF,
        [Speed] = BuffIconElement.Target.SPEED,
        [AttackSpeed] = BuffIconElement.Target.ATTACK_SPEED,
    };

    static bool IsKnown(string word) => Conditions.ContainsKey(word) || Values.ContainsKey(word) || word is Regeneration or BrokenArmour;

    /// <summary>Adds what a word raises, or lowers, to a sum of bonuses.</summary>
    public static void Add(BuffAffectInfo sum, string word, float share)
    {
        switch (word)
        {
            case "upAtkRate": sum.addPhyDamageUpRate += share; break;
            case "upMagAtkRate": sum.addMagDamageUpRate += share; break;
            case "upDefRate": sum.addDefRate += share; break;
            case "upMagDefRate": sum.addMagDefRate += share; break;
            case Speed: sum.addMoveSpeedRate += share; break;
            case AttackSpeed: sum.addAttackSpeedRate += share; break;
            case BrokenArmour: (sum.addDefRate, sum.addMagDefRate) = (sum.addDefRate - share, sum.addMagDefRate - share); break;
        }
    }

    CharConditionPacket ConditionNews(double now)
    {
        var news = new CharConditionPacket { seatNo = owner.Seat };
        foreach (var (word, entry) in running)
        {
            if (Conditions.TryGetValue(word, out var tell))
                tell(ref news.info, (float)(entry.End - now));
        }
        return news;
    }

    CharBufPacket ValueNews(double now) => new()
    {
        seatNo = owner.Seat,
        info = new()
        {
            speed_restTime = Rest(Speed, now), speed_val = Share(Speed),
            attackSpeed_restTime = Rest(AttackSpeed, now), attackSpeed_val = Share(AttackSpeed),
            armorRate_restTime = Rest(BrokenArmour, now), armorRate_val = -Share(BrokenArmour),
            regene_restTime = Rest(Regeneration, now),
        },
    };

    float Rest(string word, double now) => running.TryGetValue(word, out var entry) ? (float)(entry.End - now) : 0;
}
