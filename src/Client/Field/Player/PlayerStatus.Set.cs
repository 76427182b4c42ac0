public partial class PlayerStatus
{
    public void Set(ChrStatResponsePacket message)
    {
        (featureNo, money) = (message.inJobNo, message.inAccountMoney);
        (experience, needExperience, level) = (message.inNowExp, message.inNeedExp, message.inBaseLv);
        (jobExperience, needJobExperience, jobLevel) = (message.inJobNowExp, message.inJobNeedExp, message.inJobLv);
        statusPoint = message.inStatPt;
        (hp_, sp_, maxHp_, maxSp_) = (message.inHP, message.inSP, message.inMaxHP, message.inMaxSP);
        (statusStr, statusInt, statusVit) = (message.inBaseSTR, message.inBaseINT, message.inBaseVIT);
        (statusMen, statusDex, statusHit) = (message.inBaseMEN, message.inBaseDEX, message.inHIT);
        // The lesser values are those against players, the greater ones those against monsters.
        (statusMinAtk, statusMaxAtk) = (message.inAtkToPlayer, message.inAtkToMob);
        (statusMinMAtk, statusMaxMAtk) = (message.inMatkToPlayer, message.inMatkToMob);
        (statusAddDef, statusMulDef) = (message.inAddPhysicDefToPlayer, message.inMultiplePhysicDefToPlayer);
        (statusAddMDef, statusMulMDef) = (message.inAddMdefToPlayer, message.inMultipleMdefToPlayer);
        (atkElementNo, defElementNo) = (message.inATKAttributeNo, message.inDEFAttributeNo);
        (correctStr, correctInt, correctVit) = (message.inRevisionSTR, message.inRevisionINT, message.inRevisionVIT);
        (correctMen, correctDex) = (message.inRevisionMEN, message.inRevisionDEX);
        (weight, maxWeight) = (message.inNowWeight, message.inMaxWeight);
        (appendBagStackSize, appendGarageStackSize) = (message.inBagStackAdd, message.inGarageStackAdd);
        (reincarnationCount, isLevelMaxBonus) = (message.inReincarnationCount, message.isLevelMaxBonus);
        (skillPoint, totalSkillPoint) = (message.skill_point, message.max_skill_point);
        (currentDp, maxDp) = (message.inAdventurePoint, message.inAdventureMaxPoint);
        (playerRank, equipRank) = (message.equipRank, message.equipItemRankAverage);
        extraElementType = message.equipElementTypeLv11Over;
        // Listeners hear of it once everything is in its place.
        Inspection = message.inspection;
    }
}
