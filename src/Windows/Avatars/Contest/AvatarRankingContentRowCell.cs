/// <summary>Row with several entries of a contest.</summary>
public sealed class AvatarRankingContentRowCell : Component
{
    [field: Bound] public SceneObject cellTemplate { get; } = null!;
}

/// <summary>Creates as many cells in a row as the list has columns.</summary>
public sealed class AvatarRankingContentRowCellController : Component
{
    public AvatarRankingContentCellController[] cells { get; private set; } = [];

    public int cellCount
    {
        get => cells.Length;
        set
        {
            if (value == cells.Length)
                return;
            foreach (var cell in cells)
                cell.Object.Destroy();
            var template = Get<AvatarRankingContentRowCell>()!.cellTemplate;
            cells = [.. Enumerable.Range(0, value).Select(_ => AvatarRankingContentCellController.Create(template, Object))];
        }
    }
}
