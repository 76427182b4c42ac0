/*
 * Builds the status packet of a character from its level, base points, job and summed bonuses. Of
 * first caps the five attributes, then derives HP, SP, attack and defence from the capped values
 * and fills the packet with them. Skill points and adventure points are added afterwards. Compare
 * comes last, because it works out combat power from values already in the packet and ranks it
 * against the Status of the other players online.
 */
namespace LocalServer;

/// <summary>Calculates the status values of a character.</summary>
static class Numbers
{
    /// <summary>Attack gained per level and per point of strength; magic attack gained per point of intelligence.</summary>
    const int AttackOfAPoint = 2;

    /// <summary>Whether a character has reached the highest level.</summary>
    public static bool IsComplete(Character character, Server server) => character.Level >= server.Tables.levelData.lastLevel;

    /// <param name="character">Character whose values are calculated.</param>
    /// <param name="gains">Sum of the character's bonuses.</param>
    /// <param name="server">Server on which the character is played.</param>
    public static ChrStatResponsePacket Of(Character character, BuffAffectInfo gains, Server server)
    {
        // A job that is not found leaves this null; Factor then returns 1, as it does for a
        // coefficient that is not above 0.
        var job = server.Tables.jobData.FindByJobID(character.Job);
        // Without a row for the level, inNeedExp is sent as 0.
        var next = server.Tables.levelData.Find(character.Level, server.EventTime.Now);

        // The cap grows with the level and applies to base points and bonus together. If
        // statusLimitByLevel were 10, level 20 would allow 200: a base of 150 with a bonus of 80
        // ends at 200, not 230. There is no lower bound, so negative bonuses reduce the value.
        var limit = server.Tables.constData.statusLimitByLevel * character.Level;
        var str = Math.Min(character.Str + gains.addStr, limit);
        var @int = Math.Min(character.Int + gains.addInt, limit);
        var vit = Math.Min(character.Vit + gains.addVit, limit);
        var men = Math.Min(character.Men + gains.addMen, limit);
        var dex = Math.Min(character.Dex + gains.addDex, limit);
        // The job factor scales the part from level and vit, and the flat bonus is added after it,
        // unscaled. Level 10 with 20 vit and a factor of 1.5 gives (200 + 300 + 200) * 1.5 = 1050,
        // plus addMHP. Fractions are cut off separately in both parts.
        var maxHp = (int)((200 + 30 * character.Level + 10 * vit) * Factor(job?.hp_coefficient)) + (int)gains.addMHP;
        var maxSp = (int)((100 + 5 * character.Level + 5 * men) * Factor(job?.sp_coefficient)) + (int)gains.addMSP;
        // Level and strength weigh the same: level 10 with 20 str gives 10 + 2 * 30 = 70. Bonuses
        // against players and monsters are added later, separately.
        var attack = 10 + AttackOfAPoint * (character.Level + str);
        var magic = 10 + AttackOfAPoint * (character.Level + @int);
        // HP or SP that is not stored counts as full, and a stored value above the maximum, such
        // as after losing a bonus, is shown as the maximum. The revision fields hold only what the
        // cap lets through, so base plus revision equals the final attribute: a base of 150 capped
        // at 200 has a revision of 50, and a base above the cap has a negative one. The
        // field_change flags compare the bonuses before the cap. Each point of vit or men adds one
        // point of defence, while str and int count double for attack.
        var status = new ChrStatResponsePacket
        {
            equipRank = gains.allEquipItemRank,
            equipItemRankAverage = (int)gains.allEquipItemRank,
            inHP = Math.Clamp(character.Hp ?? maxHp, 0, maxHp),
            inMaxHP = maxHp,
            inSP = Math.Clamp(character.Sp ?? maxSp, 0, maxSp),
            inMaxSP = maxSp,
            inJobNo = character.Job,
            mount_id = character.Mount,
            inBaseLv = (short)character.Level,
            isLevelMaxBonus = IsComplete(character, server),
            inJobLv = (short)character.JobLevel,
            inNowExp = character.Exp,
            inNeedExp = next?.nextExp ?? 0,
            inJobNowExp = character.JobExp,
            inAccountMoney = character.Money,
            inMaxWeight = Bag.MostWeight(character, server),
            inBagStackAdd = BagSize.Piles.OwnOf(character, server),
            inGarageStackAdd = BagSize.GaragePiles.OwnOf(character, server),
            inStatPt = character.StatusPoints,
            inBaseDEX = character.Dex,
            inBaseSTR = character.Str,
            inBaseINT = character.Int,
            inBaseVIT = character.Vit,
            inBaseMEN = character.Men,
            inRevisionDEX = dex - character.Dex,
            inRevisionSTR = str - character.Str,
            inRevisionINT = @int - character.Int,
            inRevisionVIT = vit - character.Vit,
            inRevisionMEN = men - character.Men,
            beforeAdjustLevelAddDex = dex - character.Dex,
            beforeAdjustLevelAddStr = str - character.Str,
            beforeAdjustLevelAddInt = @int - character.Int,
            beforeAdjustLevelAddVit = vit - character.Vit,
            beforeAdjustLevelAddMen = men - character.Men,
            beforeAdjustLevel_PassiveAddStr = gains.beforeAdjustLevel_PassiveAddStr,
            beforeAdjustLevel_PassiveAddInt = gains.beforeAdjustLevel_PassiveAddInt,
            beforeAdjustLevel_PassiveAddVit = gains.beforeAdjustLevel_PassiveAddVit,
            beforeAdjustLevel_PassiveAddMen = gains.beforeAdjustLevel_PassiveAddMen,
            beforeAdjustLevel_PassiveAddDex = gains.beforeAdjustLevel_PassiveAddDex,
            beforeAdjustLevel_ActiveAddStr = gains.beforeAdjustLevel_ActiveAddStr,
            beforeAdjustLevel_ActiveAddInt = gains.beforeAdjustLevel_ActiveAddInt,
            beforeAdjustLevel_ActiveAddVit = gains.beforeAdjustLevel_ActiveAddVit,
            beforeAdjustLevel_ActiveAddMen = gains.beforeAdjustLevel_ActiveAddMen,
            beforeAdjustLevel_ActiveAddDex = gains.beforeAdjustLevel_ActiveAddDex,
            beforeAdjustLevel_ActiveAddAtkToPlayer = AttackOfAPoint * gains.beforeAdjustLevel_ActiveAddStr,
            beforeAdjustLevel_ActiveAddAtkToMob = AttackOfAPoint * gains.beforeAdjustLevel_ActiveAddStr,
            beforeAdjustLevel_ActiveAddMatkToPlayer = AttackOfAPoint * gains.beforeAdjustLevel_ActiveAddInt,
            beforeAdjustLevel_ActiveAddMatkToMob = AttackOfAPoint * gains.beforeAdjustLevel_ActiveAddInt,
            beforeAdjustLevel_ActiveAdd_AddDefToPlayer = gains.beforeAdjustLevel_ActiveAddVit,
            beforeAdjustLevel_ActiveAdd_AddDefToMob = gains.beforeAdjustLevel_ActiveAddVit,
            beforeAdjustLevel_ActiveAdd_AddMdefToPlayer = gains.beforeAdjustLevel_ActiveAddMen,
            beforeAdjustLevel_ActiveAdd_AddMdefToMob = gains.beforeAdjustLevel_ActiveAddMen,
            inAtkToPlayer = attack + gains.addAtkToPlayer,
            inAtkToMob = attack + gains.addAtkToMob,
            inMatkToPlayer = magic + gains.addMatkToPlayer,
            inMatkToMob = magic + gains.addMatkToMob,
            inAddPhysicDefToPlayer = vit + gains.addDefToPlayer,
            inAddMdefToPlayer = men + gains.addMdefToPlayer,
            inAddDefToMob = vit + gains.addDefToMob,
            inAddMdefToMob = men + gains.addMdefToMob,
            inHIT = dex + gains.addHit,
            inAdventureMaxPoint = server.Tables.constData.maxDp,
            inspectionDisplay = !character.HidesPower,
            equipElementTypeLv11Over = CommonUtilBase.IsHighElement((ElementType)gains.equipElementType) ? (ElementType)gains.equipElementType : default,
            field_change_str = gains.addStr != gains.beforeAdjustLevelAddStr,
            field_change_int = gains.addInt != gains.beforeAdjustLevelAddInt,
            field_change_vit = gains.addVit != gains.beforeAdjustLevelAddVit,
            field_change_men = gains.addMen != gains.beforeAdjustLevelAddMen,
            field_change_dex = gains.addDex != gains.beforeAdjustLevelAddDex,
            finalAffectStr = str,
            finalAffectInt = @int,
            finalAffectVit = vit,
            finalAffectMen = men,
            finalAffectDex = dex,
        };
        (status.skill_point, status.max_skill_point) = Learning.SkillPoints(character, server);
        (status.inAdventurePoint, status.inAdventureHealTime) = AdventurePoints.Of(character, server);
        // Has to follow the initializer, since it reads attack, defence and maximum HP from the
        // packet.
        Compare(status, character, server);
        return status;
    }

