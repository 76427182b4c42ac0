/*
 * Forwards the state, times and events of one private SkillBoostInfo and ties them to a status
 * icon. Data enters through SetSkillBoostInfo, either directly or as the callback of
 * LoadSkillBoost. ResetSkillBoostInfo attaches the handlers that show and remove the icon, so it
 * has to run before the icon can follow the state. The bonus and target checks return false while
 * no boost is active.
 */
using System.Collections;
using static BuffExElement;

// Some skills can be boosted for a while. The shortcut bar and the skill menu read the state of these boosts here.
public partial class PlayerController
{
    /// <summary>
    /// Adding and deleting the icon must use the same number, or it would stay visible.
    /// </summary>
    const int SkillBoostIcon = 999;

    readonly SkillBoost.SkillBoostInfo skillBoostInfo = new();

    public SKILLBOOST_STATE skillBoostState => skillBoostInfo.state;
    public bool isSkillBoost => skillBoostInfo.isSkillBoost;

    public double GetBoostStartTime() => skillBoostInfo.GetBoostStartTime();
    public float GetBoostLimitTime() => skillBoostInfo.GetBoostLimitTime();
    public float GetBoostLimitTimeRatio() => skillBoostInfo.GetBoostLimitRatio();
    public double GetCoolStartTime() => skillBoostInfo.GetCoolStartTime();
    public float GetCoolLimitTime() => skillBoostInfo.GetCoolLimitTime();
    public float GetCoolLimitTimeRatio() => skillBoostInfo.GetCoolLimitTimeRatio();
    public double GetCoolEndTime() => skillBoostInfo.GetCoolEndTime();

    public event Action ChangeSkillBoostBoostState
    {
        add => skillBoostInfo.changeBoostStateAction += value;
        remove => skillBoostInfo.changeBoostStateAction -= value;
    }

    public event Action ChangeSkillBoostCoolTimeState
    {
        add => skillBoostInfo.changeCoolTimeStateAction += value;
        remove => skillBoostInfo.changeCoolTimeStateAction -= value;
    }

    public event Action ChangeSkillBoostNoneState
    {
        add => skillBoostInfo.changeNoneStateAction += value;
        remove => skillBoostInfo.changeNoneStateAction -= value;
    }

    /// <summary>Passes a bonus of a skill's boost to the callback. Returns false if the boost has no bonus of this type.</summary>
    public bool CheckSkillBoostBuff(Action<BuffExElement?>? dst, int skillNo, BuffExEffectType buffType) =>
        isSkillBoost && skillBoostInfo.CheckBuffEnable(dst, skillNo, buffType);

    /// <summary>
    /// As in the overload above, dst does not run without an active boost, so a caller has to
    /// preset its result. CalcSkillCoolTime does so with a cut of 0.
    /// </summary>
    public bool CheckSkillBoostBuff(Action<List<BuffExElement>>? dst, int skillNo, BuffExEffectType[] buffType) =>
        isSkillBoost && skillBoostInfo.CheckBuffEnable(dst, skillNo, buffType);

    public bool CheckSkillBoostTargetSkill(int skillId) => isSkillBoost && skillBoostInfo.CheckSkillBoostTarget(skillId);

    public void SetSkillBoostInfo(SkillBoostInfoResponsePacket info) => skillBoostInfo.SetSkillBoostInfo(info);

    public void ResetSkillBoostInfo()
    {
        HideSkillBoost();
        skillBoostInfo.ResetSkillBoostInfo();
        ChangeSkillBoostBoostState += () => GameSystem.inst.statusEffectData.Add(SkillBoostIcon, "boost_start", reviveReset: false, restTime: 0);
        // The cooldown and the none state both remove the icon, so it goes whichever of them
        // follows the boost.
        ChangeSkillBoostCoolTimeState += HideSkillBoost;
        ChangeSkillBoostNoneState += HideSkillBoost;
    }

    /// <summary>Asks the server which skills are boosted.</summary>
    public IEnumerator LoadSkillBoost(Action? done)
    {
        yield return SkillBoostExec.TransfergetSkillBoostInfoList(SetSkillBoostInfo);
        // Runs after the request has ended and passes no result, so a caller reads the outcome
        // from isSkillBoost, as LoadSkillBoostList does.
        done?.Invoke();
    }

    public IEnumerator LoadSkillBoostList()
    {
        yield return LoadSkillBoost(null);
        if (isSkillBoost)
            ShortCutManager.m_inst?.InformSkillBoost(true);
    }

    static void HideSkillBoost() => GameSystem.inst.statusEffectData.Delete(SkillBoostIcon);
}
