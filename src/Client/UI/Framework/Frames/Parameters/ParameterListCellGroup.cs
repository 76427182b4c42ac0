/// <summary>
/// Builds one group of a parameter table, with a header and a series of blocks copied from a
/// template.
/// </summary>
public class ParameterListCellGroup : Component
{
    [field: Bound] public Text headerText { get; } = null!;
    [field: Bound] public ParameterListCellBlock cellBlockTemplate { get; } = null!;
    [field: Bound] public SceneObject blankTemplate { get; } = null!;
    public SceneObject scrollContent => cellBlockTemplate.Object.Parent!;

    public ParameterListCellBlock GetBlock() => cellBlockTemplate.AddCopy();

    public void SetHeaderText(string text)
    {
        headerText.Value = text;
        headerText.Object.Active = true;
    }

    /// <summary>
    /// Names the parent explicitly, so that the gap lands among the blocks.
    /// </summary>
    public void SetBlank() => blankTemplate.AddCopy(scrollContent);
}
