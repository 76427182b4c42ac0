using System.Collections;
using GELM;
using static ServerApiResult;
using static StringTable;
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
        if (shorteningItemElement is not { } item || GetAvailableShorteningItemNum(craft.finishTime - Clock.LocalTime, item) is not (> 0 and var useful))
            yield break;
        var held = itemStackDic.GetValueOrDefault(item.itemNo);
        if (held == 0)
        {
            yield return Tell(GuildRoomUI140, GetStringTable(MyRoomUI23, item.jpName));
            yield break;
        }
        var count = 0;
        var dialog = MyRoomTimeShorteningDialog.Create();
        dialog.SetInfo((isYes, chosen) => count = isYes ? chosen : 0, item, craft.finishTime.DateTime, held, Math.Min(useful, held));
        yield return Until.Gone(dialog);
        if (count == 0)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(NetManager.inst.ExchangePacket<MyRoomFurnitureBuildShorteningResponsePacket>(reply => result = reply.result,
            new MyRoomFurnitureBuildShorteningRequestPacket(craft.frameIndex, item.itemNo, count)));
        if (result != GAMEAPIRESULT_OK)
            yield return Tell(SystemExtUI2, GetStringTable(BlackListReportUI8));
    }
}
