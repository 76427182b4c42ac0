using System.Collections;
using static BuffIconElement;

// Icons on the main screen for all active bonuses of the player's own character.
public partial class PlayerController
{
    const string BonusEffect = "BAFF";

    readonly Dictionary<Target, double> bonusEnds = [];

    static StatusEffectData Icons => GameSystem.inst.statusEffectData;

    public override void SetServerStatus_attackSpeed(float value)
    {
        base.SetServerStatus_attackSpeed(value);
        BuffIconSet(Target.ATTACK_SPEED, value, isReset: false);
    }

    public override void SetServerStatus_coolSpeed(float value)
    {
        base.SetServerStatus_coolSpeed(value);
        BuffIconSet(Target.COOL_SPEED, value, isReset: false);
    }

    public override void SetServerStatus_castSpeed(float value)
    {
        base.SetServerStatus_castSpeed(value);
        BuffIconSet(Target.CAST_SPEED, value, isReset: false);
    }

    public override void SetServerStatus_chargeSpeed(float value)
    {
        base.SetServerStatus_chargeSpeed(value);
        BuffIconSet(Target.CHARGE_SPEED, value, isReset: false);
    }

    public override void SetServerStatus_rangeRate(float value)
    {
        base.SetServerStatus_rangeRate(value);
        BuffIconSet(Target.RANGE_RATE, value, isReset: false);
    }

    public override void SetServerStatus_collisionRate(float value)
    {
        base.SetServerStatus_collisionRate(value);
        BuffIconSet(Target.COLLISION_RATE, value, isReset: false);
    }

    public override void SetServerStatus_moveSpeed(float value)
    {
        base.SetServerStatus_moveSpeed(value);
        BuffIconSet(Target.SPEED, value, isReset: false);
    }

    /// <summary>Shows an icon for a raised or lowered status value, or removes the icon if the change is 0.</summary>
    public void BuffIconSet(Target target, float value, bool isReset)
    {
        Icons.Delete(target, BuffType.Up);
        Icons.Delete(target, BuffType.Down);
        if (value != 0)
            Icons.Add(target, value < 0 ? BuffType.Down : BuffType.Up, value, isReset, 0);
    }

    public void BuffIconSet(Target target, BuffType type, bool isReset)
    {
        BuffIconSet(target, 0f, isReset);
        Icons.Add(target, type, 0, isReset, 0);
    }

    /// <summary>Shows the icon of a daily bonus that is still active.</summary>
    public void SetLoginBornusBuf(float dispTime, bool effCreate, Target target)
    {
        if (GlobalResources.instance.buffIconData.Find(target, BuffType.Up) is null)
            return;
        if (dispTime > 0)
        {
            Icons.Add(target, BuffType.Up, 0, reviveReset: true, 0);
            bonusEnds[target] = Math.Max(bonusEnds.GetValueOrDefault(target), Clock.Now + dispTime);
            StartTask(HideBonus(target, dispTime));
        }
        if (effCreate)
            SceneManager.effectManager.MakeEffect(BonusEffect, Transform.Position, Quaternion.Identity, null);
    }

    // A later bonus for the same value may last longer, so the icon stays until the last bonus ends.
    IEnumerator HideBonus(Target target, float time)
    {
        yield return new Seconds(time);
        if (Clock.Now >= bonusEnds[target])
            Icons.Delete(target, BuffType.Up);
    }

    public void SetLoginBornusBuf(CharSpecialBonusInfo info)
    {
        SetLoginBornusBuf(info.dropup_rest_sec, effCreate: false, Target.DROP);
        SetLoginBornusBuf(info.expup_rest_sec, effCreate: false, Target.EXP);
        SetLoginBornusBuf(info.statusup_rest_sec, effCreate: false, Target.ALL_STATUS);
    }
}
