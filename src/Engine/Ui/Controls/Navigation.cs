namespace Engine;

/// <summary>Ways in which keys and pad move from a control to the next.</summary>
public enum NavigationMode
{
    /// <summary>Moves to the nearest control in the pressed direction.</summary>
    Automatic,
    /// <summary>Like Automatic, but left and right stay in the same row. Buttons in a corner are reached with up and down.</summary>
    Row,
    /// <summary>Moves only to the neighbours that are set.</summary>
    Explicit,
    /// <summary>Keys and pad neither reach nor leave the control.</summary>
    None,
}

/// <summary>Neighbours of a control for keys and pad. A neighbour that is set is preferred to the nearest control.</summary>
[Bound]
public sealed class Navigation
{
    [Bound] public NavigationMode Mode;
    [Bound] public Selectable? Left, Up, Right, Down;
}
