/// <summary>An empty element that takes up the space of list rows outside the visible area, which have no cells.</summary>
static class ListSpacer
{
    public static ScrollView FindView(Component list) => list.Object.GetBelow<ScrollView>()
        ?? throw new InvalidOperationException($"The list '{list.Object.Name}' has no scroll view on or below it.");

    public static LayoutElement CreateUpper(ScrollView scrollRect) => Create("UpperSpacer", scrollRect);

    /// <summary>Creates a spacer that fills all the height below the rows.</summary>
    public static LayoutElement CreateLower(ScrollView scrollRect)
    {
        var spacer = Create("LowerSpacer", scrollRect);
        spacer.FlexibleHeight = 1;
        return spacer;
    }

    /// <summary>
    /// Moves a row to another position in the list. Nothing happens if it is already there, because every move causes a new layout of the
    /// whole list.
    /// </summary>
    public static void MoveTo(SceneObject row, int index)
    {
        if (row.SiblingIndex != index)
            row.SiblingIndex = index;
    }

    static LayoutElement Create(string name, ScrollView scrollRect) =>
        new SceneObject(name, scrollRect.Content!.Object, isUi: true).Add<LayoutElement>();
}
