/*
 * Computes a character's complete status packet from its level, base values, job and worn items.
 * Of first adds the items' bonuses to the five base values, derives HP, SP, attack and defence
 * from the sums, and finally rates the whole against the other players in the world. It stores
 * nothing in the character, so the result has to be worked out again after any of these inputs has
 * changed.
 */
namespace LocalServer;

/// <summary>Works out how strong a character is.</summary>
static class Numbers
{
    const int WeightLimit = 1000;

    public static ChrStatResponsePacket Of(Character character, Server server)
    {
        var job = server.Tables.jobData.FindByJobID(character.Job);
        var next = server.Tables.levelData.Find(character.Level, server.Now.DateTime);
        // Worn entries whose item or table row can't be found drop out here, so they count neither
        // in the sums nor in the average item level.
        var worn = character.Worn.Values.Select(uid => server.Items.Find(character, uid)).OfType<Item>()
            .Select(item => server.Tables.itemData.Find(item.No)).OfType<ItemElement>().ToArray();
        int Worn(Func<ItemElement, int> value) => worn.Sum(value);

        var str = character.Str + Worn(item => item.adjustSTR);
        var @int = character.Int + Worn(item => item.adjustINT);
        var vit = character.Vit + Worn(item => item.adjustVIT);
        var men = character.Men + Worn(item => item.adjustMEN);
        var dex = character.Dex + Worn(item => item.adjustDEX);
        // Level 10 with 20 vit gives 200 + 300 + 200 = 700. A job coefficient of 1.5 makes that
        // 1050, and fractions are cut off. The items' own HP is added afterwards and so is not
        // multiplied.
        var maxHp = (int)((200 + 30 * character.Level + 10 * vit) * Factor(job?.hp_coefficient)) + Worn(item => item.adjustHP);
        var maxSp = (int)((100 + 5 * character.Level + 5 * men) * Factor(job?.sp_coefficient)) + Worn(item => item.adjustSP);
        var attack = 10 + 2 * (character.Level + str);
        var magic = 10 + 2 * (character.Level + @int);
        // Average throws on an empty sequence, so a character without equipment gets 0 directly.
        var rank = worn.Length == 0 ? 0 : (float)worn.Average(item => item.itemLv);
        // HP or SP that are not set count as full, and stored values above the maximum are cut to
        // it, for instance after an item has been taken off. Math.Clamp throws if a maximum is
        // negative.
        var status = new ChrStatResponsePacket
        {
            equipRank = rank,
            equipItemRankAverage = (int)rank,
            inHP = Math.Clamp(character.Hp ?? maxHp, 0, maxHp),
            inMaxHP = maxHp,
            inSP = Math.Clamp(character.Sp ?? maxSp, 0, maxSp),
            inMaxSP = maxSp,
            inJobNo = character.Job,
            mount_id = character.Mount,
            inBaseLv = (short)character.Level,
            inJobLv = (short)character.JobLevel,
            inNowExp = character.Exp,
            inNeedExp = next?.nextExp ?? 0,
            inJobNowExp = character.JobExp,
            inAccountMoney = character.Money,
            inMaxWeight = WeightLimit,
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
            inAtkToPlayer = attack + Worn(item => item.atkToPlayer),
            inAtkToMob = attack + Worn(item => item.atkToMob),
            inMatkToPlayer = magic + Worn(item => item.matkToPlayer),
            inMatkToMob = magic + Worn(item => item.matkToMob),
            inAddPhysicDefToPlayer = vit + Worn(item => item.defToPlayer),
            inAddMdefToPlayer = men + Worn(item => item.mdefToPlayer),
            inAddDefToMob = vit + Worn(item => item.defToMob),
            inAddMdefToMob = men + Worn(item => item.mdefToMob),
            inHIT = character.Level + dex + Worn(item => item.HIT),
        };
        // Only the stronger kind of attack counts. With attack 60, magic 40, defences of 20 each
        // and 705 HP this is 60 + 20 + 20 + 70 = 170.
        status.inspection = Math.Max(status.inAtkToMob, status.inMatkToMob) + status.inAddDefToMob + status.inAddMdefToMob + maxHp / 10;
        // Counts only players with a strictly higher value, so equals share a rank: 500, 500 and
        // 300 become 1, 1 and 3.
        status.inspectionRank = 1 + server.World.Players.Count(other => other.Character.No != character.No && other.Status.inspection > status.inspection);
        status.inspectionDisplay = !character.HidesPower;
        return status;
    }

    // Jobs without a factor of their own are as the novice.
    static float Factor(float? coefficient) => coefficient is > 0 and var factor ? factor : 1;
}
