/// <summary>The table of corrections, with a note below.</summary>
public sealed class CorrectionEffectCellListContentView : FrameContentViewAbstract
{
    [field: Bound] public ParameterListView parameterListView { get; } = null!;
    [field: Bound] public Text attentionText { get; } = null!;
    [field: Bound] public Color headingColor { get; }
}
