using System.Collections;
using static InventoryListResponsePacket;
using static ServerApiResult;

namespace GELM;

/// <summary>Uses up things of which the server takes one at a time.</summary>
static class PieceByPiece
{
    /// <param name="dest">Told how it went. The first refusal ends it.</param>
    /// <param name="piles">Where the pieces come from.</param>
    /// <param name="count">How many.</param>
    /// <param name="use">Uses one piece of the pile with that number.</param>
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
