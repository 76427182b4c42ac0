using System.Globalization;
using System.Text;

namespace GELM;

// What a number says, and in which colours. The first colour of each kind is for hits of the own player.
public partial class DamageView
{
    const long damageDigitK = 1000, damageDigitM = 1000000;

    static readonly StringBuilder damageTextBuilder = new();

    [Bound] public Color ToOwnDamageColor_Own = new(0.7058824f, 0.0627451f, 0), ToOwnDamageColor_Other = new(0.7058824f, 0.0627451f, 0);
    [Bound] public Color ToEnemyDamageColor_Own = Color.White, ToEnemyDamageColor_Other = Color.White;
    [Bound] public Color CriticalColor_Own = Color.White, CriticalColor_Other = Color.White;
    [Bound] public Color HealColor_Own = new(0.49019608f, 0.77254903f, 0), HealColor_Other = new(0.49019608f, 0.77254903f, 0);

    /// <summary>What lies behind the number of a critical hit, and of a critical healing.</summary>
    [Bound] Sprite _damageCriticalSprite = null!, _healCreaticalSprite = null!;

    static Config.UIConfig Settings => SceneManager.inst.uiConfig;

    public Color GetColor(DamageInfo info)
    {
        var isOwnAttack = IsOwnAttack(info.response);
        // Elements that are strong enough to matter have colours of their own.
        if (Settings.damageElementColor && (isOwnAttack || info.target.IsOwnPC) && info.response.atkElementNo / 10 + 1 > 10)
            return CommonUtilBase.GetElementDamageColor((ElementType)info.response.atkElementNo, isOwnAttack);
        return info.damageType switch
        {
            DamageType.Heal => isOwnAttack ? HealColor_Own : HealColor_Other,
            DamageType.ToOwnDamage => isOwnAttack ? ToOwnDamageColor_Own : ToOwnDamageColor_Other,
            _ => isOwnAttack ? ToEnemyDamageColor_Own : ToEnemyDamageColor_Other,
        };
    }

    public Sprite? GetBackgroundSprite(bool isCritical, DamageType type) =>
        !isCritical ? null : type == DamageType.Heal ? _healCreaticalSprite : _damageCriticalSprite;

    static string TextOf(HitSkillResponsePacket response)
    {
        var value = Math.Abs(response.inDamage);
        damageTextBuilder.Clear();
        if (response.inDamage < 0 && Settings.damageElementColor)
            damageTextBuilder.Append('+');
        if (value < damageDigitK || !Settings.damageAbbreviationShow)
            damageTextBuilder.Append(value);
        else
        {
            var (unit, letter) = value >= damageDigitM ? (damageDigitM, 'M') : (damageDigitK, 'K');
            // Cut, not rounded: nobody shall read more than was done.
            damageTextBuilder.Append(CultureInfo.InvariantCulture, $"{value / unit}.{value % unit * 10 / unit}{letter}");
        }
        return damageTextBuilder.ToString();
    }
}
