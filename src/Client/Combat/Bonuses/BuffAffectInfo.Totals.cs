// General bonuses that always count. Rates are fractions: 0.5 is 50 %.
public partial class BuffAffectInfo
{
    public long addMHP, addMSP;
    public int addStr, addInt, addVit, addMen, addDex, addAtkToPlayer, addAtkToMob, addMatkToPlayer, addMatkToMob,
        addDefToPlayer, addMdefToPlayer;
    public float addCoolTimeSpeedRate, addCriticalRate, addAttackSpeedRate, addCastSpeedRate, addMoveSpeedRate, addExpRate,
        addJobExpRate, addItemDropRate;
    public int addSpCost;
    public float addSpCostRate;
    public int addBagWeight;
    public float addStunResistRate, addPoisonResistRate, addSleepResistRate, addFrostbiteResistRate, addConfuseResistRate,
        addSilenceResistRate, addAntiHealResistRate, addBleedingResistRate, addPetrificationResistRate, addStopResistRate,
        addElectricshockResistRate, addBlindResistRate, addFlashResistRate, addDetentionResistRate, addFearResistRate,
        addCurseResistRate, addSpeedDownResistRate, addAtkSpdDownResistRate, addRestrictDashResistRate, addBlowResistRate,
        addFireResistRate, addWaterResistRate, addWindResistRate, addEarthResistRate, addLightResistRate, addDarkResistRate,
        addNormalResistRate, addPlayerRaceResistRate, addAnimalRaceResistRate, addInsectRaceResistRate, addPlantRaceResistRate,
        addAquaticRaceResistRate, addSpiritRaceResistRate, addAsmodianRaceResistRate, addPhantomRaceResistRate,
        addPhyResistRate, addMagRaceResistRate, addCriticalResistRate, addFireDamageUpRate, addWaterDamageUpRate,
        addWindDamageUpRate, addEarthDamageUpRate, addLightDamageUpRate, addDarkDamageUpRate, addMobDamageUpRate,
        addPlayerRaceDamageUpRate, addAnimalRaceDamageUpRate, addInsectRaceDamageUpRate, addPlantRaceDamageUpRate,
        addAquaticRaceDamageUpRate, addSpiritRaceDamageUpRate, addAsmodianRaceDamageUpRate, addPhantomRaceDamageUpRate,
        addPhyDamageUpRate, addMagDamageUpRate, addInvalidRaceResistRate, addInvalidRaceDamageUpRate;
    public int addBagFrame, addBagItemStack, addGarageFrame, addCrystalCaseFrame, addElementCaseFrame, addResistCaseFrame,
        addPetBoxFrame, addPetCaseFrame, addCharacterCap, addEquipAccCap, addAvatarAccCap;
    public float addSellBonusRate, addPlayerAtkRate, addPlayerDefRate, addMobAtkRate, addMobDefRate;

    void Totals(Codec c)
    {
        c.I64(ref addMHP);
        c.I64(ref addMSP);
        c.I32(ref addStr);
        c.I32(ref addInt);
        c.I32(ref addVit);
        c.I32(ref addMen);
        c.I32(ref addDex);
        c.I32(ref addAtkToPlayer);
        c.I32(ref addAtkToMob);
        c.I32(ref addMatkToPlayer);
        c.I32(ref addMatkToMob);
        c.I32(ref addDefToPlayer);
        c.I32(ref addMdefToPlayer);
        c.F32(ref addCoolTimeSpeedRate);
        c.F32(ref addCriticalRate);
        c.F32(ref addAttackSpeedRate);
        c.F32(ref addCastSpeedRate);
        c.F32(ref addMoveSpeedRate);
        c.F32(ref addExpRate);
        c.F32(ref addJobExpRate);
        c.F32(ref addItemDropRate);
        c.I32(ref addSpCost);
        c.F32(ref addSpCostRate);
        c.I32(ref addBagWeight);
        c.F32(ref addStunResistRate);
        c.F32(ref addPoisonResistRate);
        c.F32(ref addSleepResistRate);
        c.F32(ref addFrostbiteResistRate);
        c.F32(ref addConfuseResistRate);
        c.F32(ref addSilenceResistRate);
        c.F32(ref addAntiHealResistRate);
        c.F32(ref addBleedingResistRate);
        c.F32(ref addPetrificationResistRate);
        c.F32(ref addStopResistRate);
        c.F32(ref addElectricshockResistRate);
        c.F32(ref addBlindResistRate);
        c.F32(ref addFlashResistRate);
        c.F32(ref addDetentionResistRate);
        c.F32(ref addFearResistRate);
        c.F32(ref addCurseResistRate);
        c.F32(ref addSpeedDownResistRate);
        c.F32(ref addAtkSpdDownResistRate);
        c.F32(ref addRestrictDashResistRate);
        c.F32(ref addBlowResistRate);
        c.F32(ref addFireResistRate);
        c.F32(ref addWaterResistRate);
        c.F32(ref addWindResistRate);
        c.F32(ref addEarthResistRate);
        c.F32(ref addLightResistRate);
        c.F32(ref addDarkResistRate);
        c.F32(ref addNormalResistRate);
        c.F32(ref addPlayerRaceResistRate);
        c.F32(ref addAnimalRaceResistRate);
        c.F32(ref addInsectRaceResistRate);
        c.F32(ref addPlantRaceResistRate);
        c.F32(ref addAquaticRaceResistRate);
        c.F32(ref addSpiritRaceResistRate);
        c.F32(ref addAsmodianRaceResistRate);
        c.F32(ref addPhantomRaceResistRate);
        c.F32(ref addPhyResistRate);
        c.F32(ref addMagRaceResistRate);
        c.F32(ref addCriticalResistRate);
        c.F32(ref addFireDamageUpRate);
        c.F32(ref addWaterDamageUpRate);
        c.F32(ref addWindDamageUpRate);
        c.F32(ref addEarthDamageUpRate);
        c.F32(ref addLightDamageUpRate);
        c.F32(ref addDarkDamageUpRate);
        c.F32(ref addMobDamageUpRate);
        c.F32(ref addPlayerRaceDamageUpRate);
        c.F32(ref addAnimalRaceDamageUpRate);
        c.F32(ref addInsectRaceDamageUpRate);
        c.F32(ref addPlantRaceDamageUpRate);
        c.F32(ref addAquaticRaceDamageUpRate);
        c.F32(ref addSpiritRaceDamageUpRate);
        c.F32(ref addAsmodianRaceDamageUpRate);
        c.F32(ref addPhantomRaceDamageUpRate);
        c.F32(ref addPhyDamageUpRate);
        c.F32(ref addMagDamageUpRate);
        c.F32(ref addInvalidRaceResistRate);
        c.F32(ref addInvalidRaceDamageUpRate);
        c.I32(ref addBagFrame);
        c.I32(ref addBagItemStack);
        c.I32(ref addGarageFrame);
        c.I32(ref addCrystalCaseFrame);
        c.I32(ref addElementCaseFrame);
        c.I32(ref addResistCaseFrame);
        c.I32(ref addPetBoxFrame);
        c.I32(ref addPetCaseFrame);
        c.I32(ref addCharacterCap);
        c.I32(ref addEquipAccCap);
        c.I32(ref addAvatarAccCap);
        c.F32(ref addSellBonusRate);
        c.F32(ref addPlayerAtkRate);
        c.F32(ref addPlayerDefRate);
        c.F32(ref addMobAtkRate);
        c.F32(ref addMobDefRate);
    }
}
