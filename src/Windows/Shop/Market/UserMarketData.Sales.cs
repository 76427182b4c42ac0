using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;

// What came of the own offers since the last visit.
public partial class UserMarketData
{
    /// <summary>Fetches the coins for what was sold, and what nobody wanted. Calls back with what there is to tell.</summary>
    public IEnumerator SalesCollectionTask(Action<string> callBack)
    {
        AuctionDisplayInfo[] own = [];
        yield return GetOwnRegistedProductsList(offers => own = offers);
        List<string> sold = [], expired = [], failed = [];
        foreach (var offer in own)
        {
            var isSold = offer.currentItemCount < 1;
            if (!isSold && !IsExpired(offer, currentSeverTime))
                continue;
            var answer = new UserMarketUnRegistProductsResponse { result = GAMEAPIRESULT_FAIL };
            yield return UnRegistProductsTask(reply => answer = reply, offer.productsNo);
            if (offer.itemElement?.fullName.KeyCountText(offer.totalItemCount) is not { } name)
                continue;
            if (answer.result != GAMEAPIRESULT_OK)
                failed.Add(name);
            // It may have been sold at the last moment.
            else if (answer.gainMoney > 0)
                sold.Add($"{name}  {UserMarketUtil.Coins(answer.gainMoney)}");
            else
            {
                expired.Add(name);
                GameSystem.inst.questData.UpdateCollectDiff(offer.itemNo, offer.totalItemCount);
            }
        }
        if (sold.Count + expired.Count > 0 && ShortCutManager.m_inst is { } bar)
            yield return bar.AllItemShortCutUpdate();
        callBack(string.Join("\n\n", new[] { Block(StreetStallSelectUI14, sold), Block(StreetStallSelectUI15, expired), Block(StreetStallSelectUI16, failed) }
            .Where(block => block.Length > 0)));
    }

    static string Block(StringTable.TableData title, List<string> lines) =>
        lines.Count == 0 ? "" : string.Join('\n', lines.Prepend(StringTable.GetStringTable(title)));
}
