/*
 * Fetches the result of a finished room and writes it to a single page. StartWindow waits for the
 * reply, stores it and only then shows the page, so that OnStartContent finds it. Fill is static
 * and takes the reply as a parameter, so it depends on no state of the window; RewardText builds
 * its text for a point reward.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows the result of a room in a score event. The room stays open until the player closes this window.</summary>
public sealed class TotalPointRankingResultController : FrameWindowController
{
    /// <summary>
    /// Stays null if no reply arrives, which Fill treats like a failed one.
    /// </summary>
    TotalPointRankingEventResultResponsePacket? result;

    public override string frameTitle => GetStringTable(TotalPointRankingEventResultUI1);

    /// <summary>
    /// Hands the way to open this window to TotalPointRankingController when the module loads, so
    /// that class need not name this one.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => TotalPointRankingController.openResult = _ => Create<TotalPointRankingResultController>(navi: null).Object;

    public override void OnStartContent(CategoryInfo info) => Fill((TotalPointRankingResultContentView)info.contentView!, result);

    protected override IEnumerator StartWindow()
    {
        using (taskBlockGroup.Block())
            yield return CommonUtilBase.WhileConnecting(CommonApi.TotalPointRankingEventResultGetStart(reply => result = reply));
        ShowPage(TotalPointRankingResultContentView.resourcePath);
    }

    internal static void Fill(TotalPointRankingResultContentView page, TotalPointRankingEventResultResponsePacket? reply)
    {
        // A missing or failed reply blanks the labels and hides the prize, so no placeholder text
        // from the layout is left.
        if (reply is not { result: ServerApiResult.GAMEAPIRESULT_OK, info: var info })
        {
            foreach (var label in (Text[])[page.damageLabel, page.getPointLabel, page.totalPointLabel, page.rewardLabel])
                label.Value = "";
            page.prizePane.Active = false;
            return;
        }
        // The rate is a fraction: 0.4567 becomes 45.67, and 1.2 is capped at 100.00. The invariant
        // culture keeps the decimal point the same on all systems.
        page.damageLabel.Value = GetStringTable(TotalPointRankingEventResultUI2, Math.Min(info.damageRate * 100, 100).ToString("f2", CultureInfo.InvariantCulture));
        page.getPointLabel.Value = GetStringTable(TotalPointRankingEventResultUI3, info.rankingPoint)
            + (info.addRankingPoint > 0 ? $" {GetStringTable(TotalPointRankingEventResultUI6, info.addRankingPoint)}" : "");
        page.totalPointLabel.Value = GetStringTable(TotalPointRankingEventResultUI4, info.totalRankingPoint);
        page.rewardLabel.Value = info.isPointRewardGet ? RewardText(info) : "";
        page.prizePane.Active = info.isPointRewardGet;
    }

    static string RewardText(TotalPointRankingEventResult info)
    {
        // Each part brings its own leading line break, so absent coins or items leave no blank
        // line.
        var coins = info.pointRewardShopCoin > 0 ? $"\n{info.pointRewardShopCoin}{GetStringTable(TotalPointRankingEventRewardUI2)}" : "";
        // Items that are not in the item data give null, which OfType drops.
        var things = (info.pointRewardItemS ?? []).Select(item => GlobalResources.instance.itemData.Find(item.id)?.fullName.KeyCountText(item.cnt))
            .OfType<string>().Select(line => $"\n{line}");
        // Names the threshold of the reward that was reached; if its data is missing, the player's
        // total stands in.
        var points = GlobalResources.instance.totalPointRankingEventPointRewardData.Find(info.pointRewardID)?.rewardPoint ?? info.totalRankingPoint;
        return GetStringTable(TotalPointRankingEventResultUI5, points, coins + string.Concat(things));
    }
}
