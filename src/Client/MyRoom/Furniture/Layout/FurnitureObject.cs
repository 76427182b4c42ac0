using GuildRoom;
using OverheadPanel;

namespace GuildRoomEdit;

/// <summary>Model of a placed piece of furniture. While this component is enabled, the name of the furniture is shown above it.</summary>
public sealed class FurnitureObject : Component
{
    const string LocationTag = "PedestalLocation";

    Furniture m_furniture = new();
    OverheadPanelFurniture? m_name_label;

    public Furniture furniture
    {
        get => m_furniture;
        set
        {
            m_furniture = value;
            furniture_element = value.furniture_element;
            if (furniture_element is not { } row)
                return;
            height = row.name_height;
            if (!row.is_pattern)
                m_name_label?.furnitureName = row.name;
        }
    }

    public FurnitureElement? furniture_element { get; private set; }

    /// <summary>Height above the floor at which the furniture's name is shown.</summary>
    public float height { get; private set; }

    public bool name_active { get => Enabled; set => Enabled = value; }

    /// <summary>Slots for other furniture on top of this piece, in the order of their numbers, which start at 1.</summary>
    public List<Transform> locations
    {
        get
        {
            var found = new List<Transform>();
            CommonApiBase.DoActionRecursivelyChildren(part =>
            {
                if (part.Object.Tag == LocationTag)
                    found.Add(part);
            }, Transform);
            return found;
        }
    }

    public int location_count => locations.Count;

    /// <summary>Whether the piece of furniture stands on another one.</summary>
    public bool on_pedestal => Object.Parent?.Tag == LocationTag;

    /// <summary>Position of the marker that floats above this piece of furniture while it is selected.</summary>
    public Vector3 target_effect_position =>
        Transform.Position + Vector3.Transform(furniture_element?.marker_position ?? default, Angles.ToRotation(new(0, Transform.LocalAngles.Y, 0)));

    public Transform? GetLocation(int placement_no) => locations.ElementAtOrDefault(placement_no - 1);

    /// <summary>Lets the player select the furniture with a click. Characters can still walk through it.</summary>
    public void SetCollider()
    {
        if (furniture_element is not { } row)
            return;
        var box = Object.GetOrAdd<BoxCollider>();
        box.IsTrigger = true;
        box.Size = row.collider_size;
        box.Center = row.collider_center;
    }

    protected override void OnCreate()
    {
        m_name_label = UIManager.inst?.overheadRoot?.AddPanelFurniture(this);
        Enabled = false;
    }
}
