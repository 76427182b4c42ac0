namespace OverheadPanel;

/// <summary>The name of somebody to talk to.</summary>
public sealed class OverheadPanelNPC : OverheadPanelAbstract
{
    [Bound] Text _nameLabel = null!;
    [Bound] Image _iconImage = null!;

    const float nameHeight = 28, iconHeight = 34, softness = 10;

    NPCController controller = null!;
    float lift;

    /// <summary>How much room it takes: the name, and the icon above it.</summary>
    public Vector2 size => new(LayoutWish.Of(_nameLabel.Rect, 0).Preferred, nameHeight + (_iconImage.Object.Active ? iconHeight : 0));

    public override bool existOwner => controller.Exists();
    public override bool dispEnable => controller.isRendering;
    public override Vector3 position3D => controller.Transform.Position + new Vector3(0, controller.NpcElement.tall, 0);

    public string npcName
    {
        set => _nameLabel.Value = value;
    }

    /// <summary>What the person is there for; empty for nothing in particular.</summary>
    public string iconName
    {
        set => _iconImage.Object.Active = value.Length > 0 && SpritePackManager.instance.GetSprite(_iconImage, SpritePackManager.AtlasType.Icon, value);
    }

    /// <summary>Rises above the names in front of it.</summary>
    public void RiseTo(float height)
    {
        lift = float.Lerp(lift, height, Math.Min(1, (float)Clock.Delta * softness));
        rectTransform.AnchoredPosition += new Vector2(0, lift);
    }

    /// <summary>Whose name is read at a point of the screen, if it is this one.</summary>
    public NPCController? GetOwnerAt(Vector2 screenPosition)
    {
        var rect = _nameLabel.Rect;
        return Object.ActiveInHierarchy && ScreenSpace.TryGetLocal(rect, screenPosition, CanvasManager.instance.uiCamera, out var at)
            && rect.Area.Contains(at) && Math.Abs(at.X - rect.Area.Center.X) <= LayoutWish.Of(rect, 0).Preferred / 2 ? controller : null;
    }

    public static OverheadPanelNPC Create(NPCController owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelNPC>("GELM/OverheadPanel/OverheadPanelNPC", parent);
        (panel.Object.Name, panel.controller) = (owner.NpcElement.name, owner);
        return panel;
    }
}
