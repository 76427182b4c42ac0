/*
 * Builds the sections on ranks, stat limits, stats and combat speed. Most numbers come from the
 * summed bonuses, but the character's own rank and its defence come from statusResponse, which
 * must therefore be set before these methods run. StatusCreate adds the rows for attack and
 * defence from either Power or PowerBySides, depending on a constant. The level used for the stat
 * limits is read from PlayerController and not from the reply of the server.
 */
using static StringTable.TableData;

// Bonuses to the stats of a character, and to the limits of these stats.
public partial class CorrectionEffectCellListContentViewController
{
    /// <summary>
    /// Creates two sections, unlike the other methods here: first the rank of the whole character
    /// from the status reply, then the ranks of its parts from the total. Ranks of 0 are shown as
    /// well, so these sections do not shrink for a character with little equipment; a row is
    /// missing only if its name is empty.
    /// </summary>
    void CharacterRankCreate(BuffAffectInfo total)
    {
        // FetchAndShow and SetContent both set statusResponse before they call Show, which is why
        // it is not checked for null here.
        AddSection(CorrectionEffectUI170, hasLimits: false, [Rank(CorrectionEffectUI171, statusResponse!.equipRank)]);
        // The element is a text and not a number, so its Row is made by hand instead of with Rank.
        // The second string is the empty limit, which keeps the Value at two entries like those
        // from ToValue.
        AddSection(CorrectionEffectUI187, hasLimits: false,
        [
            Rank(CorrectionEffectUI189, total.allEquipItemRank),
            Rank(CorrectionEffectUI172, total.equipRankWeapon),
            Rank(CorrectionEffectUI173, total.equipRankArmor),
            Rank(CorrectionEffectUI174, total.equipRankAccessory),
            Rank(CorrectionEffectUI175, total.equipRankExcAccessory),
            Rank(CorrectionEffectUI190, total.equipRankFeatureRing),
            new(StringTable.GetStringTable(CorrectionEffectUI178), "", [ElementText((ElementType)total.equipElementType), ""]),
            Rank(CorrectionEffectUI183, total.equipRankArousal),
            Rank(CorrectionEffectUI184, total.equipRankLimitOver),
            Rank(CorrectionEffectUI185, total.equipRankEquipElementLevel),
            Rank(CorrectionEffectUI176, total.equipRankCrystalCase),
            Rank(CorrectionEffectUI177, total.equipRankPetCase),
            Rank(CorrectionEffectUI186, total.equipRankElementCase),
            Rank(CorrectionEffectUI191, total.equipRankResistCase),
            Rank(CorrectionEffectUI228, total.equipRankRefine),
            Rank(CorrectionEffectUI229, total.equipRankEquipSoulOrbCase),
        ]);
    }

    /// <summary>
    /// An ElementType contains both the element and its level. GetElementLevel1 leads to the value
    /// that gives the name, and GetElementLevel gives the number behind the star, so an element of
    /// level 3 reads as its name followed by ★3. Unattributed1 is handled first and shows its name
    /// alone, without a star or a level.
    /// </summary>
    static string ElementText(ElementType element) => element == ElementType.Unattributed1 ? CommonUtilBase.GetElementTypeName(element)
        : $"{CommonUtilBase.GetElementTypeName((ElementType)CommonUtilBase.GetElementLevel1(element))}★{CommonUtilBase.GetElementLevel(element)}";

    /// <summary>
    /// The numbers in this section are themselves limits of stats, so they stand in the column of
    /// values, and the column of limits is not used.
    /// </summary>
    void StatusLimitCreate(BuffAffectInfo total)
    {
        // This part is common to all five stats and grows with the level. With a fixed bonus of
        // 10, a statusLimitByLevel of 5 and level 40 it is 10 + 5 * 40 = 210. A stat with a bonus
        // of 15 to its own limit is then shown as 225.
        var limit = total.addBase5StatusLimitFix + Constants.statusLimitByLevel * PlayerController.inst.playerStatus.level;
        AddSection(CorrectionEffectUI149, hasLimits: false,
        [
            Whole(CorrectionEffectUI5, "up_str", limit + total.addStrStatusLimitFix),
            Whole(CorrectionEffectUI6, "up_int", limit + total.addIntStatusLimitFix),
            Whole(CorrectionEffectUI7, "up_vit", limit + total.addVitStatusLimitFix),
            Whole(CorrectionEffectUI8, "up_men", limit + total.addMenStatusLimitFix),
            Whole(CorrectionEffectUI9, "up_dex", limit + total.addDexStatusLimitFix),
        ]);
    }

