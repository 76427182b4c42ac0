using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: a ranking with several players.</summary>
static class RankingSample
{
    static readonly string[] names = ["Mirel", "Oddny of the Ember Steps", "Rowan", "Suli", "Torvan the Patient", "Wick", "Isolde", "Tam", "Hazel"];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<RankingContentView>(page =>
        {
            page.periodTypeRootObj.Active = false;
            Fill(page.smartScrollController, Power);
            Power(UIUtil.CreateUI<RankingBar>("GELM/Ranking/RankingBar", page.ownBarRoot), 211);
        });
        WindowPreview.AddSample<SoloRankingBoardContentView>(page =>
        {
            page.noneText.Object.Active = false;
            Fill(page.rankingScrollController, (row, at) =>
            {
                row.SetInfo(at + 1, names[at % names.Length], 30 - at, GlobalResources.instance.jobData.GetShortName(1));
                row.SetPoints(1204 - at * 97);
            });
        });
        WindowPreview.AddSample<SoloRankingCategoryContentView>(page => page.Object.Add<SoloRankingCategoryContentViewController>()
            .SetData(null!, new GELM.SoloRankingData(), GlobalResources.instance.soloRankingData.values.First().category));
        WindowPreview.AddSample<SoloRankingTrophyContentView>(page =>
        {
            page.noneText.Object.Active = false;
            page.scrollController.onLoadCellEvent.Add((cell, at) =>
            {
                var row = cell.Get<SoloRankingTrophyCell>()!;
                var trophy = GlobalResources.instance.soloRankingTrophyData.values.ElementAt(at);
                row.mainText.Value = trophy.name;
                row.checkmarkImage.Object.Active = at == 1;
            });
            page.scrollController.Show(4, 4);
        });
    }

    static void Power(RankingBar row, int at) => PlayerBattlePower_RankingContentViewController.ShowPower(row,
        new(0, at + 1, names[at % names.Length], Math.Max(30 - at, 12), 1, Math.Max(12480 - at * 731, 1820), 12.5f));

    static void Fill(SmartScrollController rows, Action<RankingBar, int> show)
    {
        rows.onLoadCellEvent.Add((cell, at) => show(cell.Get<RankingBar>()!, at));
        rows.Show(names.Length, names.Length);
    }
}
