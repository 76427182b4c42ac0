/// <summary>A row of entries.</summary>
public sealed class AvatarRankingContentRowCell : Component
{
    [field: Bound] public SceneObject cellTemplate { get; } = null!;
}

/// <summary>Gives a row as many entries as the list has columns.</summary>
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
