/// <summary>A column.</summary>
public class ParameterListCellPage : Component
{
    [Bound] ParameterListCell _cellTemplate = null!;
    int cellCreateCount;

    public ParameterListCell cellTemplate => _cellTemplate;
    public SceneObject scrollContent => _cellTemplate.Object.Parent!;

    /// <summary>Every other row is lighter.</summary>
    public ParameterListCell GetCell()
    {
        var cell = ParameterListView.AddCopy(_cellTemplate);
        cell.SetBackgroundColor((cellCreateCount++ & 1) != 0);
        return cell;
    }
}
