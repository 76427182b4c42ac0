using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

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

    /// <summary>Makes sure that the player has so many of some items. Calls back with those to be used, or with none when something is missing.</summary>
    public static IEnumerator Create(Action<Bag[]> resultAction, ProductSituationCodeType situationCode,
        Dictionary<ItemElement, int> targetItemInfos, string dialogTitle, bool withGarage)
    {
        var items = new List<Bag>();
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetInventoryItemListStart(reply => items.AddRange(reply.inBag)));
        if (withGarage)
            yield return CommonUtilBase.WhileConnecting(CommonApi.ListupGarageStart((garage, _) => items.AddRange(garage)));
        items.RemoveAll(item => item.locked || item.itemElement is not { } element || !targetItemInfos.ContainsKey(element));
        foreach (var (element, count) in targetItemInfos)
        {
            if (items.Where(item => item.itemElement == element).Sum(item => item.itemCount) >= count)
                continue;
            yield return Create(resultAction, situationCode, element, dialogTitle, withGarage);
            yield break;
        }
        resultAction([.. items]);
    }
}
