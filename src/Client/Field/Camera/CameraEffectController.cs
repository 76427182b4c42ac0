using static Config.ControlConfig;

/// <summary>Camera effects of skills and hits: shakes, zooms and a dark screen behind the characters.</summary>
public sealed partial class CameraEffectController : Component
{
    const float defaultCameraDistance = 7.4f;

    Camera? refCamera;
    bool isBoarding;
    float playbackRate = 1;

    static float Delta => (float)Clock.Delta;

    /// <summary>Whether a skill's camera effect is running. The player must not turn the camera meanwhile.</summary>
    public bool IsPlayingSkillEffect => IsShaking && !shakeParam.allowOverwrite || IsZooming;

    static CameraShakeType ShakeScaleType => SceneManager.inst.controlConfig.cameraShakeType;

    /// <summary>Sets the playback speed of skills' camera effects. It is at least 0.1, because at 0 an effect would never end.</summary>
    public void SetPlaybackRate(float rate) => playbackRate = Math.Max(rate, 0.1f);

    /// <summary>Ends all camera effects and allows no new ones until <see cref="Deplaning"/> is called.</summary>
    public void Boarding()
    {
        CleanEffect();
        isBoarding = true;
    }

    public void Deplaning() => isBoarding = false;

    public void ChangeCamera(Camera? camera)
    {
        refCamera = camera;
        CleanEffect();
    }

    public void CleanEffect()
    {
        FinalizeZoom();
        FinalizeShake();
        if (IsFadeing)
            FinalizeFade();
    }

    /// <summary>Advances the running effects. Expects the camera at its normal position, without any effect.</summary>
    public void UpdateEffects()
    {
        if (Camera.Main is not { } camera)
            return;
        if (refCamera != camera)
        {
            ChangeCamera(camera);
            return;
        }
        UpdateFade();
        if (!IsShaking && !IsZooming)
            return;
        var place = camera.Transform;
        var usualDistance = PlayerCamera.inst.Exists() ? PlayerCamera.inst.Distance : defaultCameraDistance;
        var middle = place.Position + place.Forward * usualDistance;
        var distance = IsZooming ? UpdateZoom(usualDistance) : usualDistance;
        if (IsShaking)
            UpdateShake(place);
        place.Position = middle - place.Forward * distance;
    }

    protected override void OnDestroy()
    {
        CleanEffect();
        if (fadeScreen.Exists())
            fadeScreen.Destroy();
    }

    float Step(bool usePlaybackRate) => Delta * (usePlaybackRate ? playbackRate : 1);
}
