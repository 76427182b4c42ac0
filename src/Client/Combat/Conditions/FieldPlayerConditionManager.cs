using FieldPlayerControllerInfo;
using static Condition.ConditionRestrictType;
using static ConditionIconElement;

namespace Condition;

/// <summary>What ails a character, and what that keeps it from doing.</summary>
public class FieldPlayerConditionManager(FieldPlayerController owner)
{
    protected readonly List<ICondition> conditions = [];
    protected readonly FieldPlayerController owner = owner;

    public void AddCondition(ICondition condition) => conditions.Add(condition);
    public ICondition? FindCondition(Target type) => conditions.Find(condition => condition.conditionType == type);

    /// <summary>Runs once a frame.</summary>
    public virtual void UpdateCondition(float deltaTime)
    {
        for (var i = conditions.Count - 1; i >= 0; i--)
        {
            conditions[i].UpdateCondition(deltaTime);
            if (!conditions[i].IsAnyCondition())
                End(conditions[i]);
        }
    }

    public bool IsAnyCondition() => conditions.Count > 0;

    public bool IsRestrictAction(ConditionRestrictType type)
    {
        foreach (var condition in conditions)
        {
            if (condition.IsRestrictAction(type))
                return true;
        }
        return false;
    }

    public bool IsRestrictSkill(int skillItemNo)
    {
        foreach (var condition in conditions)
        {
            if (condition.IsRestrictSkill(skillItemNo))
                return true;
        }
        return false;
    }

    public bool IsAnimationEnable()
    {
        foreach (var condition in conditions)
        {
            if (!condition.IsAnimationEnable())
                return false;
        }
        return true;
    }

    /// <summary>What becomes of the stick's input.</summary>
    public Vector2 AdjustInput(float x, float y)
    {
        var input = new Vector2(x, y);
        foreach (var condition in conditions)
            input = condition.AdjustInput(input);
        return input;
    }

    /// <summary>Ends everything.</summary>
    public virtual void StartNormal()
    {
        foreach (var condition in conditions)
            condition.EndCondition();
        conditions.Clear();
    }

    protected virtual ICondition CreateEffectIconCondition() => new EffectIconCondition();
    protected virtual ICondition CreateSealedSkillCondition(FieldPlayerControllerInfo.ConditionInfo.RestrictSkillInfo[] sealedSkills) => new EffectIconCondition();
    protected virtual ICondition CreateConfuseCondition() => new EffectIconCondition();
    protected virtual ICondition CreateScreenEffectCondition(string screenEffectPath) => new EffectIconCondition();
    protected virtual ICondition CreatePetrifyCondition() => new PetrifyCondition();
    protected virtual ICondition CreateFearCondition(float time) => new EffectIconCondition();

    void End(ICondition condition)
    {
        condition.EndCondition();
        conditions.Remove(condition);
    }

    // A notice tells all conditions anew: one that it gives no time is over.

    const float HeadHeight = 1.7f, AboveHead = 2.3f;
    const string kFlashScreenEffectPath = "GELM/Condition/FlashConditionPanel", kBlindScreenEffectPath = "GELM/Condition/BlindConditionPanel";

    public void SetCondition(ConditionInfo info)
    {
        Notice(Target.Stun, info.stun_restTime, CreateEffectIconCondition, All);
        Notice(Target.Sleep, info.sleep_restTime, CreateEffectIconCondition, All);
        if (info.is_sealed_skill && FindCondition(Target.SealedSkill) is { } old)
            End(old);
        Notice(Target.SealedSkill, info.longest_restrict_skill_rest_time, () => CreateSealedSkillCondition(info.restrictSkills!), height: 0);
        Notice(Target.Poison, info.poison_restTime, CreateEffectIconCondition);
        Notice(Target.Frostbite, info.frostbite_restTime, CreateEffectIconCondition);
        Notice(Target.Sick, info.sick_restTime, CreateEffectIconCondition);
        Notice(Target.AntiHeal, info.antiHeal_restTime, CreateEffectIconCondition);
        Notice(Target.ResistCondition, info.resistcond_restTime, CreateEffectIconCondition, height: owner.tall - AboveHead);
        Notice(Target.Bleed, info.bleed_restTime, CreateEffectIconCondition, height: 0);
        Notice(Target.Silence, info.silence_restTime, CreateEffectIconCondition, Skill);
        Notice(Target.Petrify, info.petrify_restTime, CreatePetrifyCondition, All, 0);
        Notice(Target.Stop, info.stop_restTime, CreateEffectIconCondition, Jump | Step | Dash | Move, 0);
        Notice(Target.Shock, info.shock_restTime, CreateEffectIconCondition, height: 0);
        Notice(Target.Flash, info.flash_restTime, () => CreateScreenEffectCondition(kFlashScreenEffectPath), height: 0);
        Notice(Target.Blind, info.blind_restTime, () => CreateScreenEffectCondition(kBlindScreenEffectPath), height: 0);
        Notice(Target.Detain, info.detain_restTime, CreateEffectIconCondition, Skill | Emotion | Jump | Step | Dash | Move, 0);
        StartConfuse(info);
        Notice(Target.Fear, info.fear_restTime, () => CreateFearCondition(info.fear_restTime), height: 0);
        Notice(Target.Curse, info.curse_restTime, CreateEffectIconCondition, height: 0);
        Notice(Target.SealedDash, info.restrictDash_restTime, CreateEffectIconCondition, Dash, 0);
        Notice(Target.Guts, Math.Max(info.gutsStandby_restTime, info.gutsRun_restTime), CreateEffectIconCondition, height: 0);
    }

    /// <summary>Weapons and armour that have become worse, and healing.</summary>
    public void SetBuf(FieldPlayerController.IncompleteBufInfo bufInfo)
    {
        Notice(Target.BreakWeapon, bufInfo.weaponRate_val < 0 ? bufInfo.weaponRate_restTime : 0, CreateEffectIconCondition, height: -1,
            bindTarget: () => owner.rightWeaponTrans?.Object);
        Notice(Target.BreakArmor, bufInfo.armorRate_val < 0 ? bufInfo.armorRate_restTime : 0, CreateEffectIconCondition, height: -1,
            bindTarget: () => owner.getBone("Spine1")?.Object);
        Notice(Target.Regene, bufInfo.regene_restTime, CreateEffectIconCondition, height: 0);
    }

    protected virtual void StartConfuse(ConditionInfo info) => Notice(Target.Confuse, info.confuse_restTime, CreateConfuseCondition);

    void Notice(
        Target kind, float restTime, Func<ICondition> create,
        ConditionRestrictType restricts = None, float height = HeadHeight, Func<SceneObject?>? bindTarget = null)
    {
        var running = FindCondition(kind);
        if (restTime <= 0)
        {
            if (running is not null)
                End(running);
            return;
        }
        if (running is not null)
        {
            running.UpdateRestTime(restTime);
            return;
        }
        var condition = create();
        var icon = GlobalResources.instance.conditionIconData.Find(kind);
        if (bindTarget is null)
            condition.StartCondition(icon, restricts, owner, restTime, height);
        else
            condition.StartCondition(icon, restricts, owner, restTime, bindTarget() ?? owner.Object, height, isBindRotation: false);
        AddCondition(condition);
    }
}
