/*
 * Holds one condition's remaining time, the actions it forbids, its effect and its overhead icon.
 * StartCondition has to come first, because it stores the icon data that conditionType and
 * EndCondition read. UpdateCondition then counts the time down and UpdateRestTime replaces it; the
 * restrictions apply only while time is left. Reaching zero does not remove the effect or the
 * icon, so whoever holds the condition must also call EndCondition.
 */
using static ConditionIconElement;

namespace Condition;

/// <summary>A status condition that is shown as an effect on the character and as an icon above its head.</summary>
public class EffectIconCondition : ICondition
{
    protected float restTime;
    protected ConditionRestrictType restrictType;
    protected ConditionIconElement conditionIconElement = new();
    EffectController? effectCtrler;
    OverheadPanel.OverheadPanelFPC? lifeBarPanel;

    public Target conditionType => conditionIconElement.id;

    public void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime, float effectHeight) =>
        StartCondition(icon, restrictType, owner, restTime, owner.Object, effectHeight, isBindRotation: true);

    public virtual void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation)
    {
        conditionIconElement = icon;
        this.restrictType = restrictType;
        this.restTime = restTime;
        // With an empty effect ID no effect is made, effectCtrler stays null and the condition is
        // shown by its icon alone.
        if (icon.effectId.Length > 0)
            effectCtrler = EffectManager.instance.MakeConditionEffect(icon.effectId, bindTarget, owner, new(0, effectHeight, 0), Quaternion.Identity, restTime, 0, 1);
        effectCtrler?.m_is_bind_rotation = isBindRotation;
        if (!owner.overheadPanel.Exists())
            return;
        // The panel is remembered so that EndCondition removes the icon from the same panel that
        // received it.
        lifeBarPanel = owner.overheadPanel;
        lifeBarPanel.iconCtrl.StatusEffectCreate(icon.iconName);
    }

    public virtual void UpdateCondition(float deltaTime) => restTime = Math.Max(restTime - deltaTime, 0);

    public virtual void UpdateRestTime(float restTime)
    {
        this.restTime = restTime;
        // stayTime counts from the start of the effect, so the time already passed is added. An
        // effect that began 4 seconds ago and has 5 seconds left gets a stayTime of 9.
        if (effectCtrler.Exists())
            effectCtrler.stayTime = (float)(Clock.Now - effectCtrler.stayStartTime) + restTime;
    }

    public virtual bool IsAnyCondition() => restTime > 0;
    /// <summary>
    /// One shared flag is enough: a condition with Jump | Step forbids a query for Step | Dash. All
    /// (511) has no bit in common with Mount (512), so it leaves riding allowed.
    /// </summary>
    public bool IsRestrictAction(ConditionRestrictType type) => (type & restrictType) != 0 && IsAnyCondition();
    public virtual bool IsRestrictSkill(int skillItemNo) => false;
    public virtual bool IsAnimationEnable() => true;

    public virtual void EndCondition()
    {
        EffectManager.instance.RemoveEffect(effectCtrler);
        if (lifeBarPanel.Exists())
            lifeBarPanel.iconCtrl.StatusEffectDelete(conditionIconElement.iconName);
    }

    public virtual Vector2 AdjustInput(Vector2 input) => IsRestrictAction(ConditionRestrictType.Move) ? Vector2.Zero : input;
}

/// <summary>Petrification of another player's character or a monster, whose animation freezes.</summary>
public sealed class PetrifyCondition : EffectIconCondition
{
    public override void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation)
    {
        base.StartCondition(icon, restrictType, owner, restTime, bindTarget, effectHeight, isBindRotation);
        owner.StopSkill(true);
        owner.ResetInputType();
    }

    /// <summary>
    /// The animation runs again as soon as the time reaches 0, even before EndCondition is called.
    /// </summary>
    public override bool IsAnimationEnable() => !IsAnyCondition();
}
