/*
 * Builds the sections on damage, ailments, elements, races and distances from the summed bonuses
 * in BuffAffectInfo. Each method hands a heading and its rows to AddSection, which drops the empty
 * rows. Share makes rows with percentages and Whole makes rows with plain numbers. The bonuses
 * arrive as fractions but the limits in Constants are percentages, so each limit passes through
 * ToConstRate, directly or by way of OldLimit. Nothing is stored here, so a section depends only
 * on the total, the constants and the string table.
 */
using static StringTable;
using static StringTable.TableData;

// Bonuses on damage that the character deals and takes, by race, distance, element and kind of attack.
public partial class CorrectionEffectCellListContentViewController
{
    /// <summary>
    /// The order here is the order of the rows. Name holds a key of the string table and not the
    /// text itself, so the text is looked up each time the section is built. The empty icon of the
    /// last entry still keeps its label in line with the others.
    /// </summary>
    static readonly (ElementType Element, TableData Name, string Icon)[] elements =
    [
        (ElementType.Fire1, ElementCaseUI11, "element_f_1"), (ElementType.Water1, ElementCaseUI12, "element_f_2"),
        (ElementType.Wind1, ElementCaseUI13, "element_f_3"), (ElementType.Earth1, ElementCaseUI14, "element_f_4"),
        (ElementType.Light1, ElementCaseUI15, "element_f_5"), (ElementType.Dark1, ElementCaseUI16, "element_f_6"),
        (ElementType.Unattributed1, ElementCaseUI28, ""),
    ];

    // The newer damage formula does not limit bonuses by race and distance. The limits are then 0, so that the table does not show them.
    static float raceUpLimit => OldLimit(Constants.raceDamageRateMax);
    /// <summary>
    /// The sign of the constant is lost on the way: a minimum of -30 becomes 0.3 and is shown as
    /// 30.00%, like an upper limit of 30.
    /// </summary>
    static float raceResistLimit => OldLimit(Constants.raceDamageRateMin);
    /// <summary>
    /// These limits are properties and not static fields, so they are worked out on each read. A
    /// static field would keep the constants as they were when the class was first used.
    /// </summary>
    static float distanceUpLimit => OldLimit(Constants.distanceTypeDamageRateMax);
    static float distanceResistLimit => OldLimit(Constants.distanceTypeDamageRateMin);

    /// <summary>
    /// With the old formula, a constant of 50 gives 0.5, shown as 50.00%. With enableDamageCalcV2
    /// the result is 0, which ToText turns into an empty limit.
    /// </summary>
    static float OldLimit(float percent) => Constants.enableDamageCalcV2 ? 0 : ToConstRate(percent);