    /// <summary>Calculates the character's combat power, and its rank among the players who are online.</summary>
    static void Compare(ChrStatResponsePacket status, Character character, Server server)
    {
        // Only the stronger of the two attacks counts, so raising the weaker one changes nothing.
        // Attack 70, magic attack 40, defences 20 and 15 and 1050 HP give 70 + 20 + 15 + 105 =
        // 210.
        status.inspection = Math.Max(status.inAtkToMob, status.inMatkToMob) + status.inAddDefToMob + status.inAddMdefToMob + status.inMaxHP / 10;
        // Leaves the character itself out, because its Status may still hold values from before
        // this calculation. The 1 added in the next two lines counts it again.
        var others = server.World.Players.Where(other => other.Character.No != character.No);
        // Only players with strictly more power push the rank down, so equal players share a rank.
        // With powers of 300, 210 and 210, both players at 210 get rank 2.
        status.inspectionRank = 1 + others.Count(other => other.Status.inspection > status.inspection);
        // The share of the rank among all players online in percent, rounded up: rank 2 of 3 gives
        // 67, and a character alone online gets 100. Writing 100.0 keeps the division from
        // dropping the fraction before Ceiling sees it.
        status.inspectionRankRate = (int)Math.Ceiling(100.0 * status.inspectionRank / (1 + others.Count()));
    }

    // Factor of a job for a status value. Jobs without one use 1, as the novice does.
    static float Factor(float? coefficient) => coefficient is > 0 and var factor ? factor : 1;
}
