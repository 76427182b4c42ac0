/*
 * Keeps the camera's distance within limits, which come either from the player's graphic setting
 * or from the field itself. CheckFixedCameraMode picks the mode for a field and stores the field's
 * limits, and Zoom then clamps against the limits of that mode. The turning code uses the same
 * mode flag and the fixed angles stored here.
 */
using Config;

public partial class PlayerCamera
{
    float fixedRotateXMin, fixedRotateXMax, fixedDistanceMin, fixedDistanceMax;

    static ConstData Constants => GlobalResources.instance.constData;
    static float distanceMin => SeesFar ? Constants.defaultCameraDistanceLongMin : Constants.defaultCameraDistanceShortMin;
    static float distanceMax => SeesFar ? Constants.defaultCameraDistanceLongMax : Constants.defaultCameraDistanceShortMax;
    static bool SeesFar => SceneManager.inst.Exists() && SceneManager.inst.graphicConfig.cameraDistanceType == GraphicConfig.CameraDistanceType.Long;

    /// <summary>Takes over the camera setting of a field, if it has one.</summary>
    public void CheckFixedCameraMode(int fieldNumber)
    {
        var setting = GlobalResources.instance.fixedCameraSettingsData.Find(fieldNumber);
        isFixedCameraMode = setting != null;
        if (setting == null)
            return;
        // Must come before Reposition, which places the camera with the new distance at once.
        SetFixedCameraData(setting.distance, setting.angleMin, setting.angleMax, setting.distanceMin, setting.distanceMax);
        Reposition(Angles.ToRotation(new(setting.defaultAngle, 180, 0)));
    }

    public void SetFixedCameraData(float distance, float rotXMin, float rotXMax, float distMin, float distMax)
    {
        (this.distance, fixedRotateXMin, fixedRotateXMax, fixedDistanceMin, fixedDistanceMax) = (distance, rotXMin, rotXMax, distMin, distMax);
        // Equal limits mean that the field allows one distance only, so Zoom leaves it alone.
        isFixedCameraDistanceMove = distMin != distMax;
    }

    void Zoom(float nearer)
    {
        // Runs in each late update, so even an input of 0 pulls a distance left over from a fixed
        // field back into range. Math.Max keeps the upper limit from falling below the lower one,
        // for which Math.Clamp would throw.
        if (!isFixedCameraMode)
            distance = Math.Clamp(distance - nearer, distanceMin, Math.Max(distanceMin, distanceMax));
        else if (isFixedCameraDistanceMove)
            distance = Math.Clamp(distance - nearer, fixedDistanceMin, Math.Max(fixedDistanceMin, fixedDistanceMax));
    }
}
