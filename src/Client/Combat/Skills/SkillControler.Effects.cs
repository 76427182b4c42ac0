// Visual effects that a skill shows on the character that uses it.
public partial class SkillControler
{
    EffectController? usedAdjustEffect, usedCastEffect, usedInvokeEffect;

    bool AreEffectsShown => SceneManager.inst.graphicConfig.GetEffectQualityType(playerController) != Config.GraphicConfig.QualityType.None;

    /// <summary>Removes the effects of the running skill. Also called when the character disappears.</summary>
    public void DestroyEffect()
    {
        foreach (var effect in (ReadOnlySpan<EffectController?>)[usedAdjustEffect, usedCastEffect, usedInvokeEffect])
        {
            if (effect.Exists())
                effect.Object.Destroy();
        }
        usedAdjustEffect = null;
        usedCastEffect = null;
        usedInvokeEffect = null;
    }

    void ShowApproach(SkillMotionElement motions)
    {
        if (AreEffectsShown)
            usedAdjustEffect = EffectManager.instance.GetEffectObject(motions.adjustment_effect_id, motions.adjustment_effect_display_time,
                motions.adjustment_effect_start_time, 1);
    }

    void ShowCast(SkillMotionElement motions)
    {
        if (!AreEffectsShown)
            return;
        usedCastEffect = EffectManager.instance.GetEffectObject(motions.spellcasting_effect_id,
            motions.spellcasting_effect_display_time / castSpeed, motions.spellcasting_effect_start_time / castSpeed, castSpeed);
        if (usedCastEffect.Exists())
            playerController.OccurEffect(usedCastEffect);
    }

    void ShowInvocation(SkillMotionElement motions)
    {
        if (AreEffectsShown)
            usedInvokeEffect = EffectManager.instance.GetEffectObject(
                GlobalResources.instance.effectData.Find(motions.invoke_effect_id), Vector3.Zero, Quaternion.Identity,
                motions.invoke_effect_display_time / currentSpeed, motions.invoke_effect_start_time / currentSpeed, currentSpeed, playerController.Object);
    }
}
