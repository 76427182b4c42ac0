using OverheadPanel;

/// <summary>A placed piece of furniture. Its name floats above it while this is switched on.</summary>
public sealed class FurnitureObject : Component
{
    /// <summary>How high the name floats.</summary>
    public float m_height;

    OverheadPanelFurniture? _namePanel;

    public void SetName(string name) => _namePanel?.furnitureName = name;

    protected override void OnCreate()
    {
        _namePanel = UIManager.inst.overheadRoot?.AddPanelFurniture(this);
        Enabled = false;
    }
}
