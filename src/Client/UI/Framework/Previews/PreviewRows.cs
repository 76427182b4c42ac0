namespace GELM.Preview;

public static class PreviewRows
{
    /// <summary>Sees a model as its row of the preview table says; lights and the bounds of moving stay.</summary>
    public static void Take(this PreviewSpace.PreviewSetting setting, PreviewSettingElement row)
    {
        setting.enableZoom = row.DollyInLimit != row.DollyOutLimit;
        setting.orthographic = row.is_orthographic;
        (setting.defaultCameraPos, setting.defaultCameraAngle) = (row.camera_position, row.camera_rotation);
        setting.defaultZoomValue = row.view_size;
        (setting.cameraZoomInMax, setting.cameraZoomOutMax) = (row.DollyInLimit, row.DollyOutLimit);
    }
}
