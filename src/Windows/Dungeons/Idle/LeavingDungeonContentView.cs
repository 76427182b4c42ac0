/// <summary>
/// Holds the bound list and the text for an empty list; LeavingDungeonContentViewController fills
/// and switches them.
/// </summary>
public sealed class LeavingDungeonContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/LeavingDungeon/LeavingDungeonContentView";

    [field: Bound] public Text noContentText { get; } = null!;
    [field: Bound] public SmartScrollController scrollController { get; } = null!;
}
