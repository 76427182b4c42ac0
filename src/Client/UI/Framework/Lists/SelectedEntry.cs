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
        var row = control?.GetAbove<T>();
        var id = row is null ? null : idOf(row);
        // The selected control may be the row itself. Unlike the buttons in it, its name can differ from row to row.
        var isRow = control is not null && row?.Object == control;
        refresh();
        if (id is not null && list.GetAllBelow<T>(withInactive: false).Find(entry => !entry.Object.IsDying && idOf(entry).Equals(id)) is { } now)
            CanvasManager.instance.LeadTo(isRow ? now.Get<Selectable>() : now.Object.GetAllBelow<Selectable>().Find(part => part.Object.Name == control!.Name));
    }
}
