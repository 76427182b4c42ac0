/// <summary>The own character's numbers as the server last said them.</summary>
public sealed class PlayerStatus
{
    /// <summary>The share of the HP from which on the player is warned.</summary>
    public const float Danger = 0.35f;

    long hp_, sp_, maxHp_, maxSp_;

    public int charaNo;
    public int featureNo;
    public long money;
    public long experience, needExperience;
    public short level;
    public int jobExperience, needJobExperience;
    public short jobLevel;
    public int skillPoint, totalSkillPoint, statusPoint;
    public int statusStr, statusInt, statusVit, statusMen, statusDex;
    public int statusMinAtk, statusMaxAtk, statusMinMAtk, statusMaxMAtk;
    public int statusAddDef, statusMulDef, statusAddMDef, statusMulMDef, statusHit;
    public byte atkElementNo, defElementNo;
    public int correctStr, correctInt, correctVit, correctMen, correctDex;
    public int weight, maxWeight;
    public int appendBagStackSize, appendGarageStackSize;
    public int reincarnationCount;
    public int currentDp, maxDp;
    public bool isLevelMaxBonus;
    public float playerRank, equipRank;

    /// <summary>Raised after every change; true when the whole status was read anew.</summary>
    public event Action<PlayerStatus, bool>? onStatusUpdate;
    public event Action? onChangeExtraElementType;

    public long hp
    {
        get => hp_;
        set
        {
            hp_ = Math.Clamp(value, 0, Math.Max(0, maxHp_));
            onStatusUpdate?.Invoke(this, false);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float hpShare => (float)hp / Math.Max(maxHp, 1);

    /// <summary>Whether the next blows may be the last.</summary>
    public bool isInDanger => hp > 0 && hpShare < Danger;

    public long sp
    {
        get => sp_;
        set
        {
            sp_ = Math.Clamp(value, 0, Math.Max(0, maxSp_));
            onStatusUpdate?.Invoke(this, false);
        }
    }

    public long maxHp { get => maxHp_; set => maxHp_ = value; }
    public long maxSp { get => maxSp_; set => maxSp_ = value; }

    public int Inspection
    {
        get;
        set
        {
            field = value;
            onStatusUpdate?.Invoke(this, false);
        }
    }

    public ElementType extraElementType
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onChangeExtraElementType?.Invoke();
        }
    }

    public void UpdateStatus(ChrStatResponsePacket message)
    {
        Set(message);
        onStatusUpdate?.Invoke(this, false);
    }

    public void SetStatus(ChrStatResponsePacket message)
    {
        Set(message);
        onStatusUpdate?.Invoke(this, true);
    }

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
