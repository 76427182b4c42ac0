// Bonuses from each source without the party's level adjustment (level sync), and values that only count against monsters.
public partial class ChrStatResponsePacket
{
    /// <summary>
    /// Bonuses to the five status values, split into passive and active sources. These ten open the
    /// optional block that LevelAdjustment handles, and they stay 0 if the message lacks it.
    /// </summary>
    public int beforeAdjustLevel_PassiveAddStr;
    public int beforeAdjustLevel_PassiveAddInt;
    public int beforeAdjustLevel_PassiveAddVit;
    public int beforeAdjustLevel_PassiveAddMen;
    public int beforeAdjustLevel_PassiveAddDex;
    public int beforeAdjustLevel_ActiveAddStr;
    public int beforeAdjustLevel_ActiveAddInt;
    public int beforeAdjustLevel_ActiveAddVit;
    public int beforeAdjustLevel_ActiveAddMen;
    public int beforeAdjustLevel_ActiveAddDex;
    /// <summary>
    /// Attack and defence bonuses, eight from passive sources and then eight from active ones.
    /// Names with PassiveAdd_Add or ActiveAdd_Add are separate values from those with a plain Add,
    /// and each has its own place in the message.
    /// </summary>
    public int beforeAdjustLevel_PassiveAddAtkToPlayer;
    public int beforeAdjustLevel_PassiveAddAtkToMob;
    public int beforeAdjustLevel_PassiveAddMatkToPlayer;
    public int beforeAdjustLevel_PassiveAddMatkToMob;
    public int beforeAdjustLevel_PassiveAddDefToPlayer;
    public int beforeAdjustLevel_PassiveAddMdefToPlayer;
    public int beforeAdjustLevel_PassiveAdd_AddDefToPlayer;
    public int beforeAdjustLevel_PassiveAdd_AddMdefToPlayer;
    public int beforeAdjustLevel_ActiveAddAtkToPlayer;
    public int beforeAdjustLevel_ActiveAddAtkToMob;
    public int beforeAdjustLevel_ActiveAddMatkToPlayer;
    public int beforeAdjustLevel_ActiveAddMatkToMob;
    public int beforeAdjustLevel_ActiveAddDefToPlayer;
    public int beforeAdjustLevel_ActiveAddMdefToPlayer;
    public int beforeAdjustLevel_ActiveAdd_AddDefToPlayer;
    public int beforeAdjustLevel_ActiveAdd_AddMdefToPlayer;
    /// <summary>
    /// Bonuses to the limits of the status values: one for all five together and one for each,
    /// first passive and then active.
    /// </summary>
    public int beforeAdjustLevel_PassiveAddBase5StatusLimitFix;
    public int beforeAdjustLevel_PassiveAddStrStatusLimitFix;
    public int beforeAdjustLevel_PassiveAddIntStatusLimitFix;
    public int beforeAdjustLevel_PassiveAddVitStatusLimitFix;
    public int beforeAdjustLevel_PassiveAddMenStatusLimitFix;
    public int beforeAdjustLevel_PassiveAddDexStatusLimitFix;
    public int beforeAdjustLevel_ActiveAddBase5StatusLimitFix;
    public int beforeAdjustLevel_ActiveAddStrStatusLimitFix;
    public int beforeAdjustLevel_ActiveAddIntStatusLimitFix;
    public int beforeAdjustLevel_ActiveAddVitStatusLimitFix;
    public int beforeAdjustLevel_ActiveAddMenStatusLimitFix;
    public int beforeAdjustLevel_ActiveAddDexStatusLimitFix;

    /// <summary>
    /// Counterparts of the ToPlayer defence values. They are sent only in 32 bits, near the end of
    /// the message, so they have no narrow copy.
    /// </summary>
    public int inAddDefToMob, inMultipleDefToMob, inAddMdefToMob, inMultipleMdefToMob;
    /// <summary>
    /// The hasComplement properties for monsters combine these flags with the level sync flags.
    /// Without the block they stay false, and only level sync counts.
    /// </summary>
    public bool field_change_add_defToMob, field_change_mul_defToMob, field_change_add_mdefToMob,
        field_change_mul_mdefToMob;
    /// <summary>
    /// These eight belong to the block of AgainstMonsters and not to that of LevelAdjustment,
    /// although their names follow the same pattern.
    /// </summary>
    public int beforeAdjustLevel_PassiveAddDefToMob;
    public int beforeAdjustLevel_PassiveAddMdefToMob;
    public int beforeAdjustLevel_PassiveAdd_AddDefToMob;
    public int beforeAdjustLevel_PassiveAdd_AddMdefToMob;
    public int beforeAdjustLevel_ActiveAddDefToMob;
    public int beforeAdjustLevel_ActiveAddMdefToMob;
    public int beforeAdjustLevel_ActiveAdd_AddDefToMob;
    public int beforeAdjustLevel_ActiveAdd_AddMdefToMob;

