using System.Collections;
using static StringTable.TableData;

/// <summary>Row for a past contest, with its best ten entries.</summary>
public sealed class AvatarRankingArchiveContentCell : Component
{
    [field: Bound] public SceneObject cellTemplate { get; } = null!;
    [field: Bound] public SceneObject periodArea { get; } = null!;
    [field: Bound] public Text periodLabel { get; } = null!;
    [field: Bound] public Text periodText { get; } = null!;

    /// <summary>Area for the five best entries of the contest.</summary>
    [field: Bound] public SceneObject upperArea { get; } = null!;

    /// <summary>Area for the sixth to tenth entry of the contest.</summary>
    [field: Bound] public SceneObject lowerArea { get; } = null!;

    [field: Bound] public Text noneText { get; } = null!;
}

public sealed class AvatarRankingArchiveContentCellController : Component
{
    const int Best = 10, UpperCount = 5;

    AvatarRankingArchiveContentCell? _cellView;
    AvatarRankingContentCellController[] cells = [];

    public AvatarRankingArchiveContentCell cellView => _cellView ??= Get<AvatarRankingArchiveContentCell>()!;

    /// <summary>Raised with the ID of the contest and the pressed entry.</summary>
    public GameEvent<int, AvatarNiceRanking> onClickCellEvent { get; } = new();

    /// <param name="pastCount">Position among past contests: 1 for the most recent one.</param>
    /// <param name="timeTable">Dates of the same contest.</param>
    public TaskHandle UpdateContent(int pastCount, AvatarNiceRankingTimeTableElement timeTable)
    {
        StopAllTasks();
        return StartTask(UpdateContentInternal(pastCount, timeTable));
    }

    public void UnloadContent()
    {
        StopAllTasks();
        foreach (var cell in cells)
            cell.Object.Destroy();
        cells = [];
        cellView.noneText.Object.Active = false;
    }

    protected override void OnCreate()
    {
        cellView.periodLabel.Value = StringTable.GetStringTable(AvatarRankingUI11);
        cellView.periodText.Value = "";
        cellView.noneText.Object.Active = false;
    }

    IEnumerator UpdateContentInternal(int pastCount, AvatarNiceRankingTimeTableElement timeTable)
    {
        cellView.periodText.Value = timeTable.PeriodText;
        AvatarNicePastRankingResponse? reply = null;
        yield return CommonApi.AvatarNicePastRankingGetStart(answer => reply = answer, pastCount, 0, Best);
        if (reply is not { result: ServerApiResult.GAMEAPIRESULT_OK })
            yield break;
        cellView.noneText.Object.Active = reply.dataS!.Length == 0;
        cells = [.. reply.dataS.Select((_, at) =>
            AvatarRankingContentCellController.Create(cellView.cellTemplate, at < UpperCount ? cellView.upperArea : cellView.lowerArea))];
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].onClickCellEvent.Add(entry => onClickCellEvent.Raise(reply.rankingId, entry));
            cells[i].UpdateContent(reply.dataS[i], reply.rankingId, i + 1);
        }
    }
}
