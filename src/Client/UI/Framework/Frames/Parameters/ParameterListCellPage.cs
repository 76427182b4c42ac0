// A column.
public class ParameterListCellPage : Component
{
    [Bound] private ParameterListCell _cellTemplate = null!;
    private int cellCreateCount;

    public ParameterListCell cellTemplate => _cellTemplate;
    public SceneObject scrollContent => _cellTemplate.Object.Parent!;

    // Every other row is lighter.
    public ParameterListCell GetCell()
    {
        var cell = ParameterListView.AddCopy(_cellTemplate);
        cell.SetBackgroundColor((cellCreateCount++ & 1) != 0);
        return cell;
    }
}
