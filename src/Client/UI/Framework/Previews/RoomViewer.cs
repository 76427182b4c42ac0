using GuildRoomEdit;

namespace GELM.Preview;

/// <summary>Shows a piece of furniture in the player's current room. The camera settings come from the furniture's table entry.</summary>
public sealed class RoomViewer() : BaseViewer(new()
{
    enableLight = false, enableZoom = false, enableMove = false, enableRotate = false, orthographic = false,
    defaultCameraPos = default, defaultModelAngle = default, defaultZoomValue = Sight, cameraZoomInMax = Sight, cameraZoomOutMax = Sight,
})
{
    const float Sight = 60;

    /// <summary>Factor for the camera's distance if the surrounding room must be visible too.</summary>
    const float Stretch = 1.5f;

    protected override string spacePath => "GELM/Preview/RoomViewer";

    public void PreviewStart(FurnitureElement? furniture, Vector3 position) => PreviewStart(furniture?.preview_element, position);

    public void PreviewStart(FurnitureObject furniture) => PreviewStart(furniture.furniture_element?.preview_element, furniture.Transform.Position, Stretch);

    /// <summary>
    /// Points the camera at a position in the room. The camera's offset comes from the table entry and is multiplied by the stretch factor.
    /// </summary>
    public void PreviewStart(PreviewSettingElement? row, Vector3 position, float stretch = 1)
    {
        if (row is not null)
        {
            previewSetting.Take(row);
            previewSetting.defaultCameraPos = position + row.camera_position * stretch - space.Transform.Position;
        }
        Show();
    }

    public void PreviewStart(FurniturePlacementElement? placementElement)
    {
        if (placementElement is not null)
        {
            var heading = Angles.Turn(Angles.ToDegrees(Angles.Look(placementElement.position - placementElement.camera_position)).Y);
            previewSetting.defaultCameraPos = placementElement.camera_position - space.Transform.Position;
            previewSetting.defaultCameraAngle = new(placementElement.camera_rotate_x, heading, 0);
            previewSetting.orthographic = false;
            previewSetting.enableZoom = false;
            previewSetting.defaultZoomValue = Sight;
            previewSetting.cameraZoomInMax = Sight;
            previewSetting.cameraZoomOutMax = Sight;
        }
        Show();
    }

    void Show()
    {
        space.SetPreviewSetting(previewSetting);
        space.ResetPreviewSpace();
    }
}
