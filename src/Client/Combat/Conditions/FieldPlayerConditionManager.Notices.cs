/*
 * Turns the remaining times in a server message into conditions that start, go on or end.
 * SetCondition and SetBuf make one call to Notice per kind, giving the time, a factory method, the
 * forbidden actions and the place of the effect. Notice compares this with the running condition
 * of that kind, so at most one of each kind is started here. The factory methods are virtual,
 * which lets the player's own character get other condition classes from the same messages.
 */
using FieldPlayerControllerInfo;
using static Condition.ConditionRestrictType;
using static ConditionIconElement;

namespace Condition;

// Updates status conditions, such as poison, from the server's messages. Each message lists all conditions; a remaining time of 0 means
// that the condition is over.
public partial class FieldPlayerConditionManager
{
    const float HeadHeight = 1.7f, AboveHead = 2.3f;
    const string kFlashScreenEffectPath = "GELM/Condition/FlashConditionPanel", kBlindScreenEffectPath = "GELM/Condition/BlindConditionPanel";

    public void SetCondition(ConditionInfo info)
    {
        Notice(Target.Stun, info.stun_restTime, CreateEffectIconCondition, All);
        Notice(Target.Sleep, info.sleep_restTime, CreateEffectIconCondition, All);
        // UpdateRestTime renews only the time and cannot change which skills are sealed. When the
        // message announces a seal, the old condition is therefore ended first, so that the next
        // call creates one with the new skill list.
        if (info.is_sealed_skill && FindCondition(Target.SealedSkill) is { } old)
            End(old);
        // The factory runs only if a new condition is needed, so restrictSkills is read only when
        // the time is above 0 and no seal is running.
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
        // Both phases share one condition and the longer time counts: a standby of 0 and a run of
        // 8 seconds give 8.
        Notice(Target.Guts, Math.Max(info.gutsStandby_restTime, info.gutsRun_restTime), CreateEffectIconCondition, height: 0);
    }

    /// <summary>Updates the status conditions for weakened weapons, weakened armour and regeneration.</summary>
    public void SetBuf(FieldPlayerController.IncompleteBufInfo bufInfo)
    {
        // Only a negative rate counts as weakened. A rate of 0 or more is passed on as time 0,
        // which ends a running condition.
        Notice(Target.BreakWeapon, bufInfo.weaponRate_val < 0 ? bufInfo.weaponRate_restTime : 0, CreateEffectIconCondition, height: -1,
            bindTarget: () => owner.rightWeaponTrans?.Object);
        Notice(Target.BreakArmor, bufInfo.armorRate_val < 0 ? bufInfo.armorRate_restTime : 0, CreateEffectIconCondition, height: -1,
            bindTarget: () => owner.getBone("Spine1")?.Object);
        Notice(Target.Regene, bufInfo.regene_restTime, CreateEffectIconCondition, height: 0);
    }

    protected virtual void StartConfuse(ConditionInfo info) => Notice(Target.Confuse, info.confuse_restTime, CreateConfuseCondition);

    /// <summary>
    /// Applies one kind's time: 0 or less ends a running condition or does nothing, and more than 0
    /// renews the running one or starts a new one. On renewal the factory, restrictions, height and
    /// bind target are ignored, so the condition keeps those it started with.
    /// </summary>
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
        // Without a bind target the effect is attached to the character. Otherwise the target is
        // looked up now, with the character as the fallback if the weapon or bone is missing, and
        // the effect does not follow its rotation.
        if (bindTarget is null)
            condition.StartCondition(icon, restricts, owner, restTime, height);
        else
            condition.StartCondition(icon, restricts, owner, restTime, bindTarget() ?? owner.Object, height, isBindRotation: false);
        // Added only after StartCondition, which sets the conditionType that FindCondition
        // searches by. The icon's ID must equal kind, or the next message would not find this
        // condition and would start a second one.
        AddCondition(condition);
    }
}
