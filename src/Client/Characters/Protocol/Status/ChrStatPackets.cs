/// <summary>
/// Asks for the status of the player's own character with an empty request and holds the values of
/// the reply. The fields are only storage: Body and the methods it calls decide their order and
/// width in the message, so moving a field here changes nothing, while a new one needs its own
/// codec call. The response is also filled as part of the reply to a calculation of status points,
/// through the same Body.
/// </summary>
public sealed class ChrStatRequestPacket : EmptyRequestPacket;

/// <summary>All status values of the player's own character.</summary>
public sealed partial class ChrStatResponsePacket : ResponsePacket
{
    /// <summary>
    /// Except for the four HP and SP values, these are sent as fewer bytes than an int holds. The
    /// job number and the status points follow again in 32 bits, but inBANLvNo does not, so it is
    /// limited to one byte.
    /// </summary>
    public int inHP, inMaxHP, inSP, inMaxSP, inBANLvNo, inJobNo, inStatPt;
    public int inBaseDEX, inBaseSTR, inBaseINT, inBaseVIT, inBaseMEN;
    public int inRevisionDEX, inRevisionSTR, inRevisionINT, inRevisionVIT, inRevisionMEN;
    public int inAtkToPlayer, inAtkToMob, inMatkToPlayer, inMatkToMob, inAddPhysicDefToPlayer,
        inMultiplePhysicDefToPlayer, inAddMdefToPlayer, inMultipleMdefToPlayer, inHIT;
    public byte inATKAttributeNo, inDEFAttributeNo, inPKCount;
    public string? inGuildName;
    public short inBaseLv, inJobLv;
    public int inJobNeedExp, inJobNowExp, inMaxWeight, inNowWeight, inAdventurePoint, inAdventureMaxPoint;
    /// <summary>
    /// Travels as a whole number of seconds.
    /// </summary>
    public TimeSpan inAdventureHealTime;
    public bool field_change_max_hp, field_change_max_sp, field_change_atkToPlayer, field_change_atkToMob,
        field_change_add_defToPlayer, field_change_mul_defToPlayer, field_change_matkToPlayer,
        field_change_matkToMob, field_change_add_mdefToPlayer, field_change_mul_mdefToPlayer;
    public int inReincarnationCount;
    public bool isLevelSyncAtk, isLevelSyncMatk, isLevelSyncDef, isLevelSyncMdef, isLevelSyncHit;
    public long inNeedExp, inNowExp, inAccountMoney;
    public int rank_id, inspection, inspectionRank, inspectionRankRate, summoner_transform_id, mount_id;
    public bool inspectionDisplay, isLevelMaxBonus;
    public int skill_point, max_skill_point, inBagStackAdd, inGarageStackAdd;
    public ElementType equipElementTypeLv11Over;
    public int equipItemRankAverage;
    public float equipRank;
    public int addBase5StatusLimitFix, addStrStatusLimitFix, addIntStatusLimitFix, addVitStatusLimitFix,
        addMenStatusLimitFix, addDexStatusLimitFix;

    /// <summary>
    /// Whether the packet also contains the values that the character would have without its party's level adjustment (level sync), because
    /// they differ.
    /// </summary>
    public bool hasBeforeValue;
    /// <summary>
    /// Without values of their own in the message, these equal the inRevision fields after reading.
    /// </summary>
    public int beforeAdjustLevelAddStr, beforeAdjustLevelAddInt, beforeAdjustLevelAddVit, beforeAdjustLevelAddMen,
        beforeAdjustLevelAddDex;
    public bool field_change_str, field_change_int, field_change_vit, field_change_men, field_change_dex;
    public int finalAffectStr, finalAffectInt, finalAffectVit, finalAffectMen, finalAffectDex;
}
