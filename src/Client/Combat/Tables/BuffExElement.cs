/*
 * Holds one effect row of a temporary bonus and turns it into a line of text for the player.
 * Fields passes the columns to the codec in their stored order. GetStringEffect then uses
 * effect_type to choose a format string, which the helpers Text, Plus and Percent build from the
 * string table, and inserts effect_value into it. Rows with the same id belong to the same bonus,
 * and BuffExData returns them together.
 */
using System.Globalization;
using static StringTable.TableData;

/// <summary>One effect of a temporary bonus, such as more experience.</summary>
public sealed class BuffExElement : ITableRecord
{
    public int id;
    public BuffExEffectType effect_type;
    public int effect_value;
    public int effect_time;
    public bool effect_is_time_abs;
    public string effect_script = "";

    public BuffExEffectType effectType => effect_type;

    /// <summary>
    /// The order and width of these calls are the layout of the record. Swapping two of them, or
    /// changing a width, would shift the columns that follow.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        // The type takes up one byte, which matches the underlying type of the enum.
        c.U8(ref effect_type);
        c.I32(ref effect_value);
        c.I32(ref effect_time);
        c.Bool(ref effect_is_time_abs);
        c.Str8(ref effect_script);
    }

    /// <summary>
    /// The numbers are stored in the table, so they must not change. A new name in the middle would
    /// shift the names after it, up to the next explicit number.
    /// </summary>
    public enum BuffExEffectType : byte
    {
        None,
        Str,
        Vit,
        Dex,
        Int,
        Men,
        Mhp,
        Msp,
        AtkMin,
        AtkMax,
        Def,
        Hit,
        MAtkMin,
        MAtkMax,
        MDef,
        Critical,
        Exp,
        JobExp,
        Drop,
        Str_Rate100,
        Vit_Rate100,
        Dex_Rate100,
        Int_Rate100,
        Men_Rate100,
        Mhp_Rate100,
        Msp_Rate100,
        Skill_PowerUp,
        Skill_CostSpCutDown,
        Skill_CooltimeCutDown,
        Skill_SpellSpeedUp,
        Skill_AtkSpeedUp,
        Script,
        BagAdd,
        /// <summary>
        /// Counting from None = 0, BagAdd is 32. The explicit numbers here leave 33 and 35 without
        /// a name; a row with such a number gets an empty description.
        /// </summary>
        AvatarSubscription = 34,
        ExtendAuto = 36,
    }

    /// <summary>Description of the effect for the player; empty if it cannot be described in one line.</summary>
    public string GetStringEffect()
    {
        // Chooses a format string, not the final text. Exp and JobExp are shown as percentages
        // like the Rate100 types, although their names do not say so. None, Script and numbers
        // without a name fall through to the empty string.
        var format = effect_type switch
        {
            BuffExEffectType.Str => Plus(StatusMainUI12),
            BuffExEffectType.Vit => Plus(StatusMainUI14),
            BuffExEffectType.Dex => Plus(StatusMainUI16),
            BuffExEffectType.Int => Plus(StatusMainUI13),
            BuffExEffectType.Men => Plus(StatusMainUI15),
            BuffExEffectType.Mhp => Plus(StatusStrUI1),
            BuffExEffectType.Msp => Plus(StatusStrUI2),
            BuffExEffectType.AtkMin => Plus(StatusStrUI3),
            BuffExEffectType.AtkMax => Plus(StatusStrUI4),
            BuffExEffectType.Def => Plus(StatusMainUI19),
            BuffExEffectType.Hit => Plus(StatusMainUI21),
            BuffExEffectType.MAtkMin => Plus(StatusStrUI5),
            BuffExEffectType.MAtkMax => Plus(StatusStrUI6),
            BuffExEffectType.MDef => Plus(StatusMainUI20),
            BuffExEffectType.Critical => "Critical +{0}",
            BuffExEffectType.Exp => Percent(MypageUI36),
            BuffExEffectType.JobExp => Percent(MypageUI37),
            BuffExEffectType.Drop => Text(MypageUI15),
            BuffExEffectType.Str_Rate100 => Percent(StatusMainUI12),
            BuffExEffectType.Vit_Rate100 => Percent(StatusMainUI14),
            BuffExEffectType.Dex_Rate100 => Percent(StatusMainUI16),
            BuffExEffectType.Int_Rate100 => Percent(StatusMainUI13),
            BuffExEffectType.Men_Rate100 => Percent(StatusMainUI15),
            BuffExEffectType.Mhp_Rate100 => Percent(StatusStrUI1),
            BuffExEffectType.Msp_Rate100 => Percent(StatusStrUI2),
            BuffExEffectType.Skill_PowerUp => Text(SkillBoostUI11),
            BuffExEffectType.Skill_CostSpCutDown => Text(SkillBoostUI12),
            BuffExEffectType.Skill_CooltimeCutDown => Text(SkillBoostUI13),
            BuffExEffectType.Skill_SpellSpeedUp => Text(SkillBoostUI14),
            BuffExEffectType.Skill_AtkSpeedUp => Text(SkillBoostUI15),
            BuffExEffectType.BagAdd => Plus(MypageUI33),
            BuffExEffectType.AvatarSubscription => Text(MypageUI44),
            BuffExEffectType.ExtendAuto => Text(MypageUI45),
            _ => "",
        };
        // Puts the value in place of {0}. With a value of 15 and a table text of "Strength", Str
        // gives "Strength +15" and Str_Rate100 gives "Strength +15%". A format without {0} is
        // returned without the value.
        return string.Format(CultureInfo.InvariantCulture, format, effect_value);
    }

    /// <summary>
    /// The table text itself becomes the format string, so a text used here may contain {0} to show
    /// the value, and literal braces in it must be doubled.
    /// </summary>
    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
    /// <summary>
    /// This string is not interpolated, so {0} stays as it is until GetStringEffect fills it in.
    /// </summary>
    static string Plus(StringTable.TableData key) => Text(key) + " +{0}";
    static string Percent(StringTable.TableData key) => Text(key) + " +{0}%";
}
