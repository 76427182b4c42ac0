namespace GELM.Preview;

public static class PreviewRows
{
    /// <summary>Takes the camera settings from an entry of the preview table. Lights and the limits for moving stay unchanged.</summary>
    public static void Take(this PreviewSpace.PreviewSetting setting, PreviewSettingElement row)
    {
        setting.enableZoom = row.DollyInLimit != row.DollyOutLimit;
        setting.orthographic = row.is_orthographic;
        setting.defaultCameraPos = row.camera_position;
        setting.defaultCameraAngle = row.camera_rotation;
        setting.defaultZoomValue = row.view_size;
        setting.cameraZoomInMax = row.DollyInLimit;
        setting.cameraZoomOutMax = row.DollyOutLimit;
    }
}
