/// <summary>Stands in a list for rows that are not there.</summary>
static class ListSpacer
{
    public static ScrollView FindView(Component list) => list.Object.GetBelow<ScrollView>()
        ?? throw new InvalidOperationException($"The list '{list.Object.Name}' has no scroll view on or below it.");

    public static LayoutElement CreateUpper(ScrollView scrollRect) => Create("UpperSpacer", scrollRect);

    /// <summary>Takes all the height that the rows leave.</summary>
    public static LayoutElement CreateLower(ScrollView scrollRect)
    {
        var spacer = Create("LowerSpacer", scrollRect);
        spacer.FlexibleHeight = 1;
        return spacer;
    }

    /// <summary>Moving an object to the place where it is would lay the list out for nothing.</summary>
    public static void MoveTo(SceneObject row, int index)
    {
        if (row.SiblingIndex != index)
            row.SiblingIndex = index;
    }

    static LayoutElement Create(string name, ScrollView scrollRect) =>
        new SceneObject(name, scrollRect.Content!.Object, isUi: true).Add<LayoutElement>();
}
