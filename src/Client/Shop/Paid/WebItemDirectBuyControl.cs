using System.Collections;

/// <summary>Sells one item for money, without the way through the shop. The shop is not open yet, so nobody can buy.</summary>
public static class WebItemDirectBuyControl
{
    public enum Result { Cancelled, Error, Bought }

    public readonly record struct ProductData(int game_product_id);

    public sealed record ResultParam(Result result, ProductData[] datas);

    public static IEnumerator CreateByGameItem(Action<ResultParam> resultAction, ProductSituationCodeType situationCode, ItemElement targetItem, int amount)
    {
        NotOpenYet.Tell($"buying {amount} x '{targetItem.jpName}' ({situationCode})");
        resultAction(new(Result.Cancelled, []));
        yield break;
    }
}
