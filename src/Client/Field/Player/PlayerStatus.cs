/// <summary>Values of the player's own character, as last sent by the server.</summary>
public sealed class PlayerStatus
{
    /// <summary>Fraction of the maximum hit points below which the player is warned.</summary>
    public const float Danger = 0.35f;

    /// <summary>Maximum size of a stack in the storage, without any bonus.</summary>
    public const int UsualGarageStack = 999;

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

    /// <summary>Raised after every change. The second value is true if the whole status was requested again.</summary>
    public GameEvent<PlayerStatus, bool> onStatusUpdate { get; } = new();
    public event Action? onChangeExtraElementType;

    public long hp
    {
        get => hp_;
        set
        {
            hp_ = Math.Clamp(value, 0, Math.Max(0, maxHp_));
            onStatusUpdate.Raise(this, false);
        }
    }

    /// <summary>Current hit points as a fraction of the maximum, from 0 to 1.</summary>
    public float hpShare => (float)hp / Math.Max(maxHp, 1);

    /// <summary>Whether the hit points are so low that the next hits may kill the player.</summary>
    public bool isInDanger => hp > 0 && hpShare < Danger;

    public long sp
    {
        get => sp_;
        set
        {
            sp_ = Math.Clamp(value, 0, Math.Max(0, maxSp_));
            onStatusUpdate.Raise(this, false);
        }
    }

    public long maxHp { get => maxHp_; set => maxHp_ = value; }
    public long maxSp { get => maxSp_; set => maxSp_ = value; }

    /// <summary>Number of additional items that a stack in the bag can hold because of bonuses.</summary>
    public int bagStackBonus => PayingCourseInfo.GetBagItemStackAddValue(AccountInfo.inst.user_course_types) + appendBagStackSize;

    /// <summary>Maximum size of a stack in the storage.</summary>
    public int garageStack => UsualGarageStack + PayingCourseInfo.GetGarageItemStackAddValue(AccountInfo.inst.user_course_types) + appendGarageStackSize;

    public int Inspection
    {
        get;
        set
        {
            field = value;
            onStatusUpdate.Raise(this, false);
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
        onStatusUpdate.Raise(this, false);
    }

    public void SetStatus(ChrStatResponsePacket message)
    {
        Set(message);
        onStatusUpdate.Raise(this, true);
    }

    public void Set(ChrStatResponsePacket message)
    {
        featureNo = message.inJobNo;
        money = message.inAccountMoney;
        experience = message.inNowExp;
        needExperience = message.inNeedExp;
        level = message.inBaseLv;
        jobExperience = message.inJobNowExp;
        needJobExperience = message.inJobNeedExp;
        jobLevel = message.inJobLv;
        statusPoint = message.inStatPt;
        hp_ = message.inHP;
        sp_ = message.inSP;
        maxHp_ = message.inMaxHP;
        maxSp_ = message.inMaxSP;
        statusStr = message.inBaseSTR;
        statusInt = message.inBaseINT;
        statusVit = message.inBaseVIT;
        statusMen = message.inBaseMEN;
        statusDex = message.inBaseDEX;
        statusHit = message.inHIT;
        // Despite their names, the fields for the minimum and the maximum attack contain the attack against players and the attack against
        // monsters.
        statusMinAtk = message.inAtkToPlayer;
        statusMaxAtk = message.inAtkToMob;
        statusMinMAtk = message.inMatkToPlayer;
        statusMaxMAtk = message.inMatkToMob;
        statusAddDef = message.inAddPhysicDefToPlayer;
        statusMulDef = message.inMultiplePhysicDefToPlayer;
        statusAddMDef = message.inAddMdefToPlayer;
        statusMulMDef = message.inMultipleMdefToPlayer;
        atkElementNo = message.inATKAttributeNo;
        defElementNo = message.inDEFAttributeNo;
        correctStr = message.inRevisionSTR;
        correctInt = message.inRevisionINT;
        correctVit = message.inRevisionVIT;
        correctMen = message.inRevisionMEN;
        correctDex = message.inRevisionDEX;
        weight = message.inNowWeight;
        maxWeight = message.inMaxWeight;
        appendBagStackSize = message.inBagStackAdd;
        appendGarageStackSize = message.inGarageStackAdd;
        reincarnationCount = message.inReincarnationCount;
        isLevelMaxBonus = message.isLevelMaxBonus;
        skillPoint = message.skill_point;
        totalSkillPoint = message.max_skill_point;
        currentDp = message.inAdventurePoint;
        maxDp = message.inAdventureMaxPoint;
        playerRank = message.equipRank;
        equipRank = message.equipItemRankAverage;
        extraElementType = message.equipElementTypeLv11Over;
        // Setting this value notifies the listeners, so it is set last, when all other values are up to date.
        Inspection = message.inspection;
    }
}
