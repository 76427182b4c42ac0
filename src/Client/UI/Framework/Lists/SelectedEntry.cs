/// <summary>
/// Keeps the selection of keys and pad on the same entry of a list that is refreshed by itself. The entry may move to another row, and the
/// next press would otherwise hit its neighbour.
/// </summary>
public static class SelectedEntry
{
    /// <param name="list">Object that contains the rows.</param>
    /// <param name="idOf">Returns the ID or name of the entry in a row.</param>
    /// <param name="refresh">Refreshes the rows, or replaces them with new ones.</param>
    public static void Keep<T>(SceneObject list, Func<T, object> idOf, Action refresh) where T : Component
    {
        var control = EventSystem.Current?.Selected;
        var id = control?.GetAbove<T>() is { } row ? idOf(row) : null;
        refresh();
        if (id is not null && list.GetAllBelow<T>(withInactive: false).Find(row => !row.Object.IsDying && idOf(row).Equals(id)) is { } now)
            CanvasManager.instance.LeadTo(now.Object.GetAllBelow<Selectable>().Find(part => part.Object.Name == control!.Name));
    }
}
