/*
 * Shows one contest entry in a list and reports presses on it. Create clones the cell from a
 * template, and the list then fills it through UpdateContent, which starts Show to set the texts
 * and load two pictures one after the other. The overload without arguments hides the cell, and
 * UnloadContent resets its name and pictures. Because pictures load in tasks, all three calls stop
 * the tasks that are still running for the entry before.
 */
using System.Collections;

/// <summary>Cell for an entry in a contest, with appearance, name and rank.</summary>
public sealed class AvatarRankingContentCell : Component
{
    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Image image { get; } = null!;
    [field: Bound] public Image rankIconImage { get; } = null!;
    [field: Bound] public ProfileIcon profileIcon { get; } = null!;
    [field: Bound] public Text playerNameText { get; } = null!;
    [field: Bound] public ProfileIcon avatarPreviewIcon { get; } = null!;
}

public sealed class AvatarRankingContentCellController : Component
{
    AvatarRankingContentCell? _cellView;

    public AvatarRankingContentCell cellView => _cellView ??= Get<AvatarRankingContentCell>()!;

    public AvatarNiceRanking info { get; private set; }

    public GameEvent<AvatarNiceRanking> onClickCellEvent { get; } = new();

    public static AvatarRankingContentCellController Create(SceneObject template, SceneObject parent)
    {
        var cell = template.Clone(parent);
        cell.Name = template.Name;
        return cell.GetOrAdd<AvatarRankingContentCellController>();
    }

    /// <param name="info">The entry.</param>
    /// <param name="rankingId">ID of the contest.</param>
    /// <param name="rank">Rank, shown with an icon for the first ten; 0 shows no rank.</param>
    public void UpdateContent(AvatarNiceRanking info, int rankingId, int rank)
    {
        // Needed because the overload without arguments may have hidden this cell when it was at
        // the end of a shorter row.
        Object.Active = true;
        StopAllTasks();
        StartTask(Show(info, rankingId, rank));
    }

    /// <summary>Empties the cell, for rows with fewer entries than cells.</summary>
    public void UpdateContent()
    {
        StopAllTasks();
        Object.Active = false;
    }

    public void UnloadContent()
    {
        StopAllTasks();
        info = AvatarNiceRanking.defaultData;
        cellView.playerNameText.Value = "";
        cellView.profileIcon.SetProfileIconDefault();
        cellView.avatarPreviewIcon.SetAvatarPreviewDefault();
    }

    /// <summary>
    /// Reads info when the button is pressed, so one handler serves whichever entry the cell holds
    /// by then.
    /// </summary>
    protected override void OnCreate() => cellView.button.OnClick.Add(() => onClickCellEvent.Raise(info));

    IEnumerator Show(AvatarNiceRanking row, int rankingId, int rank)
    {
        info = row;
        cellView.playerNameText.Value = Markup.Escape(row.characterName ?? "");
        // Rank 0 ends the condition before a sprite is requested. For other ranks the icon is
        // enabled only if GetSprite succeeds, so a missing sprite leaves no stale icon visible.
        cellView.rankIconImage.Enabled = rank > 0
            && SpritePackManager.instance.GetSprite(cellView.rankIconImage, SpritePackManager.AtlasType.AvatarRanking, $"avatar_ranking_rank_icon_{rank}");
        // Removes the preview of the entry before, which would otherwise stay visible until both
        // loads below are done.
        cellView.avatarPreviewIcon.SetAvatarPreviewDefault();
        yield return cellView.profileIcon.LoadPlayerIconImage(row.characterNo, false);
        yield return cellView.avatarPreviewIcon.LoadAvatarContestPreviewImage(row.characterNo, rankingId, row.entryNo);
    }
}
