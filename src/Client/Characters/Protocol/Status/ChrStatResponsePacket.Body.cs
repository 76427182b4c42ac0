// Many values are sent twice: first in an old format with fewer bytes, which is ignored, and then in full size.
public partial class ChrStatResponsePacket
{
    /// <summary>
    /// The sequence of calls is the message format, and the codec handles the fields by reference.
    /// Everything up to the call of Tails is unconditional; optional parts belong there.
    /// StatusPoints calculations call this method too, so a change here also affects their reply.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref inHP);
        c.I32(ref inMaxHP);
        c.I32(ref inSP);
        c.I32(ref inMaxSP);
        c.U8(ref inBANLvNo);
        c.U8(ref inJobNo);
        // Four bytes that no field holds; they must still be passed over, or every later value
        // would be read from the wrong place.
        c.Skip(4);
        // From here to inHIT the values are 16 bits wide. An attack of 40000 does not fit, as the
        // signed maximum is 32767, so these fields are only right after the 32-bit calls further
        // down.
        c.I16(ref inStatPt);
        c.I16(ref inBaseDEX);
        c.I16(ref inBaseSTR);
        c.I16(ref inBaseINT);
        c.I16(ref inBaseVIT);
        c.I16(ref inBaseMEN);
        c.I16(ref inRevisionDEX);
        c.I16(ref inRevisionSTR);
        c.I16(ref inRevisionINT);
        c.I16(ref inRevisionVIT);
        c.I16(ref inRevisionMEN);
        c.I16(ref inAtkToPlayer);
        c.I16(ref inAtkToMob);
        c.I16(ref inMatkToPlayer);
        c.I16(ref inMatkToMob);
        c.I16(ref inAddPhysicDefToPlayer);
        c.I16(ref inMultiplePhysicDefToPlayer);
        c.I16(ref inAddMdefToPlayer);
        c.I16(ref inMultipleMdefToPlayer);
        c.I16(ref inHIT);
        c.U8(ref inATKAttributeNo);
        c.U8(ref inDEFAttributeNo);
        c.U8(ref inPKCount);
        c.Str8(ref inGuildName);
        c.I16(ref inBaseLv);
        c.I16(ref inJobLv);
        c.Skip(8);
        c.I32(ref inJobNeedExp);
        c.I32(ref inJobNowExp);
        c.I32(ref inMaxWeight);
        c.I32(ref inNowWeight);
        // One byte only, so 300 points would not fit; the 32-bit value follows later together with
        // the maximum.
        c.U8(ref inAdventurePoint);
        // The codec works on an int, so the time is turned into seconds and back. The cast drops
        // fractions: 90.7 seconds become 90, and the field then holds 90 seconds as well.
        var healSeconds = (int)inAdventureHealTime.TotalSeconds;
        c.I32(ref healSeconds);
        inAdventureHealTime = TimeSpan.FromSeconds(healSeconds);
        c.Bool(ref field_change_max_hp);
        c.Bool(ref field_change_max_sp);
        c.Bool(ref field_change_atkToPlayer);
        c.Bool(ref field_change_atkToMob);
        c.Bool(ref field_change_add_defToPlayer);
        c.Bool(ref field_change_mul_defToPlayer);
        c.Bool(ref field_change_matkToPlayer);
        c.Bool(ref field_change_matkToMob);
        c.Bool(ref field_change_add_mdefToPlayer);
        c.Bool(ref field_change_mul_mdefToPlayer);
        c.I32(ref inReincarnationCount);
        c.Bool(ref isLevelSyncAtk);
        c.Bool(ref isLevelSyncMatk);
        c.Bool(ref isLevelSyncDef);
        c.Bool(ref isLevelSyncMdef);
        c.Bool(ref isLevelSyncHit);
        c.I64(ref inNeedExp);
        c.I64(ref inNowExp);
        c.I32(ref rank_id);
        c.I32(ref inspection);
        c.Bool(ref inspectionDisplay);
        c.I32(ref inspectionRank);
        c.I32(ref inspectionRankRate);
        c.I32(ref summoner_transform_id);
        // Replaces the 16-bit attack and defence values. These calls must come after the narrow
        // ones, because the last value read stays in the field.
        c.I32(ref inAtkToPlayer);
        c.I32(ref inAtkToMob);
        c.I32(ref inMatkToPlayer);
        c.I32(ref inMatkToMob);
        c.I32(ref inAddPhysicDefToPlayer);
        c.I32(ref inMultiplePhysicDefToPlayer);
        c.I32(ref inAddMdefToPlayer);
        c.I32(ref inMultipleMdefToPlayer);
        c.I32(ref mount_id);
        c.Bool(ref isLevelMaxBonus);
        c.I64(ref inAccountMoney);
        c.I32(ref inAdventurePoint);
        c.I32(ref inAdventureMaxPoint);
        c.I32(ref skill_point);
        c.I32(ref inBagStackAdd);
        // Replaces the narrow status values, in the same order as before. The revision values must
        // be final before Tails copies them.
        c.I32(ref inBaseDEX);
        c.I32(ref inBaseSTR);
        c.I32(ref inBaseINT);
        c.I32(ref inBaseVIT);
        c.I32(ref inBaseMEN);
        c.I32(ref inRevisionDEX);
        c.I32(ref inRevisionSTR);
        c.I32(ref inRevisionINT);
        c.I32(ref inRevisionVIT);
        c.I32(ref inRevisionMEN);
        c.I32(ref inStatPt);
        c.I32(ref inHIT);
        c.I32(ref inGarageStackAdd);
        c.I32(ref inJobNo);
        c.I32(ref max_skill_point);
        // The element is sent as one byte here and may follow again in 32 bits in Tails, which
        // then takes precedence.
        c.U8(ref equipElementTypeLv11Over);
        Tails(c);
    }

    /// <summary>
    /// Handles the parts that a message may lack. They carry no marks of their own: each check only
    /// asks whether data is left, so a block can be present only if all earlier ones are. New parts
    /// therefore have to go at the end, after AgainstMonsters.
    /// </summary>
    void Tails(Codec c)
    {
        if (c.More())
            c.F32(ref equipRank);
        if (c.More())
            c.I32(ref equipElementTypeLv11Over);
        if (c.More())
        {
            c.I32(ref addBase5StatusLimitFix);
            c.I32(ref addStrStatusLimitFix);
            c.I32(ref addIntStatusLimitFix);
            c.I32(ref addVitStatusLimitFix);
            c.I32(ref addMenStatusLimitFix);
            c.I32(ref addDexStatusLimitFix);
        }
        // Gives the values without level adjustment a default before the optional block can
        // replace them. With inRevisionSTR at 12 and no block, beforeAdjustLevelAddStr becomes 12;
        // if the block brings 20, it becomes 20. Only reading does this, so that writing does not
        // overwrite values already set.
        if (c.Reading)
        {
            beforeAdjustLevelAddStr = inRevisionSTR;
            beforeAdjustLevelAddInt = inRevisionINT;
            beforeAdjustLevelAddVit = inRevisionVIT;
            beforeAdjustLevelAddMen = inRevisionMEN;
            beforeAdjustLevelAddDex = inRevisionDEX;
        }
        // Stored because the presence of the block is itself information: equal numbers alone
        // would not show whether the message had it.
        hasBeforeValue = c.More();
        if (hasBeforeValue)
        {
            c.I32(ref beforeAdjustLevelAddStr);
            c.I32(ref beforeAdjustLevelAddInt);
            c.I32(ref beforeAdjustLevelAddVit);
            c.I32(ref beforeAdjustLevelAddMen);
            c.I32(ref beforeAdjustLevelAddDex);
        }
        // Five flags and then five totals share one check, so they are present or absent together.
        if (c.More())
        {
            c.Bool(ref field_change_str);
            c.Bool(ref field_change_int);
            c.Bool(ref field_change_vit);
            c.Bool(ref field_change_men);
            c.Bool(ref field_change_dex);
            c.I32(ref finalAffectStr);
            c.I32(ref finalAffectInt);
            c.I32(ref finalAffectVit);
            c.I32(ref finalAffectMen);
            c.I32(ref finalAffectDex);
        }
        LevelAdjustment(c);
        if (c.More())
            c.I32(ref equipItemRankAverage);
        AgainstMonsters(c);
    }
}
