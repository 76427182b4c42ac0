/*
 * Fills the cells for life and skill energy, and builds one line for each of the five stats from
 * the packet that SetContent passes in. BaseStats turns the packet's fields into BaseStat records,
 * either as totals or split into permanent and temporary parts, and Show writes each record into a
 * copy of the left template. SetContent has to call Clear before ShowBaseStats, or the lines would
 * pile up. ShowLife reuses its two cells instead, so FollowFight can call it again and again. The
 * colours, ColorOf and AddValueText also serve the combat stats.
 */
using SystemExtension.GameNumber;
using static StringTable.TableData;
using static StringTable;

// Life and skill energy, and the five stats that players raise with points.
public partial class StatusContentViewController
{
    static readonly Color defaultColor = Color.White;
    static readonly Color AddedTagColor = default;

    /// <summary>Content of a line: spent points, bonuses from equipment and effects, and the limit for their sum.</summary>
    /// <param name="Note">Text whose first line explains the stat.</param>
    /// <param name="Correction">Permanent and temporary bonus.</param>
    /// <param name="Fixed">Value that the map sets; 0 if it does not.</param>
    readonly record struct BaseStat(TableData Name, TableData Note, string Icon, int Allocated, (int passive, int active) Correction,
        (int passive, int active) Limit, int Fixed, int FieldLimit);

    int? _levelBaseLimitCoef;
    Color? _complementColor, _limitOverColor, _addValuePlusColor, _addValueMinusColor;

    /// <summary>
    /// Read from the tables on first use and then kept for as long as this controller lives, as are
    /// the colours below.
    /// </summary>
    int levelBaseLimitCoef => _levelBaseLimitCoef ??= Tables.constData.statusLimitByLevel;
    Color complementColor => _complementColor ??= Tables.constData.statusComplementColor;
    Color limitOverColor => _limitOverColor ??= Tables.constData.statusLimitOverColor;
    Color addValuePlusColor => _addValuePlusColor ??= Tables.constData.statusAddColorPlus;
    Color addValueMinusColor => _addValueMinusColor ??= Tables.constData.statusAddColorMinus;

    /// <summary>
    /// Needs both the game's switch and the player's own setting. It is static so that CombatValue,
    /// which has no controller at hand, can read it too.
    /// </summary>
    static bool isDifferenceShown => Tables.constData.enableStatusActivePassiveDiff && SceneManager.inst.uiConfig.isStatusShowDiffMode;

    void ShowLife(ChrStatResponsePacket status)
    {
        Show(contentView.hpStatusCell, "status_hp", StatusStrUI1, status.inHP, status.inMaxHP, status.field_change_max_hp);
        Show(contentView.spStatusCell, "status_SP", StatusStrUI2, status.inSP, status.inMaxSP, status.field_change_max_sp);

        void Show(StatusCell cell, string icon, TableData name, int now, int most, bool isChanged)
        {
            var color = ColorOf(isChanged);
            cell.UpdateCell(icon, GetStringTable(name), "/", $"{now:#,0}", "", $"{most:#,0}", "", color, AddedTagColor, color, AddedTagColor);
        }
    }

    void ShowBaseStats(ChrStatResponsePacket status)
    {
        foreach (var stat in BaseStats(status, isDifferenceShown))
            Show(stat, isDifferenceShown);
    }