    /// <summary>
    /// Handles one optional block of 38 values of 32 bits, which is 152 bytes: 10 for the status
    /// values, 16 for attack and defence and 12 for the limits. Tails calls it after the
    /// finalAffect values and before equipItemRankAverage.
    /// </summary>
    void LevelAdjustment(Codec c)
    {
        // One check covers the whole block, so it is either complete or absent. A value added in
        // the middle would shift all that follow, including the equipment rank and the monster
        // block.
        if (!c.More())
            return;
        // The order here is Str, Int, Vit, Men, Dex, whereas Body begins with DEX. The two must
        // not be aligned with each other, because values would land in the wrong fields without
        // any error.
        c.I32(ref beforeAdjustLevel_PassiveAddStr);
        c.I32(ref beforeAdjustLevel_PassiveAddInt);
        c.I32(ref beforeAdjustLevel_PassiveAddVit);
        c.I32(ref beforeAdjustLevel_PassiveAddMen);
        c.I32(ref beforeAdjustLevel_PassiveAddDex);
        c.I32(ref beforeAdjustLevel_ActiveAddStr);
        c.I32(ref beforeAdjustLevel_ActiveAddInt);
        c.I32(ref beforeAdjustLevel_ActiveAddVit);
        c.I32(ref beforeAdjustLevel_ActiveAddMen);
        c.I32(ref beforeAdjustLevel_ActiveAddDex);
        // Within each source, attack comes before defence, and the value against players before
        // the one against monsters. The defence values against monsters are absent here and come
        // in AgainstMonsters.
        c.I32(ref beforeAdjustLevel_PassiveAddAtkToPlayer);
        c.I32(ref beforeAdjustLevel_PassiveAddAtkToMob);
        c.I32(ref beforeAdjustLevel_PassiveAddMatkToPlayer);
        c.I32(ref beforeAdjustLevel_PassiveAddMatkToMob);
        c.I32(ref beforeAdjustLevel_PassiveAddDefToPlayer);
        c.I32(ref beforeAdjustLevel_PassiveAddMdefToPlayer);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddDefToPlayer);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddMdefToPlayer);
        c.I32(ref beforeAdjustLevel_ActiveAddAtkToPlayer);
        c.I32(ref beforeAdjustLevel_ActiveAddAtkToMob);
        c.I32(ref beforeAdjustLevel_ActiveAddMatkToPlayer);
        c.I32(ref beforeAdjustLevel_ActiveAddMatkToMob);
        c.I32(ref beforeAdjustLevel_ActiveAddDefToPlayer);
        c.I32(ref beforeAdjustLevel_ActiveAddMdefToPlayer);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddDefToPlayer);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddMdefToPlayer);
        c.I32(ref beforeAdjustLevel_PassiveAddBase5StatusLimitFix);
        c.I32(ref beforeAdjustLevel_PassiveAddStrStatusLimitFix);
        c.I32(ref beforeAdjustLevel_PassiveAddIntStatusLimitFix);
        c.I32(ref beforeAdjustLevel_PassiveAddVitStatusLimitFix);
        c.I32(ref beforeAdjustLevel_PassiveAddMenStatusLimitFix);
        c.I32(ref beforeAdjustLevel_PassiveAddDexStatusLimitFix);
        c.I32(ref beforeAdjustLevel_ActiveAddBase5StatusLimitFix);
        c.I32(ref beforeAdjustLevel_ActiveAddStrStatusLimitFix);
        c.I32(ref beforeAdjustLevel_ActiveAddIntStatusLimitFix);
        c.I32(ref beforeAdjustLevel_ActiveAddVitStatusLimitFix);
        c.I32(ref beforeAdjustLevel_ActiveAddMenStatusLimitFix);
        c.I32(ref beforeAdjustLevel_ActiveAddDexStatusLimitFix);
    }

    /// <summary>
    /// Handles the last optional block of the message: four defence values, four flags and eight
    /// bonuses without level adjustment. It must stay the last call in Tails, since its check only
    /// asks whether anything is left.
    /// </summary>
    void AgainstMonsters(Codec c)
    {
        if (!c.More())
            return;
        c.I32(ref inAddDefToMob);
        c.I32(ref inMultipleDefToMob);
        c.I32(ref inAddMdefToMob);
        c.I32(ref inMultipleMdefToMob);
        // The flags are in the order add, multiply for defence and then for magic defence, the
        // same as the four values before them.
        c.Bool(ref field_change_add_defToMob);
        c.Bool(ref field_change_mul_defToMob);
        c.Bool(ref field_change_add_mdefToMob);
        c.Bool(ref field_change_mul_mdefToMob);
        c.I32(ref beforeAdjustLevel_PassiveAddDefToMob);
        c.I32(ref beforeAdjustLevel_PassiveAddMdefToMob);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddDefToMob);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddMdefToMob);
        c.I32(ref beforeAdjustLevel_ActiveAddDefToMob);
        c.I32(ref beforeAdjustLevel_ActiveAddMdefToMob);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddDefToMob);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddMdefToMob);
    }
}
