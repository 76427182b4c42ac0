/// <summary>The bracket of a tournament, with the final in the middle and the teams on both sides.</summary>
public sealed class TournamentGraphView : Component
{
    [field: Bound] public GridMapLayoutGroup layoutGroup { get; } = null!;
    [field: Bound] public TournamentGraphEntry graphEntry { get; } = null!;
    [field: Bound] public TournamentGraphNode graphNode { get; } = null!;
    [field: Bound] public GridMapLayoutElement graphCrownLayoutElement { get; } = null!;

    public TournamentGraphViewController viewControler => Object.GetOrAdd<TournamentGraphViewController>();
}

/// <summary>The name of a team at the edge of a bracket.</summary>
public sealed class TournamentGraphEntry : Component
{
    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Image frameImage { get; } = null!;
    [field: Bound] public Text entryName { get; } = null!;
    [field: Bound] public Image highLightImage { get; } = null!;
    [field: Bound] public GridMapLayoutElement layoutElement { get; } = null!;
}
