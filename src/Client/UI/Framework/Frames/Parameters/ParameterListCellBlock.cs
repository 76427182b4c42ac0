/// <summary>
/// Makes the columns of a block; GetPage adds one copy of the template per call.
/// </summary>
public class ParameterListCellBlock : Component
{
    [field: Bound] public ParameterListCellPage cellPageTemplate { get; } = null!;
    public SceneObject scrollContent => cellPageTemplate.Object.Parent!;

    public ParameterListCellPage GetPage() => cellPageTemplate.AddCopy();
}
