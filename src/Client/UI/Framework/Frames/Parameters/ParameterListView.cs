/// <summary>A table of names and values: groups hold blocks, blocks hold columns, and a row is one cell in each column.</summary>
public partial class ParameterListView : Component
{
    [field: Bound] public ParameterListCellGroup cellGroupTemplate { get; } = null!;
    public SceneObject scrollContent => cellGroupTemplate.Object.Parent!;

    public ParameterListCellGroup GetGroup() => cellGroupTemplate.AddCopy();
}
