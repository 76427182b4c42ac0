/*
 * Registers fillers that give the contest pages made-up content for the window preview. Each
 * filler works on the page's view and mostly bypasses the controllers that would request data from
 * the server. The ranking and archive fillers attach a handler that builds cells when a row loads,
 * and both end in the same method that fills a single cell from names.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: a contest with several entries.</summary>
static class ContestSample
{
    /// <summary>
    /// The length matters for the layout: seven names fill one row of five and leave two for the
    /// next, so a partly filled row can be seen too.
    /// </summary>
    static readonly string[] names = ["Mirel", "Rowan", "Suli", "Oddny of the Ember Steps", "Wick", "Isolde", "Tam"];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<AvatarRankingContentView>(Fill);
        WindowPreview.AddSample<AvatarCardContentView>(Fill);
        WindowPreview.AddSample<AvatarRankingArchiveContentView>(page => Fill(page.smartScrollRect));
        // Here the real controller is added and given a contest, since its rows come from local
        // tables and need no request.
        WindowPreview.AddSample<DungeonRankingRewardContent>(page =>
            page.Object.Add<AvatarRankingRewardContentViewController>().timeTalbeElement = GlobalResources.instance.avatarNiceRankingTimeTableData.Find(1)!);
        WindowPreview.AddSample<AvatarEntryContentView>(page =>
            AvatarEntryContentCellController.Create(Look, page.scrollRect.Content!.Object));
    }

    static AvatarDisplay Look => new(1, 1, 1, 5110011, 5120011, 5130011, 1, 1, Sample.LeafBlade, 0, 5140061, 0, 0, 0, 0, 0, 0, 0);

    static void Fill(AvatarRankingContentView page)
    {
        page.sortDropdown.AddOptions(Morvik.SortUtil.SortTitles([Morvik.SortUtil.SortType.NicePointDesc]));
        page.genderDropdown.AddOptions([Morvik.FilterUtil.Gender.FilterTitle(default)]);
        // Added before the counts below are set, so that the handler is in place when the rows
        // load.
        page.rows.onLoadCellEvent.Add((row, at) =>
        {
            var cells = row.GetOrAdd<AvatarRankingContentRowCellController>();
            cells.cellCount = 5;
            for (var i = 0; i < 5; i++)
                Fill(cells.cells[i], at * 5 + i);
        });
        page.rows.contentCount = 2;
        page.rows.cellViewCount = 2;
    }

    static void Fill(SmartScrollController contests)
    {
        contests.onLoadCellEvent.Add((row, _) =>
        {
            var contest = row.Get<AvatarRankingArchiveContentCell>()!;
            // Creates cells only for existing names: indexes 0 to 4 go to the upper area, 5 and 6
            // to the lower one.
            for (var i = 0; i < names.Length; i++)
                Fill(AvatarRankingContentCellController.Create(contest.cellTemplate, i < 5 ? contest.upperArea : contest.lowerArea), i);
        });
        contests.contentCount = 4;
        contests.cellViewCount = 4;
    }

    static void Fill(AvatarRankingContentCellController cell, int at)
    {
        // The ranking has two rows of five, so indexes 7 to 9 have no name and their cells are
        // hidden.
        cell.Object.Active = at < names.Length;
        // The remainder keeps the index in range for the hidden cells as well: 7 % 7 reads the
        // first name instead of throwing.
        cell.cellView.playerNameText.Value = names[at % names.Length];
        SpritePackManager.instance.GetSprite(cell.cellView.rankIconImage, SpritePackManager.AtlasType.AvatarRanking, $"avatar_ranking_rank_icon_{at + 1}");
    }

    static void Fill(AvatarCardContentView page)
    {
        // The icons are never given a player number, so no pictures are loaded for them.
        for (var i = 0; i < 12; i++)
            AvatarNiceHistoryIconViewController.Create().Object.SetParent(page.voteHistoryIconRoot, keepWorld: false);
        AvatarEntryContentCellController.Create(Look, page.scrollRect.Content!.Object);
        page.avatarViewer.PreviewStart(Look);
    }
}
