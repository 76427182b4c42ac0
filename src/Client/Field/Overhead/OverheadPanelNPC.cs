namespace OverheadPanel;

/// <summary>The name of somebody to talk to.</summary>
public sealed class OverheadPanelNPC : OverheadPanelSign
{
    /// <summary>So near one has to be to read a name. In a town, those of all people would cover each other.</summary>
    const float readable = 16;

    /// <summary>A house hides more than so much to both sides of somebody, a post does not.</summary>
    const float shoulder = 0.7f;

    static readonly int wallMask = Layers.Mask("Ground");

    [Bound] Image _iconImage = null!;

    NPCController controller = null!;
    bool isBehindHouse;

    // Without an icon there is room above the name, and without a name beside the icon.
    public override Rectangle room => (_nameLabel.Enabled, _iconImage.Object.Active) switch
    {
        (true, true) => base.room,
        (true, false) => base.room with { Height = _nameLabel.Rect.Size.Y },
        (false, true) => new(-_iconImage.Rect.Width / 2, rectTransform.Size.Y - _iconImage.Rect.Height, _iconImage.Rect.Width, _iconImage.Rect.Height),
        _ => default,
    };

    public override Component owner => controller;
    public override bool existOwner => controller.Exists();
    public override bool dispEnable => controller.isRendering && (_nameLabel.Enabled || !isBehindHouse);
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

    public override void Update_EveryFrame() =>
        _nameLabel.Enabled = Vector3.Distance(controller.Transform.Position, PlayerController.inst.Transform.Position) < readable;

    // People with quests show the mark only while there is something to say.
    public override void Update_1sec()
    {
        isBehindHouse = IsBehindHouse();
        if (controller.NpcElement is { npcType: NPCType.Quest, iconName.Length: > 0 })
            _iconImage.Object.Active = controller.hasQuestNews;
    }

    // Icons of many people would lie on the walls that hide them. Those of people with quests stay, because players look for them.
    bool IsBehindHouse()
    {
        if (controller.NpcElement.npcType == NPCType.Quest || Camera.Main is not { } camera)
            return false;
        var aside = camera.Transform.Right * shoulder;
        return IsHidden(camera.Transform.Position, position3D - aside) && IsHidden(camera.Transform.Position, position3D + aside);
    }

    static bool IsHidden(Vector3 from, Vector3 to) =>
        Physics.Ray(from, (to - from).Normalised(), Vector3.Distance(from, to), wallMask) is not null;

    public override bool IsReadAt(Vector2 screenPosition) => base.IsReadAt(screenPosition)
        || _iconImage.Object.ActiveInHierarchy && Covers(_iconImage.Rect, _iconImage.Rect.Width, screenPosition);

    public static OverheadPanelNPC Create(NPCController owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelNPC>("GELM/OverheadPanel/OverheadPanelNPC", parent);
        panel.Object.Name = owner.NpcElement.name;
        panel.controller = owner;
        return panel;
    }
}
