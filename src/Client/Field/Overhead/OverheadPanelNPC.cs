namespace OverheadPanel;

/// <summary>Name and icon above an NPC.</summary>
public sealed class OverheadPanelNPC : OverheadPanelSign
{
    /// <summary>
    /// Distance in metres up to which names of NPCs are shown. In towns, names of more distant NPCs would cover each other.
    /// </summary>
    const float Readable = 16;

    /// <summary>Distance in metres beyond which an icon is small and pale, and only hints that there is an NPC.</summary>
    const float Far = 20;
    const float SizeAfar = 0.5f, AlphaAfar = 0.5f;

    /// <summary>Distance in metres within which the player can talk to an NPC.</summary>
    const float earshot = 4;

    /// <summary>
    /// Metres on both sides of an NPC that have to be covered before the NPC counts as hidden. A house covers that much, a post does not.
    /// </summary>
    const float Shoulder = 0.7f;

    static readonly int WallMask = Layers.Mask("Ground");

    [Bound] Image _iconImage = null!;

    NPCController controller = null!;
    bool isBehindHouse, isReadable, isFar;

    // Whether the NPC has news about a quest. Players look for such NPCs even from a distance.
    bool isLookedFor => controller.NpcElement.npcType == NPCType.Quest && _iconImage.Object.Active;

    protected override Weight FindWeight() => isLookedFor || distance < earshot ? Weight.Close : Weight.Usual;
    public override float MostRise(Detail detail) => isLookedFor ? float.MaxValue : base.MostRise(detail);

    public override Rectangle RoomFor(Detail detail)
    {
        var icon = _iconImage.Object.Active ? _iconImage.Rect.Size * (isFar ? SizeAfar : 1) : default;
        var name = detail == Detail.All && isReadable ? new Vector2(nameWidth, _nameLabel.Rect.Size.Y) : default;
        if (icon.X == 0)
            return new(-name.X / 2, 0, name.X, name.Y);
        var width = Math.Max(icon.X, name.X);
        var foot = name.Y > 0 ? 0 : _nameLabel.Rect.Size.Y;
        return new(-width / 2, foot, width, _nameLabel.Rect.Size.Y + icon.Y - foot);
    }

    public override Component owner => controller;
    public override bool existOwner => controller.Exists();
    public override bool dispEnable => controller.isRendering && (isReadable || !isBehindHouse);
    public override Vector3 position3D => controller.Transform.Position + new Vector3(0, controller.NpcElement.tall, 0);

    public string npcName
    {
        set => _nameLabel.Value = value;
    }

    /// <summary>Name of the icon for the NPC's job; empty if there is none.</summary>
    public string iconName
    {
        set => _iconImage.Object.Active = value.Length > 0 && SpritePackManager.instance.GetSprite(_iconImage, SpritePackManager.AtlasType.Icon, value);
    }

    public override void Update_EveryFrame()
    {
        // NPCs with quests show their icon only if there is a new quest or a finished one to report.
        if (controller.NpcElement is { npcType: NPCType.Quest, iconName.Length: > 0 })
            _iconImage.Object.Active = controller.hasQuestNews;
        isReadable = distance < Readable;
        var wasFar = isFar;
        isFar = distance > Far && !isLookedFor;
        if (isFar == wasFar)
            return;
        _iconImage.Transform.LocalScale = isFar ? new(SizeAfar, SizeAfar, 1) : Vector3.One;
        _iconImage.Color = _iconImage.Color with { A = isFar ? AlphaAfar : 1 };
    }

    protected override bool isNamed => isReadable && base.isNamed;

    protected override void Fade(float step, bool isBehindButton)
    {
        base.Fade(step, isBehindButton);
        Fade(_iconImage.GroupState, detail != Detail.Nothing, step);
    }

    public override void Update_1sec() => isBehindHouse = IsBehindHouse();

    // Icons of NPCs behind a house would seem to be on its walls, so they are hidden. Icons of NPCs with quests stay visible, because
    // players look for them.
    bool IsBehindHouse()
    {
        if (controller.NpcElement.npcType == NPCType.Quest || Camera.Main is not { } camera)
            return false;
        var aside = camera.Transform.Right * Shoulder;
        return IsHidden(camera.Transform.Position, position3D - aside) && IsHidden(camera.Transform.Position, position3D + aside);
    }

    static bool IsHidden(Vector3 from, Vector3 to) =>
        Physics.Ray(from, (to - from).Normalised(), Vector3.Distance(from, to), WallMask) is not null;

    public override bool IsReadAt(Vector2 screenPosition) => base.IsReadAt(screenPosition)
        || detail != Detail.Nothing && _iconImage.Object.ActiveInHierarchy && Covers(_iconImage.Rect, _iconImage.Rect.Width, screenPosition);

    public static OverheadPanelNPC Create(NPCController owner, SceneObject parent)
    {
        var panel = UIUtil.CreateUI<OverheadPanelNPC>("GELM/OverheadPanel/OverheadPanelNPC", parent);
        panel.Object.Name = owner.NpcElement.name;
        panel.controller = owner;
        return panel;
    }
}
