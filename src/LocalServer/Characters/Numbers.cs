namespace LocalServer;

/// <summary>Works out how strong a character is.</summary>
static class Numbers
{
    const int WeightLimit = 1000;

    public static ChrStatResponsePacket Of(Character character, Server server)
    {
        var job = server.Tables.jobData.FindByJobID(character.Job);
        var next = server.Tables.levelData.Find(character.Level, server.Now.DateTime);
        var maxHp = (int)((200 + 30 * character.Level + 10 * character.Vit) * Factor(job?.hp_coefficient));
        var maxSp = (int)((100 + 5 * character.Level + 5 * character.Men) * Factor(job?.sp_coefficient));
        var attack = 10 + 2 * (character.Level + character.Str);
        var magic = 10 + 2 * (character.Level + character.Int);
        return new()
        {
            inHP = Math.Clamp(character.Hp ?? maxHp, 0, maxHp),
            inMaxHP = maxHp,
            inSP = Math.Clamp(character.Sp ?? maxSp, 0, maxSp),
            inMaxSP = maxSp,
            inJobNo = character.Job,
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
            inAtkToPlayer = attack,
            inAtkToMob = attack,
            inMatkToPlayer = magic,
            inMatkToMob = magic,
            inAddPhysicDefToPlayer = character.Vit,
            inAddMdefToPlayer = character.Men,
            inHIT = character.Level + character.Dex,
        };
    }

    // Jobs without a factor of their own are as the novice.
    static float Factor(float? coefficient) => coefficient is > 0 and var factor ? factor : 1;
}
