public partial class PlayerCamera
{
    float distance, savedDistance;
    float? _distanceOutside;
    float fixedRotateXMin, fixedRotateXMax, fixedDistanceMin, fixedDistanceMax;

    /// <summary>Distance between the camera and its target point, before walls bring the camera nearer.</summary>
    public float Distance => distance;

    static ConstData Constants => GlobalResources.instance.constData;
    static bool SeesFar => SceneManager.inst.Exists() && SceneManager.inst.graphicConfig.cameraDistanceType == GraphicConfig.CameraDistanceType.Long;

    static float distanceMin => SeesFar ? Constants.defaultCameraDistanceLongMin : Constants.defaultCameraDistanceShortMin;
    static float distanceMax => SeesFar ? Constants.defaultCameraDistanceLongMax : Constants.defaultCameraDistanceShortMax;

    /// <summary>
    /// Resets the camera to the largest distance of the standard setting. Players who want to see more can zoom out further.
    /// </summary>
    public void ResetDistance()
    {
        savedDistance = Math.Min(distanceMax, Constants.defaultCameraDistanceShortMax);
        distance = savedDistance;
    }

    public void SaveCurrentDistance() => savedDistance = distance;
    public void LoadSavedDistance() => distance = savedDistance;

    /// <summary>
    /// Uses the fixed camera of a map, if the map has one. On the next map the camera returns to the distance that the player has chosen.
    /// </summary>
    public void CheckFixedCameraMode(int fieldNumber)
    {
        var setting = GlobalResources.instance.fixedCameraSettingsData.Find(fieldNumber);
        isFixedCameraMode = setting is not null;
        if (setting is null)
        {
            fixedRotateXMin = 0;
            fixedRotateXMax = 0;
            distance = _distanceOutside ?? distance;
            _distanceOutside = null;
            return;
        }
        _distanceOutside ??= distance;
        SetFixedCameraData(setting.distance, setting.angleMin, setting.angleMax, setting.distanceMin, setting.distanceMax);
        Reposition(Angles.ToRotation(new(setting.defaultAngle, 180, 0)));
    }

    public void SetFixedCameraData(float distance, float rotXMin, float rotXMax, float distMin, float distMax)
    {
        this.distance = distance;
        fixedRotateXMin = rotXMin;
        fixedRotateXMax = rotXMax;
        fixedDistanceMin = distMin;
        fixedDistanceMax = distMax;
        isFixedCameraDistanceMove |= distMin != distMax;
    }

    void Zoom(float nearer)
    {
        if (isFixedCameraMode && !isFixedCameraDistanceMove)
            return;
        distance -= nearer;
        if (isViewerCameraMode)
            return;
        var (nearest, farthest) = isFixedCameraMode ? (fixedDistanceMin, fixedDistanceMax) : (distanceMin, distanceMax);
        if (!isDebugCamMode)
            distance = Math.Min(distance, farthest);
        distance = Math.Max(distance, nearest);
    }
}
