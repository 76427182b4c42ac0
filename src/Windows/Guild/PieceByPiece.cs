using System.Collections;
using static InventoryListResponsePacket;
using static ServerApiResult;

namespace GELM;

/// <summary>Uses up several items, one request for each, because the server accepts only one at a time.</summary>
static class PieceByPiece
{
    /// <summary>Uses a number of equal items, one after the other.</summary>
    /// <param name="dest">Receives the result. The first refusal ends the series.</param>
    /// <param name="piles">Stacks from which the items are taken.</param>
    /// <param name="count">Number of items to use.</param>
    /// <param name="use">Uses one item of the stack with this unique ID.</param>
    public static IEnumerator Use(Action<ServerApiResult> dest, IEnumerable<Bag> piles, int count, Func<long, Action<ServerApiResult>, TaskHandle> use)
    {
        var result = GAMEAPIRESULT_OK;
        foreach (var pile in piles.SelectMany(pile => Enumerable.Repeat(pile.itemUniqueNo, pile.itemCount)).Take(count))
        {
            result = GAMEAPIRESULT_FAIL;
            yield return use(pile, answer => result = answer);
            if (result != GAMEAPIRESULT_OK)
                break;
        }
        dest(result);
    }
}
