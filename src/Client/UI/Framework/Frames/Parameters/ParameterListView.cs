/// <summary>
/// A table of names and values. It consists of groups, which contain blocks, which contain columns. Each column has one cell per row.
/// </summary>
public class ParameterListView : Component
{
    [field: Bound] public ParameterListCellGroup cellGroupTemplate { get; } = null!;
    public SceneObject scrollContent => cellGroupTemplate.Object.Parent!;

    public ParameterListCellGroup GetGroup() => cellGroupTemplate.AddCopy();

    // Methods that add cells. Each of them adds exactly one cell to every given column, or none to any column, so that the rows stay
    // aligned.

    public static void SetBlank(IEnumerable<ParameterListCellPage> pages)
    {
        foreach (var page in pages)
            page.GetCell().SetBlank();
    }

    public static bool SetHeaderLabel(ParameterListCellPage labelPage, string labelText)
    {
        if (string.IsNullOrEmpty(labelText))
            return false;
        labelPage.GetCell().SetHeaderLabelText(labelText);
        return true;
    }

    public static bool SetHeaderLabel(ParameterListCellPage labelPage, StringTable.TableData labelKey) =>
        SetHeaderLabel(labelPage, StringTable.GetStringTable(labelKey));

    /// <summary>Adds a name, with an optional icon before it.</summary>
    public static bool SetLabel(ParameterListCellPage labelPage, IReadOnlyList<string> labelTexts)
    {
        if (labelTexts.Count == 0 || string.IsNullOrEmpty(labelTexts[0]))
            return false;
        labelPage.GetCell().SetLabelText(labelTexts);
        return true;
    }

    public static bool SetLabel(ParameterListCellPage labelPage, StringTable.TableData labelKey, string iconPath = "") =>
        SetLabel(labelPage, [StringTable.GetStringTable(labelKey), iconPath]);

    /// <summary>Adds a cell with a current value and its target value.</summary>
    public static void SetValue(ParameterListCellPage page, IReadOnlyList<string>? values)
    {
        var cell = page.GetCell();
        if (values is { Count: > 0 })
            cell.SetValueText(values);
        else
            cell.SetBlank();
    }

    public static void SetValue(IReadOnlyList<ParameterListCellPage> pages, IReadOnlyList<IReadOnlyList<string>?> values)
    {
        for (var i = 0; i < pages.Count && i < values.Count; i++)
            SetValue(pages[i], values[i]);
    }

    /// <summary>Adds a whole row: the name in the first column, and the values in the other columns.</summary>
    public static bool SetValueWithLabel(IReadOnlyList<ParameterListCellPage> pages, IReadOnlyList<IReadOnlyList<string>?> values)
    {
        if (pages.Count != values.Count || values.Any(row => row is null))
            return false;
        if (pages.Count > 0 && !SetLabel(pages[0], values[0]!))
            return false;
        for (var i = 1; i < pages.Count; i++)
            SetValue(pages[i], values[i]);
        return true;
    }
}
