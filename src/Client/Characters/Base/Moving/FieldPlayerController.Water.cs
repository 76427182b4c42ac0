// Shows rings around characters that stand in water, and splashes behind characters that run through it.
public partial class FieldPlayerController
{
    const float waterSplashHideTime = 0.5f, WaterSampleTime = 0.1f, WaterReach = 0.1f;

    static readonly int WaterMask = Layers.Mask("Water");

    SceneObject? waterRippleObj, waterSplashObj;
    Vector3 waterSplashPrePos, waterSplashViewModelPrePos;
    Quaternion waterSplashPreRotaion;
    /// <summary>
    /// The first is the last moment at which a splash was needed, from which its sinking and hiding
    /// are timed. The second is the time of the last speed sample.
    /// </summary>
    double waterSplashHideStartTime, waterSplashViewModelPrePosTime;
    bool _isWading;

    /// <summary>Whether the character runs through water or jumps out of it in this frame.</summary>
    protected bool waterSplashNeedShowOnFrame;

    /// <summary>Gets the surface of the water in which the character stands. Returns false if it does not stand in water.</summary>
    public bool GetWaterHeight(out Vector3 point)
    {
        // Also the result when the method returns false; Jump stores it in waterSplashPrePos
        // either way.
        point = Transform.Position;
        if (!SceneManager.inst.hasWater)
            return false;
        var length = tall + WaterReach;
        // With tall 1.8 the ray is 1.9 long. From the view model it starts 0.95 above that
        // position and ends 0.95 below it; without one it starts 1.8 above the feet and ends 0.1
        // below them.
        var origin = viewModelTrans is { Object.IsDestroyed: false } ? viewModelTrans.Position + new Vector3(0, length / 2, 0) : point + new Vector3(0, tall, 0);
        if (Physics.Ray(origin, -Vector3.UnitY, length, WaterMask) is not { } hit)
            return false;
        point = hit.Point + new Vector3(0, WaterReach, 0);
        return true;
    }

    void UpdateWaterEffect(float groundY)
    {
        if (!SceneManager.inst.hasWater || !isRendering)
        {
            _isWading = false;
            EndSplash();
            return;
        }
        // Water below the ground, such as a river under a bridge, does not count.
        var isInWater = GetWaterHeight(out var surface) && surface.Y >= groundY;
        if (isInWater)
            ShowInWater(surface, NeedsSplash());
        else
        {
            // The character has jumped out of the water, so the splash appears at the place that
            // Jump stored. ShowInWater restarts its timer, which keeps LeaveWater from destroying
            // it at once.
            if (waterSplashNeedShowOnFrame)
                ShowInWater(waterSplashPrePos, needsSplash: true);
            LeaveWater();
        }
        // The splash sinks by one metre per second: 0.2 seconds after it was last needed, it is
        // 0.2 lower.
        if (waterSplashObj is { Active: true } splash)
            splash.Transform.Position = waterSplashPrePos - new Vector3(0, (float)(Clock.Now - waterSplashHideStartTime), 0);
        // Jump sets this flag for a single update.
        waterSplashNeedShowOnFrame = false;
    }

    void ShowInWater(Vector3 surface, bool needsSplash)
    {
        if (!waterRippleObj.Exists())
        {
            waterRippleObj = EffectManager.instance.GetWaterRippleObject();
            waterRippleObj?.SetParent(Object, keepWorld: false);
        }
        waterRippleObj?.Transform.Position = surface;
        if (needsSplash)
        {
            if (!waterSplashObj.Exists())
                waterSplashObj = EffectManager.instance.GetWaterSplashObject();
            waterSplashPrePos = surface;
            waterSplashPreRotaion = Transform.Rotation;
            waterSplashHideStartTime = Clock.Now;
            waterSplashObj?.Transform.Rotation = waterSplashPreRotaion;
            waterSplashObj?.Active = true;
        }
        else if (Clock.Now > waterSplashHideStartTime + waterSplashHideTime)
            EndSplash();
    }

    bool NeedsSplash()
    {
        var elapsed = Clock.Now - waterSplashViewModelPrePosTime;
        // Between samples the last answer stands, so that the result does not flicker with the
        // frame rate.
        if (elapsed < WaterSampleTime)
            return _isWading;
        // Compares squares to test for more than one metre per second: 0.15 metres in 0.1 seconds
        // gives 0.0225 > 0.01, so the character is wading.
        _isWading = Vector3.DistanceSquared(Transform.Position, waterSplashViewModelPrePos) > elapsed * elapsed;
        waterSplashViewModelPrePos = Transform.Position;
        waterSplashViewModelPrePosTime = Clock.Now;
        return _isWading;
    }

    /// <summary>
    /// Only hides the splash, so that ShowInWater can use the object again; LeaveWater destroys it.
    /// </summary>
    void EndSplash()
    {
        if (waterSplashObj.Exists())
            waterSplashObj.Active = false;
    }

    void LeaveWater()
    {
        _isWading = false;
        if (waterRippleObj.Exists())
            waterRippleObj.Destroy();
        waterRippleObj = null;
        // The rings vanish at once, but the splash stays until its time is up. This method runs in
        // each update out of the water, so a later call removes it.
        if (!waterSplashObj.Exists() || Clock.Now <= waterSplashHideStartTime + waterSplashHideTime)
            return;
        waterSplashObj.Destroy();
        waterSplashObj = null;
    }
}
