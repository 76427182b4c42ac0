public class ParameterListCellBlock : Component
{
    [Bound] ParameterListCellPage _cellPageTemplate = null!;

    public ParameterListCellPage cellPageTemplate => _cellPageTemplate;
    public SceneObject scrollContent => _cellPageTemplate.Object.Parent!;

    public ParameterListCellPage GetPage() => ParameterListView.AddCopy(_cellPageTemplate);
}
