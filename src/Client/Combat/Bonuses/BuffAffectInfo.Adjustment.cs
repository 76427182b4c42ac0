// The character's bonuses from before the level adjustment (level sync), and bonuses that count only against monsters.
public partial class BuffAffectInfo
{
    public int addBagFrameExtend, addBagFrameExtendEx, beforeAdjustLevel_PassiveAddStr, beforeAdjustLevel_PassiveAddInt,
        beforeAdjustLevel_PassiveAddVit, beforeAdjustLevel_PassiveAddMen, beforeAdjustLevel_PassiveAddDex,
        beforeAdjustLevel_ActiveAddStr, beforeAdjustLevel_ActiveAddInt, beforeAdjustLevel_ActiveAddVit,
        beforeAdjustLevel_ActiveAddMen, beforeAdjustLevel_ActiveAddDex, beforeAdjustLevel_PassiveAddMinAtk,
        beforeAdjustLevel_PassiveAddMaxAtk, beforeAdjustLevel_PassiveAddMinMatk, beforeAdjustLevel_PassiveAddMaxMatk,
        beforeAdjustLevel_PassiveAddDef, beforeAdjustLevel_PassiveAddMdef, beforeAdjustLevel_PassiveAdd_AddDef,
        beforeAdjustLevel_PassiveAdd_AddMdef, beforeAdjustLevel_ActiveAddMinAtk, beforeAdjustLevel_ActiveAddMaxAtk,
        beforeAdjustLevel_ActiveAddMinMatk, beforeAdjustLevel_ActiveAddMaxMatk, beforeAdjustLevel_ActiveAddDef,
        beforeAdjustLevel_ActiveAddMdef, beforeAdjustLevel_ActiveAdd_AddDef, beforeAdjustLevel_ActiveAdd_AddMdef,
        beforeAdjustLevel_PassiveAddBase5StatusLimitFix, beforeAdjustLevel_PassiveAddStrStatusLimitFix,
        beforeAdjustLevel_PassiveAddIntStatusLimitFix, beforeAdjustLevel_PassiveAddVitStatusLimitFix,
        beforeAdjustLevel_PassiveAddMenStatusLimitFix, beforeAdjustLevel_PassiveAddDexStatusLimitFix,
        beforeAdjustLevel_ActiveAddBase5StatusLimitFix, beforeAdjustLevel_ActiveAddStrStatusLimitFix,
        beforeAdjustLevel_ActiveAddIntStatusLimitFix, beforeAdjustLevel_ActiveAddVitStatusLimitFix,
        beforeAdjustLevel_ActiveAddMenStatusLimitFix, beforeAdjustLevel_ActiveAddDexStatusLimitFix, addDefToMob, addMdefToMob,
        add_AddDefToMob, add_AddMdefToMob, beforeAdjustLevel_PassiveAddDef_vsMob, beforeAdjustLevel_PassiveAddMdef_vsMob,
        beforeAdjustLevel_PassiveAdd_AddDef_vsMob, beforeAdjustLevel_PassiveAdd_AddMdef_vsMob,
        beforeAdjustLevel_ActiveAddDef_vsMob, beforeAdjustLevel_ActiveAddMdef_vsMob, beforeAdjustLevel_ActiveAdd_AddDef_vsMob,
        beforeAdjustLevel_ActiveAdd_AddMdef_vsMob;
    public float equipRankRefine, equipRankEquipSoulOrbCase;

    void Adjustment(Codec c)
    {
        c.I32(ref addBagFrameExtend);
        c.I32(ref addBagFrameExtendEx);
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
        c.I32(ref beforeAdjustLevel_PassiveAddMinAtk);
        c.I32(ref beforeAdjustLevel_PassiveAddMaxAtk);
        c.I32(ref beforeAdjustLevel_PassiveAddMinMatk);
        c.I32(ref beforeAdjustLevel_PassiveAddMaxMatk);
        c.I32(ref beforeAdjustLevel_PassiveAddDef);
        c.I32(ref beforeAdjustLevel_PassiveAddMdef);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddDef);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddMdef);
        c.I32(ref beforeAdjustLevel_ActiveAddMinAtk);
        c.I32(ref beforeAdjustLevel_ActiveAddMaxAtk);
        c.I32(ref beforeAdjustLevel_ActiveAddMinMatk);
        c.I32(ref beforeAdjustLevel_ActiveAddMaxMatk);
        c.I32(ref beforeAdjustLevel_ActiveAddDef);
        c.I32(ref beforeAdjustLevel_ActiveAddMdef);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddDef);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddMdef);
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
        c.I32(ref addDefToMob);
        c.I32(ref addMdefToMob);
        c.I32(ref add_AddDefToMob);
        c.I32(ref add_AddMdefToMob);
        c.I32(ref beforeAdjustLevel_PassiveAddDef_vsMob);
        c.I32(ref beforeAdjustLevel_PassiveAddMdef_vsMob);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddDef_vsMob);
        c.I32(ref beforeAdjustLevel_PassiveAdd_AddMdef_vsMob);
        c.I32(ref beforeAdjustLevel_ActiveAddDef_vsMob);
        c.I32(ref beforeAdjustLevel_ActiveAddMdef_vsMob);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddDef_vsMob);
        c.I32(ref beforeAdjustLevel_ActiveAdd_AddMdef_vsMob);
        c.F32(ref equipRankRefine);
        c.F32(ref equipRankEquipSoulOrbCase);
    }
}
