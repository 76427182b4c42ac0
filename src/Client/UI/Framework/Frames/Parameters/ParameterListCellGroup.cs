public class ParameterListCellGroup : Component
{
    [Bound] Text _headerText = null!;
    [Bound] ParameterListCellBlock _cellBlockTemplate = null!;
    [Bound] SceneObject _blankTemplate = null!;

    public Text headerText => _headerText;
    public ParameterListCellBlock cellBlockTemplate => _cellBlockTemplate;
    public SceneObject blankTemplate => _blankTemplate;
    public SceneObject scrollContent => _cellBlockTemplate.Object.Parent!;

    public ParameterListCellBlock GetBlock() => ParameterListView.AddCopy(_cellBlockTemplate);

    public void SetHeaderText(string text)
    {
        _headerText.Value = text;
        _headerText.Object.Active = true;
    }

    public void SetBlank() => _blankTemplate.Clone(scrollContent).Active = true;
}
