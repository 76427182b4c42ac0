/*
 * Decides who may use the protection case and turns the server's totals into lines for display.
 * The check passes from the release level on, or at any level after a rebirth, and fails while
 * there is no player or status. For the display, Rates lists each total with its icon and name,
 * and GetTotalAddStatusString drops the zeros and formats the rest. Rates are fractions: 0.125 is
 * shown as +12.5%, and a negative rate is kept, with its minus sign. The result is a list of
 * pairs, so two conditions could share an icon.
 */
using static GameConstants;
using static StringTable.TableData;

/// <summary>Rules of the protection case. Items in it protect their owner from harmful status conditions.</summary>
public static class ConditionCaseUtil
{
    /// <summary>
    /// The level is looked up in the constants by the name of the case at each call.
    /// GlobalResources must therefore be ready before this or ConditionCaseEnableCheck is used with
    /// a player.
    /// </summary>
    public static int GetConditionCaseReleaseLv() => GlobalResources.instance.constData.caseReleaseLv("BadStatusResist");
    public static int GetConditionCaseLimitExtend() => GlobalResources.instance.constData.resistCaseExtendMax;

    /// <summary>Whether the player's own character may use the protection case. After a rebirth this is always allowed.</summary>
    public static bool ConditionCaseEnableCheck() => PlayerController.inst?.playerStatus is { } status
        && (status.level >= GetConditionCaseReleaseLv() || status.reincarnationCount > 0);

    /// <summary>
    /// Total protection by the items in the case. For each status condition: its icon, and a text with its name and the protection rate.
    /// </summary>
    public static List<KeyValuePair<string, string>> GetTotalAddStatusString(BadStatusResistCaseGetAddStatusResponse status) =>
    [
        .. Rates(status).Where(rate => rate.value != 0)
            .Select(rate => KeyValuePair.Create(rate.icon, $"{StringTable.GetStringTable(rate.name)} {CaseFormat.Rate(rate.value)}")),
    ];

    /// <summary>
    /// Each row keeps a total together with its icon and name, and the order of the rows is the
    /// order on screen. A new condition needs only a row here to be displayed. The text IDs have
    /// gaps, for example from 27 to 30 and from 32 to 34, so they can't be computed from the
    /// position. Some icons are constants from GameConstants, the later ones are written out as
    /// names.
    /// </summary>
    static (float value, string icon, StringTable.TableData name)[] Rates(BadStatusResistCaseGetAddStatusResponse status) =>
    [
        (status.resist_stun, kStunIconName, ConditionCaseUI11),
        (status.resist_poison, kPoisonIconName, ConditionCaseUI12),
        (status.resist_sick, kSickIconName, ConditionCaseUI13),
        (status.resist_sleep, kSleepIconName, ConditionCaseUI14),
        (status.resist_frostbite, kFrostbiteIconName, ConditionCaseUI15),
        (status.resist_confuse, kConfuseIconName, ConditionCaseUI16),
        (status.resist_silence, kSilenceIconName, ConditionCaseUI17),
        (status.resist_antiHeal, kAntiHealIconName, ConditionCaseUI18),
        (status.resist_bleeding, kBleedIconName, ConditionCaseUI19),
        (status.resist_petrification, kPetrifyIconName, ConditionCaseUI20),
        (status.resist_stop, kStopIconName, ConditionCaseUI21),
        (status.resist_electricshock, kShockIconName, ConditionCaseUI22),
        (status.resist_blind, kBlindIconName, ConditionCaseUI23),
        (status.resist_flash, kFlashIconName, ConditionCaseUI24),
        (status.resist_detention, kDetainIconName, ConditionCaseUI25),
        (status.resist_fear, kFearIconName, ConditionCaseUI26),
        (status.resist_curse, kCurseIconName, ConditionCaseUI27),
        (status.resist_speedDown, kSpeedDownIconName, ConditionCaseUI30),
        (status.resist_atkSpdDown, kAtkSpdDownIconName, ConditionCaseUI31),
        (status.resist_restrictDash, kSealedDashIconName, ConditionCaseUI32),
        (status.resist_blow, kBlowIconName, ConditionCaseUI34),
        (status.resist_castSpeedDown, kCastDownIconName, ConditionCaseUI35),
        (status.resist_weaponBreak, kBreakWeaponIconName, ConditionCaseUI36),
        (status.resist_armorBreak, kBreakArmorIconName, ConditionCaseUI37),
        (status.resist_coolTimeSpeedDown, "down_cooltime", ConditionCaseUI38),
        (status.resist_atkDown, "down_atk", ConditionCaseUI39),
        (status.resist_magAtkDown, "down_matk", ConditionCaseUI40),
        (status.resist_defDown, "down_def", ConditionCaseUI41),
        (status.resist_magDefDown, "down_mdef", ConditionCaseUI42),
        (status.resist_strDown, "down_str", ConditionCaseUI43),
        (status.resist_intDown, "down_int", ConditionCaseUI44),
        (status.resist_vitDown, "down_vit", ConditionCaseUI45),
        (status.resist_menDown, "down_men", ConditionCaseUI46),
        (status.resist_dexDown, "down_dex", ConditionCaseUI47),
    ];
}
