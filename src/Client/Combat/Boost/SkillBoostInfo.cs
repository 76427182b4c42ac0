using static BuffExElement;

namespace SkillBoost;

/// <summary>State of the skill boost: the skills that are stronger for a while, their bonuses, and the remaining time.</summary>
public sealed class SkillBoostInfo
{
    /// <summary>A boosted skill with its bonuses.</summary>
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

    /// <summary>Method that updates the boost in its current state. Must be called once per frame.</summary>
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

    /// <summary>Resets the boost and removes all listeners.</summary>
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

    /// <summary>Passes a skill's first bonus of the given type to the callback; returns false if there is none.</summary>
    public bool CheckBuffEnable(Action<BuffExElement?>? dst, int skillNo, BuffExEffectType checkBuffType)
    {
        if (boostSkillBuffList.Find(entry => entry.skillNo == skillNo) is not { } boosted)
            return false;
        var found = boosted.buffList.Find(buff => buff.effectType == checkBuffType);
        dst?.Invoke(found);
        return found is not null;
    }

    /// <summary>Passes a skill's bonuses of the given types to the callback; returns false if the skill is not boosted.</summary>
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
        // The end of the boost is noticed up to one frame late, so subtract this delay from the cooldown.
        coolLimitTime += left;
        startTime = Clock.Now;
        Enter(SKILLBOOST_STATE.COOL_TIME);
    }

    void UpdateCoolTime()
    {
        if (GetCoolLimitTime() <= 0)
            Enter(SKILLBOOST_STATE.NONE);
    }

    // Times are in seconds and are not affected by the game speed. Ratios fall from 1 at the start to 0 at the end.

    public double GetStartTime() => startTime;

    public float GetBoostLimitTime() => (float)(boostLimitTime - (Clock.Now - startTime));
    public float GetBoostLimitRatio() => Ratio(GetBoostLimitTime(), boostTime);
    public double GetBoostStartTime() => startTime - (boostTime - boostLimitTime);

    public float GetCoolLimitTime() => (float)(coolLimitTime - (Clock.Now - startTime));
    public float GetCoolLimitTimeRatio() => Ratio(GetCoolLimitTime(), coolTime);
    public double GetCoolStartTime() => startTime - (coolTime - coolLimitTime);
    public double GetCoolEndTime() => startTime + coolLimitTime;

    // The server may send a duration of 0, or none at all. Avoid dividing by it.
    static float Ratio(float left, float whole) => whole > 0 ? Math.Clamp(left / whole, 0, 1) : 0;
}
