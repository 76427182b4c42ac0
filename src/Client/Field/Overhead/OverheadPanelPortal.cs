/*
 * Floats a name above a portal while the player is near. Create ties the panel to its portal, from
 * which the position is read on each query; text and colour are set from outside.
 */
namespace OverheadPanel;

/// <summary>Name of a portal's destination, above the portal.</summary>
public sealed class OverheadPanelPortal : OverheadPanelSign
{
    const float ViewDistance = 15;

    PortalController controller = null!;

    public override Component owner => controller;
    public override bool existOwner => controller.Exists();

    /// <summary>
    /// Measures on the ground only, ignoring height differences. Offsets of 9 and 12 give exactly
    /// 15, which is already too far. Without a player the name is hidden.
    /// </summary>
    public override bool dispEnable => PlayerController.inst is { } own
        && new Vector2(own.Transform.Position.X - controller.Transform.Position.X, own.Transform.Position.Z - controller.Transform.Position.Z).Length() < ViewDistance;

    public override Vector3 position3D => controller.Transform.Position + new Vector3(0, controller.m_DispNameTall, 0);

    public string portalName
    {
        set => _nameLabel.Value = value;
    }

    public Color nameColor
    {
        set => _nameLabel.Color = value;
    }

    public static OverheadPanelPortal Create(PortalController owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelPortal>("GELM/OverheadPanel/OverheadPanelPortal", parent);
        panel.Object.Name = owner.Object.Name;
        panel.controller = owner;
        return panel;
    }
}
