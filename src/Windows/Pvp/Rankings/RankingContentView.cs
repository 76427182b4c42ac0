/// <summary>The page of a ranking, with a choice of periods at the top and the player's own place at the bottom.</summary>
public sealed class RankingContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/Ranking/RankingContentView";

    [field: Bound] public SceneObject periodTypeRootObj { get; } = null!;
    [field: Bound] public DropdownWrapper periodTypeDropdownWrapper { get; } = null!;
    [field: Bound] public SmartScrollController smartScrollController { get; } = null!;
    [field: Bound] public Text noneText { get; } = null!;
    [field: Bound] public SceneObject ownBarRoot { get; } = null!;
}
