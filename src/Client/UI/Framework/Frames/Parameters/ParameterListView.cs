/// <summary>A table of names and values: groups hold blocks, blocks hold columns, and a row is one cell in each column.</summary>
public partial class ParameterListView : Component
{
    [field: Bound] public ParameterListCellGroup cellGroupTemplate { get; } = null!;
    public SceneObject scrollContent => cellGroupTemplate.Object.Parent!;

    public ParameterListCellGroup GetGroup() => AddCopy(cellGroupTemplate);

    internal static T AddCopy<T>(T template) where T : Component
    {
        var copy = template.Object.Clone(template.Object.Parent);
        copy.Active = true;
        return copy.Get<T>()!;
    }
}
