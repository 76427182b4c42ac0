/*
 * Spends items that make a craft ready sooner. Shorten asks for the number, sends it with the
 * craft's slot to the server, and tells the player if that fails. Fetch refreshes the page
 * afterwards, so nothing here changes the list. The useful number is rounded up: 95 minutes left
 * and an item worth 30 minutes give 4.
 */
using System.Collections;
using GELM;
using static ServerApiResult;
using static StringTable.TableData;

// Things that make a craft ready sooner.
public sealed partial class MyRoomController
{
    static ItemElement? shorteningItemElement => GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.GetValue("MyRoomShorteningItem", 0));

    /// <summary>How many pieces make it ready at once; more would be wasted.</summary>
    public static int GetAvailableShorteningItemNum(TimeSpan left, ItemElement? item) =>
        item is { generalValue1: > 0 and var minutes } && left > TimeSpan.Zero ? (int)Math.Ceiling(left.TotalMinutes / minutes) : 0;

    IEnumerator Shorten(CreatingInfo craft)
    {
        var (item, count, result) = (shorteningItemElement, 0, GAMEAPIRESULT_FAIL);
        yield return MyRoomTimeShorteningDialog.Choose(chosen => count = chosen, item, craft.finishTime.DateTime, itemStackDic.GetValueOrDefault(item?.itemNo ?? 0));
        // Zero means that nothing is to be used, so no request is sent.
        if (count == 0)
            yield break;
        yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<MyRoomFurnitureBuildShorteningResponsePacket>(reply => result = reply.result,
            new MyRoomFurnitureBuildShorteningRequestPacket(craft.frameIndex, item!.itemNo, count)));
        if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(SystemExtUI2, BlackListReportUI8);
    }
}
