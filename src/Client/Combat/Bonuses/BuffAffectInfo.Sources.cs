// Bonuses that depend on the opponent, the distance or the equipment.
public partial class BuffAffectInfo
{
    public int addGarageItemStack, addMyRoomSpecialSlot, add_AddDefToPlayer, add_AddMdefToPlayer, addPlayerRaceResistFix,
        addAnimalRaceResistFix, addInsectRaceResistFix, addPlantRaceResistFix, addAquaticRaceResistFix, addSpiritRaceResistFix,
        addAsmodianRaceResistFix, addPhantomRaceResistFix, addInvalidRaceResistFix, addPlayerRaceDamageUpFix,
        addAnimalRaceDamageUpFix, addInsectRaceDamageUpFix, addPlantRaceDamageUpFix, addAquaticRaceDamageUpFix,
        addSpiritRaceDamageUpFix, addAsmodianRaceDamageUpFix, addPhantomRaceDamageUpFix, addInvalidRaceDamageUpFix,
        addPhyDamageBaseMax, addMagDamageBaseMax, addHealDamageBaseMax;

    public float addRangeTypeShortDamageUpRate, addRangeTypeShortResistRate;
    public int addRangeTypeShortDamageUpFix, addRangeTypeShortResistFix;
    public float addRangeTypeMediumDamageUpRate, addRangeTypeMediumResistRate;
    public int addRangeTypeMediumDamageUpFix, addRangeTypeMediumResistFix;
    public float addRangeTypeLongDamageUpRate, addRangeTypeLongResistRate;
    public int addRangeTypeLongDamageUpFix, addRangeTypeLongResistFix;
    public float addCastSpeedDownResistRate, addWeaponBreakResistRate, addArmorBreakResistRate, addCoolTimeSpeedDownResistRate,
        addAtkDownResistRate, addMagAtkDownResistRate, addDefDownResistRate, addMagDefDownResistRate, addStrDownResistRate,
        addIntDownResistRate, addVitDownResistRate, addMenDownResistRate, addDexDownResistRate;

    public float equipRankWeapon, equipRankArmor, equipRankAccessory, equipRankExcAccessory, equipRankCrystalCase,
        equipRankPetCase;
    public int equipElementType;
    public float addSummonMobDamageUpRate;
    public int addSummonMobDamageUpFix;
    public float addSummonMobResistRate;
    public int addSummonMobResistFix;
    public float equipRankArousal, equipRankLimitOver, equipRankElementCase, equipRankEquipElementLevel, allEquipItemRank;

    void Races(Codec c)
    {
        c.I32(ref addGarageItemStack);
        c.I32(ref addMyRoomSpecialSlot);
        c.I32(ref add_AddDefToPlayer);
        c.I32(ref add_AddMdefToPlayer);
        c.I32(ref addPlayerRaceResistFix);
        c.I32(ref addAnimalRaceResistFix);
        c.I32(ref addInsectRaceResistFix);
        c.I32(ref addPlantRaceResistFix);
        c.I32(ref addAquaticRaceResistFix);
        c.I32(ref addSpiritRaceResistFix);
        c.I32(ref addAsmodianRaceResistFix);
        c.I32(ref addPhantomRaceResistFix);
        c.I32(ref addInvalidRaceResistFix);
        c.I32(ref addPlayerRaceDamageUpFix);
        c.I32(ref addAnimalRaceDamageUpFix);
        c.I32(ref addInsectRaceDamageUpFix);
        c.I32(ref addPlantRaceDamageUpFix);
        c.I32(ref addAquaticRaceDamageUpFix);
        c.I32(ref addSpiritRaceDamageUpFix);
        c.I32(ref addAsmodianRaceDamageUpFix);
        c.I32(ref addPhantomRaceDamageUpFix);
        c.I32(ref addInvalidRaceDamageUpFix);
        c.I32(ref addPhyDamageBaseMax);
        c.I32(ref addMagDamageBaseMax);
        c.I32(ref addHealDamageBaseMax);
    }

    void Ranges(Codec c)
    {
        c.F32(ref addRangeTypeShortDamageUpRate);
        c.F32(ref addRangeTypeShortResistRate);
        c.I32(ref addRangeTypeShortDamageUpFix);
        c.I32(ref addRangeTypeShortResistFix);
        c.F32(ref addRangeTypeMediumDamageUpRate);
        c.F32(ref addRangeTypeMediumResistRate);
        c.I32(ref addRangeTypeMediumDamageUpFix);
        c.I32(ref addRangeTypeMediumResistFix);
        c.F32(ref addRangeTypeLongDamageUpRate);
        c.F32(ref addRangeTypeLongResistRate);
        c.I32(ref addRangeTypeLongDamageUpFix);
        c.I32(ref addRangeTypeLongResistFix);
        c.F32(ref addCastSpeedDownResistRate);
        c.F32(ref addWeaponBreakResistRate);
        c.F32(ref addArmorBreakResistRate);
        c.F32(ref addCoolTimeSpeedDownResistRate);
        c.F32(ref addAtkDownResistRate);
        c.F32(ref addMagAtkDownResistRate);
        c.F32(ref addDefDownResistRate);
        c.F32(ref addMagDefDownResistRate);
        c.F32(ref addStrDownResistRate);
        c.F32(ref addIntDownResistRate);
        c.F32(ref addVitDownResistRate);
        c.F32(ref addMenDownResistRate);
        c.F32(ref addDexDownResistRate);
    }

    void EquipRanks(Codec c)
    {
        c.F32(ref equipRankWeapon);
        c.F32(ref equipRankArmor);
        c.F32(ref equipRankAccessory);
        c.F32(ref equipRankExcAccessory);
        c.F32(ref equipRankCrystalCase);
        c.F32(ref equipRankPetCase);
        c.I32(ref equipElementType);
        c.F32(ref addSummonMobDamageUpRate);
        c.I32(ref addSummonMobDamageUpFix);
        c.F32(ref addSummonMobResistRate);
        c.I32(ref addSummonMobResistFix);
        c.F32(ref equipRankArousal);
        c.F32(ref equipRankLimitOver);
        c.F32(ref equipRankElementCase);
        c.F32(ref equipRankEquipElementLevel);
        c.F32(ref allEquipItemRank);
    }
}
