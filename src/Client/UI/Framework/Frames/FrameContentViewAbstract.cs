/// <summary>The root of a window's page. Features derive a class from it that names the parts of their page.</summary>
public abstract class FrameContentViewAbstract : Component
{
    // Whether the page stands directly on the window's cloth background instead of on a linen sheet. Pages with panes of their own do.

    [field: Bound] public bool isOnCloth { get; }

    /// <summary>Size of the page if it needs little room. Without it, the window fills the screen.</summary>
    [field: Bound] public Vector2 pageSize { get; }

    /// <summary>Control that keys and pad select first; by default the first row of a list, or else the first control.</summary>
    public virtual Selectable? firstControl => null;
}
