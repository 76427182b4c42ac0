/// <summary>The root of a page. Features derive from it and name the page's parts.</summary>
public abstract class FrameContentViewAbstract : Component
{
    // A page with panes of its own stands on the window's cloth instead of on linen.

    [field: Bound] public bool isOnCloth { get; }

    /// <summary>The room that the page needs, where that is little. Without it the window fills the screen.</summary>
    [field: Bound] public Vector2 pageSize { get; }

    /// <summary>Where keys and pad begin, if not at the first row of a list or the first control.</summary>
    public virtual Selectable? firstControl => null;
}
