// Effects that the code uses by name. Each is a row of the effect table that is marked as a system effect.
public partial class EffectManager
{
    const string m_ShadowID = "SHADOW", m_ShadowWaterRippleID = "SHADOW_WATER_RIPPLE", m_ShadowWaterSplashID = "SHADOW_WATER_SPLASH";
    const string m_LevelupID = "LEVEL_UP", m_LevelupJobID = "LEVEL_UP_JOB", m_AchieveID = "ACHIEVE", m_RivivalID = "REVIVAL";
    const string m_RareDropID = "RARE", m_DigialCurrencyID = "RARE02", expDropID = "EXP_DROP", m_LoginBonusStampID = "STAMP";
    const string m_PortalEntranceID = "PORTAL_S", m_PortalFieldID = "PORTAL_F", portalDirName = "efc_portal";
    const string TargetID = "TARGET";
    const string m_ChargeLv1ID = "CHARGE_LV_1", m_ChargeLv2ID = "CHARGE_LV_2", m_ChargeLv3ID = "CHARGE_LV_3";

    const float LEVEL_UP_DISTANCE = 1.5f;

    /// <summary>Adds a shadow below a character.</summary>
    public SceneObject? SetShadowObject(SceneObject target) => Attach(m_ShadowID, target);

    /// <summary>Adds the marker of the enemy that the player has targeted.</summary>
    public static SceneObject? GetTargetObject(SceneObject target) => Attach(TargetID, target);

    public SceneObject? GetWaterRippleObject() => Make(m_ShadowWaterRippleID);
    public SceneObject? GetWaterSplashObject() => Make(m_ShadowWaterSplashID);

    public SceneObject? GetLevelupObject()
    {
        if (Make(m_LevelupID) is not { } effect)
            return null;
        effect.Transform.LocalPosition = effect.Transform.LocalPosition with { Y = LEVEL_UP_DISTANCE };
        return effect;
    }

    public SceneObject? GetLevelupJobObject() => Make(m_LevelupJobID);
    public SceneObject? GetAchieveEffect() => Make(m_AchieveID);
    public SceneObject? GetRareDrop() => Make(m_RareDropID);
    public SceneObject? GetDigialCurrencyCoinDrop() => Make(m_DigialCurrencyID);
    public SceneObject? GetRevivalEffectObject() => Make(m_RivivalID);
    public SceneObject? GetLoginBonusStampEffectObject() => Make(m_LoginBonusStampID);

    public static SceneObject? GetPortalObject(PortalLooksType looks) =>
        Make(looks == PortalLooksType.Entrance ? m_PortalEntranceID : m_PortalFieldID);

    /// <summary>Creates the object of a portal from the effect in this file.</summary>
    public static SceneObject? GetPortalObject(string effectFileName) => MakeByPath($"{portalDirName}/{effectFileName}");

    /// <summary>Shows how far a skill is charged. The index of the first charge level is 0.</summary>
    public static SceneObject? SetChargeObject(SceneObject parent, int chargeIndex) =>
        Attach(chargeIndex switch { 0 => m_ChargeLv1ID, 1 => m_ChargeLv2ID, _ => m_ChargeLv3ID }, parent);

    /// <summary>Creates the light that represents gained experience. It flies to the player's own character by itself.</summary>
    public static SceneObject? GetExpDropEffect()
    {
        var effect = Make(expDropID);
        effect?.GetOrAdd<DropExpEffectController>();
        return effect;
    }

    static SceneObject? Attach(string effectId, SceneObject parent)
    {
        var effect = Make(effectId);
        effect?.SetParent(parent, keepWorld: false);
        return effect;
    }
}
