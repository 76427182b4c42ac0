using System.Collections;
using static StringTable;
using static StringTable.TableData;

// The player's coins and tickets for the paid shop.
public static partial class PaidShopUtil
{
    public static AfterBuyGemResult GetAfterBuyGem(CoinExpenseType type, int price, GemData data)
    {
        var (free, paid) = type switch
        {
            CoinExpenseType.FreeOnly => (data.freeGem - price, data.paidGem),
            CoinExpenseType.PaidOnly => (data.freeGem, data.paidGem - price),
            _ => (Math.Max(data.freeGem - price, 0), data.paidGem - Math.Max(price - data.freeGem, 0)),
        };
        return new(free >= 0 && paid >= 0, paid, free);
    }

    public static bool IsEnoughGem(CoinExpenseType type, int price, GemData data) => GetAfterBuyGem(type, price, data).isEnough;

    /// <summary>Returns the names of the coins with which a product can be paid; empty if there are none.</summary>
    public static string GetCoinExpenseTypeText(CoinExpenseType type, bool isFreeGemShortage) => type switch
    {
        CoinExpenseType.Both when isFreeGemShortage && GetStringTable(GachaSelectWindowUI47) is { Length: > 0 } text => text,
        CoinExpenseType.Both => GetStringTable(GachaSelectWindowUI41),
        CoinExpenseType.FreeOnly => GetStringTable(GachaSelectWindowUI43),
        CoinExpenseType.PaidOnly => GetStringTable(GachaSelectWindowUI42),
        _ => "",
    };

    /// <summary>
    /// Calls back with four values: the number of all coins, of free coins and of tickets, and whether the request was successful.
    /// </summary>
    public static IEnumerator GetCoinInfo(Action<int, int, int, bool> dst)
    {
        var info = new PayingCoinInfo();
        yield return PayingCoinInfo.Request(info, GameSystem.inst);
        dst(info.Coin, info.FreeCoin, info.GachaPoint, !info.IsRequestError);
    }
}
