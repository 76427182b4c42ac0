/*
 * Floats a name at the top of a piece of furniture, reading position and visibility from the
 * object on each query, while the text is set from outside.
 */
using GuildRoomEdit;

namespace OverheadPanel;

/// <summary>Name above a piece of furniture.</summary>
public sealed class OverheadPanelFurniture : OverheadPanelSign
{
    FurnitureObject controller = null!;

    public override Component owner => controller;
    public override bool existOwner => controller.Exists();
    public override bool dispEnable => controller.IsActive;
    /// <summary>
    /// The height is added along the world's vertical axis, so turning the furniture does not shift
    /// the name.
    /// </summary>
    public override Vector3 position3D => controller.Transform.Position + new Vector3(0, controller.height, 0);

    public string furnitureName
    {
        set => _nameLabel.Value = value;
    }

    public static OverheadPanelFurniture Create(FurnitureObject owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelFurniture>("GELM/OverheadPanel/OverheadPanelFurniture", parent);
        panel.controller = owner;
        return panel;
    }
}