    /// <summary>
    /// The choice between Share and Whole must follow the unit of the field. Fields that end in
    /// Rate are fractions, so 0.125 is shown as 12.50%. Fields that end in Fix are plain amounts:
    /// 15 is shown as 15, but through Share it would read 1500.00%. Rows without a last argument
    /// have no limit to show. The race limits appear here too, because bonuses against the player
    /// race are listed in this section and not in RaceEffectCreate.
    /// </summary>
    void DamageEffectCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI107, hasLimits: true,
    [
        Share(CorrectionEffectUI72, "tribe_type5", total.addPlayerRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI54, "tribe_type5", total.addPlayerRaceResistRate, raceResistLimit),
        Whole(CorrectionEffectUI119, "tribe_type5", total.addPlayerRaceDamageUpFix),
        Whole(CorrectionEffectUI120, "tribe_type5", total.addPlayerRaceResistFix),
        Share(CorrectionEffectUI71, "mmap_rmob", total.addMobDamageUpRate),
        Share(CorrectionEffectUI100, "tribe_type5", total.addPlayerAtkRate),
        Share(CorrectionEffectUI101, "tribe_type5", total.addPlayerDefRate),
        Share(CorrectionEffectUI102, "mmap_rmob", total.addMobAtkRate),
        Share(CorrectionEffectUI103, "mmap_rmob", total.addMobDefRate),
        Share(CorrectionEffectUI80, "status_ATK", total.addPhyDamageUpRate, ToConstRate(Constants.limitDamageByPhsRate)),
        Share(CorrectionEffectUI62, "status_ATK", total.addPhyResistRate, ToConstRate(Constants.limitResistPhyRate)),
        Share(CorrectionEffectUI81, "status_MATK", total.addMagDamageUpRate, ToConstRate(Constants.limitDamageMagPhsRate)),
        Share(CorrectionEffectUI63, "status_MATK", total.addMagRaceResistRate, ToConstRate(Constants.limitResistMagRate)),
        Share(CorrectionEffectUI80, "status_ATK", total.addPhyBaseDamagedUpRate),
        Share(CorrectionEffectUI62, "status_ATK", total.addPhyBaseDamagedResistRate),
        Share(CorrectionEffectUI81, "status_MATK", total.addMagBaseDamagedUpRate),
        Share(CorrectionEffectUI63, "status_MATK", total.addMagBaseDamagedResistRate),
        Share(CorrectionEffectUI179, "mmap_mission", total.addSummonMobDamageUpRate),
        Whole(CorrectionEffectUI181, "mmap_mission", total.addSummonMobDamageUpFix),
        Share(CorrectionEffectUI180, "mmap_mission", total.addSummonMobResistRate),
        Whole(CorrectionEffectUI182, "mmap_mission", total.addSummonMobResistFix),
    ]);

    /// <summary>
    /// Only the resistances to lowered stats, from addAtkDownResistRate on, have a limit in the
    /// constants. The rows above them pass none, so their limit stays blank. A limit of 80 in the
    /// constants is shown as 80.00% beside a resistance of, say, 0.25, shown as 25.00%.
    /// </summary>
    void AbnormalStatusCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI83, hasLimits: true,
    [
        Share(CorrectionEffectUI27, "StunIcon", total.addStunResistRate),
        Share(CorrectionEffectUI28, "PoisonIcon", total.addPoisonResistRate),
        Share(CorrectionEffectUI29, "SleepIcon", total.addSleepResistRate),
        Share(CorrectionEffectUI30, "FrostbiteIcon", total.addFrostbiteResistRate),
        Share(CorrectionEffectUI31, "confusion", total.addConfuseResistRate),
        Share(CorrectionEffectUI32, "silent_02", total.addSilenceResistRate),
        Share(CorrectionEffectUI33, "antiheal", total.addAntiHealResistRate),
        Share(CorrectionEffectUI34, "blood", total.addBleedingResistRate),
        Share(CorrectionEffectUI35, "stone", total.addPetrificationResistRate),
        Share(CorrectionEffectUI45, "seal", total.addRestrictDashResistRate),
        Share(CorrectionEffectUI36, "moveban", total.addStopResistRate),
        Share(CorrectionEffectUI37, "palsy", total.addElectricshockResistRate),
        Share(CorrectionEffectUI38, "blind", total.addBlindResistRate),
        Share(CorrectionEffectUI39, "flash", total.addFlashResistRate),
        Share(CorrectionEffectUI40, "restraint", total.addDetentionResistRate),
        Share(CorrectionEffectUI41, "fear", total.addFearResistRate),
        Share(CorrectionEffectUI42, "curse", total.addCurseResistRate),
        Share(CorrectionEffectUI46, "Blow_away", total.addBlowResistRate),
        Share(CorrectionEffectUI139, "down_atk", total.addAtkDownResistRate, ToConstRate(Constants.limitResistAtkDownRate)),
        Share(CorrectionEffectUI140, "down_matk", total.addMagAtkDownResistRate, ToConstRate(Constants.limitResistMatkDownRate)),
        Share(CorrectionEffectUI141, "down_def", total.addDefDownResistRate, ToConstRate(Constants.limitResistDefDownRate)),
        Share(CorrectionEffectUI142, "down_mdef", total.addMagDefDownResistRate, ToConstRate(Constants.limitResistMdefDownRate)),
        Share(CorrectionEffectUI143, "down_str", total.addStrDownResistRate, ToConstRate(Constants.limitResistStrDownRate)),
        Share(CorrectionEffectUI144, "down_int", total.addIntDownResistRate, ToConstRate(Constants.limitResistIntDownRate)),
        Share(CorrectionEffectUI145, "down_vit", total.addVitDownResistRate, ToConstRate(Constants.limitResistVitDownRate)),
        Share(CorrectionEffectUI146, "down_men", total.addMenDownResistRate, ToConstRate(Constants.limitResistMenDownRate)),
        Share(CorrectionEffectUI147, "down_dex", total.addDexDownResistRate, ToConstRate(Constants.limitResistDexDownRate)),
    ]);

    /// <summary>
    /// Unlike the other sections here, this one gets its values from two lists, with one entry for
    /// each element that has a bonus. The fixed table of elements drives the loop, so the order of
    /// the rows does not depend on the order of these lists.
    /// </summary>
    void ElementEffectCreate(BuffAffectInfo total)
    {
        // Both limits are the same for all elements, so they are worked out once, before the query
        // that uses them.
        var upLimit = ToConstRate(Constants.calcUpElementDamageMax);
        var resistLimit = ToConstRate(Constants.calcDamageResistMax);
        // Elements without a name must be filtered out here. Their composed label would still
        // contain the brackets and the level, so it would not count as empty when rows without a
        // name are left out. The two spreads keep the damage row of an element directly above its
        // resistance row. The query is lazy and runs when AddSection counts the rows, so a section
        // without a heading builds none of them.
        AddSection(CorrectionEffectUI108, hasLimits: true, elements.Where(element => GetStringTable(element.Name).Length > 0).SelectMany(element => (Row[])
        [
            .. Of(total.highElementUpStatusS, element, CorrectionEffectUI127, upLimit),
            .. Of(total.highElementResistStatusS, element, CorrectionEffectUI128, resistLimit),
        ]));

        // Gives one row or none. A null list counts as empty, and an element that is not in the
        // list gets no row. If an element occurs twice, Take(1) keeps the first entry and the
        // values are not added up. The level becomes part of the label with two decimals, so 2.5
        // ends in ★2.50, while the value goes into the column of values as a percentage.
        IEnumerable<Row> Of(HighElementCaseStatus[]? sums, (ElementType Element, TableData Name, string Icon) element, TableData kind, float limit) =>
            from sum in (sums ?? []).Where(sum => sum.attribute == (int)element.Element).Take(1)
            select Share(Compose(() => $"{GetStringTable(element.Name)}({GetStringTable(kind)}) ★{sum.level:F2}"), element.Icon, sum.value, limit);
    }

    /// <summary>
    /// Rows come in pairs, damage dealt and then resistance, so that each race reads as one group.
    /// All races share the same two limits. With enableDamageCalcV2 both are 0: the cells for
    /// limits are then blank, but the heading of that column stays, since hasLimits does not depend
    /// on the formula.
    /// </summary>
    void RaceEffectCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI109, hasLimits: true,
    [
        Share(CorrectionEffectUI73, "tribe_type1", total.addAnimalRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI55, "tribe_type1", total.addAnimalRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI74, "tribe_type2", total.addInsectRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI56, "tribe_type2", total.addInsectRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI75, "tribe_type3", total.addPlantRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI57, "tribe_type3", total.addPlantRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI76, "tribe_type4", total.addAquaticRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI58, "tribe_type4", total.addAquaticRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI77, "tribe_type6", total.addSpiritRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI59, "tribe_type6", total.addSpiritRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI78, "tribe_type7", total.addAsmodianRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI60, "tribe_type7", total.addAsmodianRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI79, "tribe_type8", total.addPhantomRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI61, "tribe_type8", total.addPhantomRaceResistRate, raceResistLimit),
        Share(CorrectionEffectUI87, "", total.addInvalidRaceDamageUpRate, raceUpLimit),
        Share(CorrectionEffectUI62, "", total.addInvalidRaceResistRate, raceResistLimit),
    ]);

    /// <summary>
    /// Follows the pattern of the races, with a pair of rows for each distance from short to long.
    /// The three distances share one limit for damage and one for resistance, so a change of either
    /// constant shows in three rows.
    /// </summary>
    void SkillRangeEffectCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI162, hasLimits: true,
    [
        Share(CorrectionEffectUI129, "wvwmap_boss_blue", total.addRangeTypeShortDamageUpRate, distanceUpLimit),
        Share(CorrectionEffectUI132, "wvwmap_boss_blue", total.addRangeTypeShortResistRate, distanceResistLimit),
        Share(CorrectionEffectUI130, "wvwmap_boss_green", total.addRangeTypeMediumDamageUpRate, distanceUpLimit),
        Share(CorrectionEffectUI133, "wvwmap_boss_green", total.addRangeTypeMediumResistRate, distanceResistLimit),
        Share(CorrectionEffectUI131, "wvwmap_boss_red", total.addRangeTypeLongDamageUpRate, distanceUpLimit),
        Share(CorrectionEffectUI134, "wvwmap_boss_red", total.addRangeTypeLongResistRate, distanceResistLimit),
    ]);
}
