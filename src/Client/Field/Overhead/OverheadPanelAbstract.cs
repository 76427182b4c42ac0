namespace OverheadPanel;

/// <summary>Floats above something in the field for as long as that is there.</summary>
public abstract class OverheadPanelAbstract : Component
{
    public abstract bool existOwner { get; }

    /// <summary>The owner wants it to be seen now.</summary>
    public abstract bool dispEnable { get; }

    /// <summary>The place in the world at which it floats.</summary>
    public abstract Vector3 position3D { get; }

    /// <summary>Follows softly instead of jumping.</summary>
    public virtual bool lerpPosition => false;

    /// <summary>Whose owner reaches beyond the upper edge of the screen stays below it.</summary>
    public virtual bool staysInSight => false;

    /// <summary>Stands at the upper edge of the screen instead, where nothing covers it.</summary>
    public virtual bool isHeadline => false;

    public LayoutRect rectTransform => Object.Rect;

    /// <summary>The room that its names take, seen from where it floats.</summary>
    public abstract Rectangle room { get; }

    public virtual void Update_EveryFrame()
    {
    }

    public virtual void Update_1sec()
    {
    }
}
