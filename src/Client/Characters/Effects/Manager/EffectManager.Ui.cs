// Effects that are shown on top of the windows.
public partial class EffectManager
{
    const float UiScale = 540, UiSeconds = 2;

    /// <summary>Plays an effect on top of the whole interface. Returns false if there is no effect with this name.</summary>
    public static bool StartUIEffect(string effectId, float durationSeconds)
    {
        if (effectId.Length == 0 || Make(effectId) is not { } effect)
            return false;
        PutOnUI(effect);
        effect.Destroy(durationSeconds);
        return true;
    }

    /// <summary>Moves an effect in front of all windows.</summary>
    public static void PutOnUI(SceneObject effect)
    {
        effect.SetParent(CanvasManager.instance.GetLayer(CanvasManager.Layer.UIEffect), keepWorld: false);
        effect.Transform.LocalScale *= UiScale;
        CommonApiBase.SetLayer(effect.Transform, Layers.Ui);
        foreach (var part in effect.GetAllBelow<BillBoardObject>(withInactive: false))
            part.TargetCamera = CanvasManager.instance.uiCamera;
    }

    public static bool StartSuccessEffect() => StartUIEffect("SUCCESS", UiSeconds);
    public static bool StartExcellentSuccessEffect() => StartUIEffect("EX_SUCCESS", UiSeconds);
    public static bool StartFailedEffect() => StartUIEffect("FAILED", UiSeconds);
    public static bool StartJobChangeEffect() => StartUIEffect("CLASSCHANGE", UiSeconds);
    public static bool StartJob1Effect() => StartUIEffect("JOB01", UiSeconds);
    public static bool StartEvolvedEffect() => StartUIEffect("EVOLVED", UiSeconds);
    public static bool StartGachaRare1Effect() => StartUIEffect("RAREGET", UiSeconds) & StartUIEffect("GACHARARE1", UiSeconds);
    public static bool StartGachaRare2Effect() => StartUIEffect("RAREGET", UiSeconds) & StartUIEffect("GACHARARE2", UiSeconds);
}
