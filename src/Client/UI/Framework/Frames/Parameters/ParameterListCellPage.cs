/// <summary>A column of a parameter table.</summary>
public class ParameterListCellPage : Component
{
    int cellCreateCount;

    [field: Bound] public ParameterListCell cellTemplate { get; } = null!;
    public SceneObject scrollContent => cellTemplate.Object.Parent!;

    /// <summary>Adds a cell to the column. Every second cell has a lighter background.</summary>
    public ParameterListCell GetCell()
    {
        var cell = cellTemplate.AddCopy();
        cell.SetBackgroundColor((cellCreateCount++ & 1) != 0);
        return cell;
    }
}
