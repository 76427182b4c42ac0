/// <summary>The own character's numbers as the server last said them.</summary>
public sealed partial class PlayerStatus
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
}
