/*
 * Provides the ranking window's two pages for combat power, one for players and one for guilds.
 * The base class requests the list, looks for the own entry in it and asks for that entry
 * separately if it is missing. Both pages turn the replies into BarInfo rows and draw them with
 * the shared ShowPower. Neither overrides hasPeriods, so the choice of periods is hidden and the
 * period argument goes unused.
 */
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static RankingController;
using static RankingData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Ranking of players by combat power, including those who are offline.</summary>
public sealed class PlayerBattlePower_RankingContentViewController : RankingContentViewController
{
    protected override Category category => Category.PlayerBattlePower;
    protected override int ownId => rankingData.playerNo;

    /// <summary>
    /// Runs when the module is initialised. The window looks up its tabs by category when it
    /// starts, and registering a category twice would throw.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => AddPage(Category.PlayerBattlePower, PvRunkingUI21, "act-attack",
        Create<PlayerBattlePower_RankingContentViewController>, (page, window) => page.SetRankingData(window.rankingData));

    /// <summary>
    /// SetInfo has to come first, because it hides the second line that SetSecondPoints may show
    /// again. A score below 1 is replaced by a fixed text.
    /// </summary>
    internal static void ShowPower(RankingBar bar, BarInfo info)
    {
        bar.SetInfo(info.ranking, info.name, info.level, GlobalResources.instance.jobData.GetShortName(info.jobNo));
        bar.pointText.Value = info.score < 1 ? GetStringTable(CharacterBarUI5) : info.score.Decoration(isDigit: true, isShrink: false, isColor: false);
        // Without an equip rank the second line stays hidden, even if the reused row showed one
        // before.
        if (info.equipRank > 0)
            bar.SetSecondPoints($"{GetStringTable(CharacterBarUI6)}: {info.equipRank.EquipRankText()}", hasIcon: true);
    }

    /// <summary>
    /// Entries with rank 0 are dropped and the rest sorted upwards, so ranks 3, 0, 1 become 1, 3.
    /// </summary>
    protected override TaskHandle GetBarInfoTask(PeriodType period, Action<List<BarInfo>> dst) => CommonApi.GetInspectionRankingStart(reply =>
        dst([.. reply.rankingInfo!.Where(row => row.rank != 0).OrderBy(row => row.rank).Select(row =>
            new BarInfo(row.characterNo, row.rank, row.characterName ?? "", row.level, row.feaure_no, row.inspection, row.equipRank))]));

    /// <summary>
    /// The reply gives rank, power and equip rank; name, level and job come from rankingData. A
    /// rank of 0 is shown as a text instead of a number.
    /// </summary>
    protected override TaskHandle GetOwnBarInfoOutsideRankingTask(Action<BarInfo> dst) => CommonApi.GetMyInspectionRankingStart(reply =>
        dst(new(ownId, reply.rank, rankingData.playerName, rankingData.playerLevel, rankingData.playerJobNo, reply.inspection, reply.equipRank)), ownId);

    protected override void RankingBarSetting(RankingBar bar, BarInfo info)
    {
        ShowPower(bar, info);
        bar.SetPicture(info.id, isGuild: false);
    }

    /// <summary>
    /// Reached from rows of the list, as the base class disables the button of the own bar.
    /// </summary>
    protected override void Open(int id) => ProfileWindowController.Create(id, navi: navigation);
}

/// <summary>Ranking of guilds by combat power.</summary>
public sealed class GuildBattlePower_RankingContentViewController : RankingContentViewController
{
    protected override Category category => Category.GuildBattlePower;
    /// <summary>
    /// The window waits for the guild number before it adds its tabs, so the number is requested
    /// before a page compares it with the rows.
    /// </summary>
    protected override int ownId => rankingData.guildNo;

    [ModuleInitializer]
    internal static void Register() => AddPage(Category.GuildBattlePower, PvRunkingUI22, "menu-guild",
        Create<GuildBattlePower_RankingContentViewController>, (page, window) => page.SetRankingData(window.rankingData));

    /// <summary>
    /// The guild's name is read from characterName in these rows.
    /// </summary>
    protected override TaskHandle GetBarInfoTask(PeriodType period, Action<List<BarInfo>> dst) => CommonApi.GetGuildInspectionRankingListStart(reply =>
        dst([.. reply.rankingInfo!.Where(row => row.rank != 0).OrderBy(row => row.rank)
            .Select(row => new BarInfo(row.guildNo, row.rank, row.characterName ?? "", score: row.inspection))]));

    /// <summary>
    /// The base class skips this request when the guild number is not above 0. The own bar then
    /// stays hidden unless the list has a matching row.
    /// </summary>
    protected override TaskHandle GetOwnBarInfoOutsideRankingTask(Action<BarInfo> dst) => CommonApi.GetGuildInspectionRankingMyRankStart(reply =>
        dst(new(reply.guildNo, reply.rank, reply.guildName ?? "", score: reply.inspection)));

    protected override void RankingBarSetting(RankingBar bar, BarInfo info)
    {
        PlayerBattlePower_RankingContentViewController.ShowPower(bar, info);
        bar.SetPicture(info.id, isGuild: true);
    }

    protected override void Open(int id) => GuildWindowController_Other.Create(id, navigation);
}
