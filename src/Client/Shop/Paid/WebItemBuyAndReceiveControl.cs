using System.Collections;

/// <summary>Sells one item for money and puts it into the bag. The shop is not open yet, so nobody can buy.</summary>
public static class WebItemBuyAndReceiveControl
{
    /// <summary>Calls back with what has come into the bag.</summary>
    public static IEnumerator Create(Action<InventoryListResponsePacket.Bag[]> resultAction, ProductSituationCodeType situationCode,
        ItemElement targetItemElement, string dialogTitle, bool withGarage)
    {
        NotOpenYet.Tell($"buying '{targetItemElement.jpName}' ({situationCode})");
        resultAction([]);
        yield break;
    }
}
