/*
 * Runs an exchange as a coroutine that sends one request for each unit and waits for its reply
 * before the next. Afterwards it looks up the offer and its item to build the message, and calls
 * the callback once with both results. A connection dialog stays open meanwhile.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace ItemExchange;

public interface IExchangeController
{
    /// <summary>Exchanges items. The callback receives the last result and a message for the player.</summary>
    IEnumerator ExchangeItemTask(Action<ServerApiResult, string?> callBack, int exchangeItemID, int exchangeCount);
}

/// <summary>Exchanges items one after the other, and stops at the first failure.</summary>
public sealed class ItemExchangeController : IExchangeController
{
    public IEnumerator ExchangeItemTask(Action<ServerApiResult, string?> callBack, int exchangeItemID, int exchangeCount)
    {
        var result = GAMEAPIRESULT_FAIL;
        var done = 0;
        CommonUtilBase.CreateConnectDialog();
        // The finally block removes the dialog even if a request or the callback throws.
        try
        {
            while (done < exchangeCount)
            {
                // If there is no response, the exchange counts as a failure.
                result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.ItemExchangeStart(reply => result = reply.result, exchangeItemID);
                if (result != GAMEAPIRESULT_OK)
                    break;
                done++;
            }
            // An unknown offer or item leads to a null message, but the callback still receives
            // the result.
            var offer = GlobalResources.instance.itemExchangeLineupData.Find(exchangeItemID);
            var item = GlobalResources.instance.itemData.Find(offer?.item_id ?? 0);
            callBack(result, item is null ? null : done < exchangeCount ? Failure(item, result, done, exchangeCount) : Success(item, exchangeCount));
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
    }

    static string Success(ItemElement item, int count) =>
        StringTable.GetStringTable(item.isPet ? ItemExchangeUI22 : item.isFurniture ? ItemExchangeUI23 : ItemExchangeUI24, item.jpName, count);

    static string Failure(ItemElement item, ServerApiResult result, int done, int count)
    {
        var reason = StringTable.GetStringTable(NoRoomText.Of(result, item) ?? ItemExchangeUI7);
        // Exchanges made before the failure remain, so the player is told their number: 2 of 5
        // gives that text plus the reason, and 0 of 5 just the reason.
        return done > 0 ? StringTable.GetStringTable(ItemExchangeUI20, count, done, item.jpName) + reason : reason;
    }
}
