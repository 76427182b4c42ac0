namespace GELM.Preview;

public static class PreviewRows
{
    /// <summary>Sees a model as its row of the preview table says; lights and the bounds of moving stay.</summary>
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
