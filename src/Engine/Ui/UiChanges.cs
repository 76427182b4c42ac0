namespace Engine;

/// <summary>Counts the changes of all interface objects, so that frames without changes only compare two numbers.</summary>
static class UiChanges
{
    /// <summary>Number that grows when objects or components are added, removed, moved, enabled or disabled.</summary>
    public static int Structure { get; set; }

    /// <summary>Number that grows when a position, size, mesh or colour changes.</summary>
    public static int Content { get; set; }
}
