/// <summary>A column.</summary>
public class ParameterListCellPage : Component
{
    int cellCreateCount;

    [field: Bound] public ParameterListCell cellTemplate { get; } = null!;
    public SceneObject scrollContent => cellTemplate.Object.Parent!;

    /// <summary>Every other row is lighter.</summary>
    public ParameterListCell GetCell()
    {
        var cell = cellTemplate.AddCopy();
        cell.SetBackgroundColor((cellCreateCount++ & 1) != 0);
        return cell;
    }
}
