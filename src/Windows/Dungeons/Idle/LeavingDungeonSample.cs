using System.Runtime.CompilerServices;

/// <summary>
/// Sample data for the window preview: three idle runs, of which one is in progress, one can begin, and one does not meet its conditions.
/// </summary>
static class LeavingDungeonSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<LeavingDungeonContentView>(page =>
    {
        var runs = GlobalResources.instance.leavingSystemData.values.ToArray();
        page.scrollController.onLoadCellEvent.Add((cell, index) => cell.Get<LeavingDungeonCell>()!.SetContents(new(runs[index])
        {
            isRelease = true, execData = index == 0 ? new(runs[0].leavingTime / 4) : null,
            failedResult = index == 2 ? LeavingDungeonData.Contents.FailedResult.Item : LeavingDungeonData.Contents.FailedResult.None,
        }));
        page.scrollController.Show(runs.Length, runs.Length);
    });
}
