using System.Runtime.CompilerServices;

/// <summary>Sample of three idle runs: one in progress, one that can begin, and one whose conditions are not met.</summary>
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
