namespace Engine;

/// <summary>How keys and pad leave a control.</summary>
public enum NavigationMode
{
    /// <summary>To the nearest control in that direction.</summary>
    Automatic,
    /// <summary>Likewise, but left and right keep to its row: a button in a corner is reached by going up or down.</summary>
    Row,
    /// <summary>Only to the named neighbours.</summary>
    Explicit,
    /// <summary>Not at all; it is never reached either.</summary>
    None,
}

/// <summary>Where keys and pad go from a control. A named neighbour goes before the nearest one.</summary>
[Bound]
public sealed class Navigation
{
    [Bound] public NavigationMode Mode;
    [Bound] public Selectable? Left, Up, Right, Down;
}