    BaseStat[] BaseStats(ChrStatResponsePacket s, bool isDifference)
    {
        // May be null; the limits are then null as well, and Stat turns them into 0, which Show
        // takes as no limit from the map.
        var field = SceneManager.inst.currentFieldStatus;
        // With a coefficient of 10, level 4 and a shared bonus of 5, each stat starts from a limit
        // of 45, to which Stat adds the stat's own bonus.
        var limit = levelBaseLimitCoef * s.inBaseLv
            + (isDifference ? s.beforeAdjustLevel_PassiveAddBase5StatusLimitFix : s.addBase5StatusLimitFix);
        return
        [
            Stat(StatusMainUI22, StatusUpUI5, "status_STR", s.inBaseSTR, s.beforeAdjustLevelAddStr, s.beforeAdjustLevel_PassiveAddStr, s.beforeAdjustLevel_ActiveAddStr,
                s.addStrStatusLimitFix, s.beforeAdjustLevel_PassiveAddStrStatusLimitFix, s.beforeAdjustLevel_ActiveAddStrStatusLimitFix,
                s.field_change_str, s.finalAffectStr, field?.adjust_max_str),
            Stat(StatusMainUI23, StatusUpUI6, "status_INT", s.inBaseINT, s.beforeAdjustLevelAddInt, s.beforeAdjustLevel_PassiveAddInt, s.beforeAdjustLevel_ActiveAddInt,
                s.addIntStatusLimitFix, s.beforeAdjustLevel_PassiveAddIntStatusLimitFix, s.beforeAdjustLevel_ActiveAddIntStatusLimitFix,
                s.field_change_int, s.finalAffectInt, field?.adjust_max_int),
            Stat(StatusMainUI24, StatusUpUI7, "status_VIT", s.inBaseVIT, s.beforeAdjustLevelAddVit, s.beforeAdjustLevel_PassiveAddVit, s.beforeAdjustLevel_ActiveAddVit,
                s.addVitStatusLimitFix, s.beforeAdjustLevel_PassiveAddVitStatusLimitFix, s.beforeAdjustLevel_ActiveAddVitStatusLimitFix,
                s.field_change_vit, s.finalAffectVit, field?.adjust_max_vit),
            Stat(StatusMainUI25, StatusUpUI8, "status_MEN", s.inBaseMEN, s.beforeAdjustLevelAddMen, s.beforeAdjustLevel_PassiveAddMen, s.beforeAdjustLevel_ActiveAddMen,
                s.addMenStatusLimitFix, s.beforeAdjustLevel_PassiveAddMenStatusLimitFix, s.beforeAdjustLevel_ActiveAddMenStatusLimitFix,
                s.field_change_men, s.finalAffectMen, field?.adjust_max_men),
            Stat(StatusMainUI26, StatusUpUI9, "status_DEX", s.inBaseDEX, s.beforeAdjustLevelAddDex, s.beforeAdjustLevel_PassiveAddDex, s.beforeAdjustLevel_ActiveAddDex,
                s.addDexStatusLimitFix, s.beforeAdjustLevel_PassiveAddDexStatusLimitFix, s.beforeAdjustLevel_ActiveAddDexStatusLimitFix,
                s.field_change_dex, s.finalAffectDex, field?.adjust_max_dex),
        ];

        // For totals, the whole bonus goes into the passive slot and the active slot is 0, so a
        // bonus of 2 becomes (2, 0). Show can therefore add up both slots in either mode.
        BaseStat Stat(TableData name, TableData note, string icon, int allocated, int correction, int passive, int active,
            int limitFix, int passiveLimit, int activeLimit, bool isFixed, int fixedValue, int? fieldLimit) => new(name, note, icon, allocated,
            isDifference ? (passive, active) : (correction, 0),
            isDifference ? (limit + passiveLimit, activeLimit) : (limit + limitFix, 0),
            isFixed ? fixedValue : 0, fieldLimit ?? 0);
    }

    void Show(BaseStat stat, bool isDifference)
    {
        var correction = stat.Correction;
        var limit = stat.Limit;
        // A value set by the map outranks the warning for exceeding the limit. Reaching the limit
        // exactly gives no warning: 7 spent points with bonuses of 0 and 3 make 10, which exceeds
        // a limit of 9 but not one of 10.
        var color = stat.Fixed != 0 ? complementColor
            : stat.Allocated + correction.passive + correction.active > limit.passive + limit.active ? limitOverColor
            : defaultColor;
        var cell = contentView.leftStatusCellTemplate.AddCopy();
        // A stat that the map fixes at 50 reads 1 for the spent points and 49 for the bonus, the
        // rest up to 50. The temporary part is left out then, because the fixed value stands for
        // the whole.
        cell.UpdateCell(stat.Icon, GetStringTable(stat.Name), correction.passive >= 0 ? "+" : "-",
            $"{(stat.Fixed != 0 ? 1 : stat.Allocated):#,0}", "",
            (stat.Fixed != 0 ? stat.Fixed - 1 : Math.Abs(correction.passive)).DigitText(), isDifference && stat.Fixed == 0 ? AddValueText(correction.active, isShrink: false) : "",
            color, AddedTagColor, color, AddedTagColor,
            $"{(stat.FieldLimit != 0 ? stat.FieldLimit : limit.passive):#,0}", ColorOf(stat.FieldLimit > 0),
            isDifference ? AddValueText(limit.active, isShrink: false) : "", AddedTagColor);
        cell.noteText?.Value = GetStringTable(stat.Note).Split('\n')[0];
        cell.separatorLabel?.Object.Active = true;
        cell.status3Text?.Object.Active = true;
    }

    Color ColorOf(bool isChanged) => isChanged ? complementColor : defaultColor;

    /// <summary>Text for a temporary change; empty if there is none.</summary>
    string AddValueText(int value, bool isShrink, int digit = 0)
    {
        if (value == 0)
            return "";
        var text = value.NumberText(isDigit: true, isShrink, isColor: false);
        if (value >= 0)
            text = "+" + text;
        // Pads inside the colour tag, so that only visible characters count: +6 with a digit of 7
        // gets five spaces in front.
        return $"<color={(value < 0 ? addValueMinusColor : addValuePlusColor).ToTag()}>{text.PadLeft(digit)}</color>";
    }

    static void Clear(StatusCell template, SceneObject header)
    {
        // Walks over a copy of the list, since destroying lines may change the children. The
        // template has to survive, because AddCopy makes the next lines from it.
        foreach (var line in template.Object.Parent!.Children.ToArray())
        {
            if (line != template.Object && line != header)
                line.Destroy();
        }
    }
}
