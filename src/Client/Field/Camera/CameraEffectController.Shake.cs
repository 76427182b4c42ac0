using static Config.ControlConfig;

// Shakes tilt the camera back and forth on two axes.
public partial class CameraEffectController
{
    const float LeastInterval = 0.001f;

    /// <summary>Maximum number of linked shakes that are played. Rows of the table can link in a circle, which would never end.</summary>
    const int MostLinks = 16;

    sealed record ShakeParam
    {
        public float elapsedTime, startTime, endTime, vInterval, hInterval;
        public bool isShaking, usePlaybackRate;
        public bool allowOverwrite = true;
        public int linkedCameraShakeID, links;
        public Curve vAnim = new(), hAnim = new();
    }

    ShakeParam shakeParam = new();
    float[]? shakeScaleValues;

    public bool IsShaking => shakeParam.isShaking;

    public void CallShake(CameraShakeElement? row, bool allowOverwrite, bool usePlaybackRate)
    {
        if (row is not null)
            CallShake(row.startTime, row.existTime, row.verticalAmp, row.verticalInterval, row.horizontalAmp, row.horizontalInterval,
                row.linkedCameraShakeID, allowOverwrite, usePlaybackRate);
    }

    /// <summary>Starts a shake. Each interval is a quarter of a full swing.</summary>
    public void CallShake(float startTime, float existTime, float vamp, float vinterval, float hamp, float hinterval,
        int linkedCameraShakeID, bool allowOverwrite, bool usePlaybackRate)
    {
        if (ShakeScaleType == CameraShakeType.None || isBoarding || !shakeParam.allowOverwrite || allowOverwrite && IsZooming)
            return;
        var scale = (shakeScaleValues ??= GlobalResources.instance.constData.cameraShakeScales)[(int)ShakeScaleType - 1];
        shakeParam = new()
        {
            startTime = startTime, endTime = startTime + existTime, isShaking = true, allowOverwrite = allowOverwrite,
            usePlaybackRate = usePlaybackRate, linkedCameraShakeID = linkedCameraShakeID,
            vInterval = vinterval > 0 ? vinterval : LeastInterval, vAnim = Wave(vinterval, scale * vamp),
            hInterval = hinterval > 0 ? hinterval : LeastInterval, hAnim = Wave(hinterval, scale * hamp),
        };
    }

    public void FinalizeShake() => shakeParam = new();

    void UpdateShake(Transform camera)
    {
        var shake = shakeParam;
        shake.elapsedTime += Step(shake.usePlaybackRate);
        var time = shake.elapsedTime - shake.startTime;
        var pitch = 0f;
        var yaw = 0f;
        if (time >= 0)
        {
            pitch = shake.vAnim.At(time % (shake.vInterval * 4));
            yaw = shake.hAnim.At(time % (shake.hInterval * 4));
        }
        if (shake.elapsedTime >= shake.endTime)
            EndShake(shake);
        camera.Rotation *= Angles.ToRotation(new(pitch, yaw, 0));
    }

    void EndShake(ShakeParam ended)
    {
        FinalizeShake();
        if (ended.linkedCameraShakeID <= 0 || ended.links >= MostLinks)
            return;
        CallShake(GlobalResources.instance.cameraShakeData.Find(ended.linkedCameraShakeID), allowOverwrite: false, ended.usePlaybackRate);
        shakeParam.links = ended.links + 1;
    }

    static Curve Wave(float interval, float height) =>
        new(new(0, 0), new(interval, height), new(interval * 2, 0), new(interval * 3, -height), new(interval * 4, 0));
}
