using static BuffExElement;

namespace SkillBoost;

/// <summary>Which skills are stronger for a while, in what, and for how long still.</summary>
public sealed class SkillBoostInfo
{
    /// <summary>What a boosted skill gains.</summary>
    public sealed record skillBoostBuffList(int skillNo, List<BuffExElement> buffList);

    static readonly BuffExEffectType[] UsedHere =
        [BuffExEffectType.Skill_CooltimeCutDown, BuffExEffectType.Skill_SpellSpeedUp, BuffExEffectType.Skill_AtkSpeedUp];

    float boostTime, coolTime, boostLimitTime, coolLimitTime;
    double startTime;
    int[] boostSkillIDList = [];
    List<skillBoostBuffList> boostSkillBuffList = [];

    public SkillBoostInfo() => ResetSkillBoostInfo();

    public SKILLBOOST_STATE state { get; private set; }
    public bool isSkillBoost => state == SKILLBOOST_STATE.VALID;
    public bool isCoolTime => state == SKILLBOOST_STATE.COOL_TIME;
    public bool isNone => state == SKILLBOOST_STATE.NONE;

    /// <summary>Runs once a frame.</summary>
    public Action update { get; private set; } = null!;

    public event Action? changeBoostStateAction, changeCoolTimeStateAction, changeNoneStateAction;

    public void SetSkillBoostInfo(SkillBoostInfoResponsePacket info)
    {
        if (info.SkillBoostState != state)
            Enter(info.SkillBoostState);
        startTime = Clock.Now;
        boostLimitTime = info.RemainingEnableTime;
        coolLimitTime = info.RemainingCoolTime;
        boostSkillIDList = info.SkillNoList ?? [];
        boostSkillBuffList = [.. boostSkillIDList.Select(BuffsOf).OfType<skillBoostBuffList>()];
        boostTime = info.EnableTime;
        coolTime = info.CoolTime;
    }

    /// <summary>Forgets everything, and all listeners.</summary>
    public void ResetSkillBoostInfo()
    {
        startTime = 0;
        boostLimitTime = 0;
        coolLimitTime = 0;
        boostSkillIDList = [];
        boostSkillBuffList = [];
        changeBoostStateAction = null;
        changeCoolTimeStateAction = null;
        changeNoneStateAction = null;
        Enter(SKILLBOOST_STATE.NONE);
    }

    /// <summary>Calls back with the first gain of a kind that a skill has; false when it has none.</summary>
    public bool CheckBuffEnable(Action<BuffExElement?>? dst, int skillNo, BuffExEffectType checkBuffType)
    {
        if (boostSkillBuffList.Find(entry => entry.skillNo == skillNo) is not { } boosted)
            return false;
        var found = boosted.buffList.Find(buff => buff.effectType == checkBuffType);
        dst?.Invoke(found);
        return found is not null;
    }

    /// <summary>Calls back with all gains of some kinds; false when the skill has none of any kind.</summary>
    public bool CheckBuffEnable(Action<List<BuffExElement>>? dst, int skillNo, BuffExEffectType[] checkBuffType)
    {
        if (boostSkillBuffList.Find(entry => entry.skillNo == skillNo) is not { } boosted)
            return false;
        dst?.Invoke(boosted.buffList.FindAll(buff => checkBuffType.Contains(buff.effectType)));
        return true;
    }

    public bool CheckSkillBoostTarget(int skillNo) => boostSkillIDList.Contains(skillNo);

    static skillBoostBuffList? BuffsOf(int skillNo)
    {
        if (GlobalResources.instance.skillItemData.Find(skillNo) is not { } skill)
            return null;
        var buffs = GlobalResources.instance.buffExData.Find(skill.skillboost_buff_id);
        return buffs.Exists(buff => UsedHere.Contains(buff.effectType)) ? new(skillNo, buffs) : null;
    }

    void Enter(SKILLBOOST_STATE next)
    {
        state = next;
        switch (next)
        {
            case SKILLBOOST_STATE.VALID:
                update = UpdateBoost;
                changeBoostStateAction?.Invoke();
                break;
            case SKILLBOOST_STATE.COOL_TIME:
                update = UpdateCoolTime;
                changeCoolTimeStateAction?.Invoke();
                break;
            case SKILLBOOST_STATE.NONE:
                update = static () => { };
                changeNoneStateAction?.Invoke();
                break;
        }
    }

    void UpdateBoost()
    {
        var left = GetBoostLimitTime();
        if (left > 0)
            return;
        // What the boost ran too long is gone from the pause after it.
        coolLimitTime += left;
        startTime = Clock.Now;
        Enter(SKILLBOOST_STATE.COOL_TIME);
    }

    void UpdateCoolTime()
    {
        if (GetCoolLimitTime() <= 0)
            Enter(SKILLBOOST_STATE.NONE);
    }

    // In seconds of the unscaled clock; the ratios are what is left, from 1 to 0.

    public double GetStartTime() => startTime;

    public float GetBoostLimitTime() => (float)(boostLimitTime - (Clock.Now - startTime));
    public float GetBoostLimitRatio() => Ratio(GetBoostLimitTime(), boostTime);
    public double GetBoostStartTime() => startTime - (boostTime - boostLimitTime);

    public float GetCoolLimitTime() => (float)(coolLimitTime - (Clock.Now - startTime));
    public float GetCoolLimitTimeRatio() => Ratio(GetCoolLimitTime(), coolTime);
    public double GetCoolStartTime() => startTime - (coolTime - coolLimitTime);
    public double GetCoolEndTime() => startTime + coolLimitTime;

    // The server may set no end, or no time at all.
    static float Ratio(float left, float whole) => whole > 0 ? Math.Clamp(left / whole, 0, 1) : 0;
}
