/*
 * Gives the limits of the rune case and writes the server's totals as text, one bonus per line
 * under a heading. One method covers the runes themselves and the other the beads. Both build
 * their text with a local Add function, but the two differ in who writes the sign: for runes Add
 * puts the plus, for beads the number format does. Values must be passed accordingly, or the sign
 * is doubled or lost.
 */
using System.Text;
using static CaseFormat;
using static StringTable.TableData;

/// <summary>Rules of the rune case. Runes in it make their owner stronger.</summary>
public static class CrystalCaseUtil
{
    /// <summary>
    /// Read anew at each use, so no copy of the constants is kept here.
    /// </summary>
    static ConstData Constants => GlobalResources.instance.constData;

    public static int GetCrystalCaseReleaseLv() => Constants.caseReleaseLv("Crystal");
    public static int GetCrystalCaseLimitExtend() => Constants.crystalCaseExtendMax;
    public static int GetCrystalCaseLimitEquipLv() => Constants.crystalCaseLimitEquipLv;
    /// <summary>
    /// Without a player the level is null, and a comparison with null is false. Unlike the
    /// protection case, a rebirth makes no difference here.
    /// </summary>
    public static bool CrystalCaseEnableCheck() => PlayerController.inst?.playerStatus.level >= GetCrystalCaseReleaseLv();

    /// <summary>Text with the total bonuses of the runes in the case.</summary>
    public static string GetTotalAddStatusString(CrystalCaseGetAddStatusResponse status)
    {
        var text = new StringBuilder();
        text.Append(StringTable.GetStringTable(CrystalCaseMenuUI18)).Append('\n');
        // Add puts a plus before the first number only, so the second one brings its own: 12 and
        // 20 become +12~+20.
        Add(StatusMainUI17, $"{status.add_min_atk}~+{status.add_max_atk}");
        Add(StatusMainUI18, $"{status.add_min_matk}~+{status.add_max_matk}");
        // These bonuses are listed even if they are 0, so the text has the same lines each time.
        foreach (var (name, value) in new[]
        {
            (StatusMainUI19, status.add_def), (StatusMainUI20, status.add_mdef), (StatusMainUI12, status.add_str), (StatusMainUI13, status.add_int),
            (StatusMainUI14, status.add_vit), (StatusMainUI15, status.add_men), (StatusMainUI16, status.add_dex),
            (StatusStrUI1, status.add_mhp), (StatusStrUI2, status.add_msp),
        })
            Add(name, $"{value}");
        return text.ToString();

        void Add(StringTable.TableData name, string value) => text.Append($"{StringTable.GetStringTable(name)}+{value}\n");
    }

    /// <summary>Text with the total bonuses of the beads (soul gems) in the runes and in the bead cases. Rates of 0 are left out.</summary>
    public static string GetSoulGemTotalAddStatusString(CrystalCaseGetAddStatusResponse status)
    {
        var text = new StringBuilder();
        text.Append(StringTable.GetStringTable(CrystalCaseMenuUI21)).Append('\n');
        AddRate(CrystalCaseMenuUI22, status.soulgem_add_weapon_critical);
        AddRate(CrystalCaseMenuUI23, status.soulgem_add_protector_critical);
        AddRate(CrystalCaseMenuUI24, status.soulgem_add_gem_dmg_player_rate);
        AddRate(CrystalCaseMenuUI25, status.soulgem_add_gem_dmg_mob_rate);
        AddRate(CrystalCaseMenuUI26, status.soulgem_add_move_speed_rate);
        AddRate(CrystalCaseMenuUI27, status.soulgem_add_cool_speed_rate);
        // The weight limit is a whole number and not a rate, so it can't go through AddRate and
        // needs its own test for 0.
        if (status.soulgem_add_bag_weight_limit != 0)
            Add(CrystalCaseMenuUI28, Count(status.soulgem_add_bag_weight_limit));
        AddRate(CrystalCaseMenuUI29, status.soulgem_add_exp_rate);
        AddRate(CrystalCaseMenuUI30, status.soulgem_add_jexp_rate);
        AddRate(CrystalCaseMenuUI31, status.soulgem_add_drop_rate);
        // From here on a 0 is not left out: Count writes it as +0.
        Add(StatusMainUI12, Count(status.soulgem_add_str));
        Add(StatusMainUI13, Count(status.soulgem_add_int));
        Add(StatusMainUI14, Count(status.soulgem_add_vit));
        Add(StatusMainUI15, Count(status.soulgem_add_men));
        Add(StatusMainUI16, Count(status.soulgem_add_dex));
        return text.ToString();

        void Add(StringTable.TableData name, string value) => text.Append($"{StringTable.GetStringTable(name)}{value}\n");

        // The rate is a fraction, so 0.05 is written as +5%.
        void AddRate(StringTable.TableData name, float rate)
        {
            if (rate != 0)
                Add(name, Rate(rate));
        }
    }
}