    /// <summary>
    /// The rows up to the five stats are the same in both layouts; only attack and defence depend
    /// on enableSplitEquipSpecialUpgrade. The five stats use the beforeAdjustLevel fields of the
    /// total, so do not expect them to match figures taken after that adjustment.
    /// </summary>
    void StatusCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI82, hasLimits: false,
    [
        Whole(CorrectionEffectUI115, "", total.achieveStatusPoint),
        Whole(CorrectionEffectUI116, "", total.achieveSkillPoint),
        Whole(CorrectionEffectUI3, "up_hp", total.addMHP),
        Whole(CorrectionEffectUI4, "up_sp", total.addMSP),
        Whole(CorrectionEffectUI5, "up_str", total.beforeAdjustLevelAddStr),
        Whole(CorrectionEffectUI6, "up_int", total.beforeAdjustLevelAddInt),
        Whole(CorrectionEffectUI7, "up_vit", total.beforeAdjustLevelAddVit),
        Whole(CorrectionEffectUI8, "up_men", total.beforeAdjustLevelAddMen),
        Whole(CorrectionEffectUI9, "up_dex", total.beforeAdjustLevelAddDex),
        .. Constants.enableSplitEquipSpecialUpgrade ? PowerBySides(total) : Power(total),
    ]);

    /// <summary>
    /// Shows only the values against players, with labels that do not mention a side. The two
    /// percentages are not bonuses from the total: CutOf looks them up from the defence in the
    /// status reply. They stand right below the defence they belong to. A new row for players is
    /// needed in PowerBySides as well, or it disappears when the constant is switched on.
    /// </summary>
    Row[] Power(BuffAffectInfo total) =>
    [
        Whole(CorrectionEffectUI113, "up_atk", total.addAtkToPlayer),
        Whole(CorrectionEffectUI114, "up_atk", total.addMatkToPlayer),
        Whole(CorrectionEffectUI14, "up_def", total.addDefToPlayer),
        Whole(CorrectionEffectUI117, "up_def", total.add_AddDefToPlayer),
        Share(CorrectionEffectUI197, "up_def", CutOf(statusResponse!.inMultiplePhysicDefToPlayer)),
        Whole(CorrectionEffectUI15, "up_mdef", total.addMdefToPlayer),
        Whole(CorrectionEffectUI118, "up_mdef", total.add_AddMdefToPlayer),
        Share(CorrectionEffectUI198, "up_mdef", CutOf(statusResponse.inMultipleMdefToPlayer)),
    ];

    // Share of the damage from players that defence takes away.
    static float CutOf(int defence) => GlobalResources.instance.defMdefDamageCutData.FindPlayerCutRate(defence);

    // Rows with separate values against players and against monsters.
    Row[] PowerBySides(BuffAffectInfo total) =>
    [
        Whole(CorrectionEffectUI212, "up_atk", total.addAtkToPlayer),
        Whole(CorrectionEffectUI213, "up_atk", total.addMatkToPlayer),
        Whole(CorrectionEffectUI214, "up_def", total.addDefToPlayer),
        Whole(CorrectionEffectUI215, "up_def", total.add_AddDefToPlayer),
        Share(CorrectionEffectUI216, "up_def", CutOf(statusResponse!.inMultiplePhysicDefToPlayer)),
        Whole(CorrectionEffectUI217, "up_mdef", total.addMdefToPlayer),
        Whole(CorrectionEffectUI218, "up_mdef", total.add_AddMdefToPlayer),
        Share(CorrectionEffectUI219, "up_mdef", CutOf(statusResponse.inMultipleMdefToPlayer)),
        Whole(CorrectionEffectUI220, "up_atk", total.addAtkToMob),
        Whole(CorrectionEffectUI221, "up_atk", total.addMatkToMob),
        Whole(CorrectionEffectUI222, "up_def", total.addDefToMob),
        Whole(CorrectionEffectUI224, "up_def", total.add_AddDefToMob),
        Whole(CorrectionEffectUI225, "up_mdef", total.addMdefToMob),
        Whole(CorrectionEffectUI227, "up_mdef", total.add_AddMdefToMob),
    ];

    /// <summary>
    /// Rates for speed, critical hits and breakage, most of them next to the limit from the
    /// constants. A limit of 150 becomes 1.5 and is shown as 150.00%. The limit is only displayed
    /// and never applied: if the total is 1.6, the row shows 160.00% beside 150.00%. The cost of SP
    /// has two rows, since a fixed change and a percentage cannot be added up, and neither has a
    /// limit.
    /// </summary>
    void BattleSupportCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI106, hasLimits: true,
    [
        Share(CorrectionEffectUI18, "BuffIcon", total.addAttackSpeedRate, ToConstRate(Constants.limitAttackSpeedRate)),
        Share(CorrectionEffectUI44, "DeBuffIcon", total.addAtkSpdDownResistRate, ToConstRate(Constants.limitResistAtkSpdDownRate)),
        Share(CorrectionEffectUI20, "up_run", total.addMoveSpeedRate, ToConstRate(Constants.limitMoveSpeedRate)),
        Share(CorrectionEffectUI43, "down_run", total.addSpeedDownResistRate, ToConstRate(Constants.limitResistSpeedDownRate)),
        Share(CorrectionEffectUI17, "up_hit", total.addCriticalRate, ToConstRate(Constants.limitWeaponCriticalRate)),
        Share(CorrectionEffectUI64, "down_hit", total.addCriticalResistRate, ToConstRate(Constants.limitProtectorCriticalRate)),
        Share(CorrectionEffectUI19, "up_chant", total.addCastSpeedRate, ToConstRate(Constants.limitCastSpeedRate)),
        Share(CorrectionEffectUI135, "down_chant", total.addCastSpeedDownResistRate, ToConstRate(Constants.limitResistCastSpeedDownRate)),
        Share(CorrectionEffectUI16, "up_cooltime", total.addCoolTimeSpeedRate, ToConstRate(Constants.limitCoolSpeedRate)),
        Share(CorrectionEffectUI138, "down_cooltime", total.addCoolTimeSpeedDownResistRate, ToConstRate(Constants.limitResistCoolSpeedDownRate)),
        Share(CorrectionEffectUI136, "break_wep", total.addWeaponBreakResistRate, ToConstRate(Constants.limitResistWeaponBreakRate)),
        Share(CorrectionEffectUI137, "break_armor", total.addArmorBreakResistRate, ToConstRate(Constants.limitResistArmorBreakRate)),
        Whole(CorrectionEffectUI24, "", total.addSpCost),
        Share(CorrectionEffectUI25, "", total.addSpCostRate),
    ]);
}
