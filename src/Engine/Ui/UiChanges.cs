namespace Engine;

/// <summary>Counts the changes of all interface objects. Code can detect frames without changes by comparing two numbers.</summary>
static class UiChanges
{
    /// <summary>Number that increases when objects or components are added, removed, moved, enabled or disabled.</summary>
    public static int Structure { get; set; }

    /// <summary>Number that increases when a position, size, mesh or colour changes.</summary>
    public static int Content { get; set; }
}
