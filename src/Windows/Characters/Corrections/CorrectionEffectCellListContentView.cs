/// <summary>Page with a table of all bonuses of a character, and a note below.</summary>
public sealed class CorrectionEffectCellListContentView : FrameContentViewAbstract
{
    [field: Bound] public ParameterListView parameterListView { get; } = null!;
    [field: Bound] public Text attentionText { get; } = null!;
    [field: Bound] public Color headingColor { get; }
}
