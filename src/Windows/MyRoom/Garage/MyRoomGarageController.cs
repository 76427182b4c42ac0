/*
 * Loads the furniture of the player's home into originInfoList, which the base class then lists.
 * Pieces set up in the rooms come first, stored pieces second, both turned into FurniturePlaceInfo
 * by Describe. Registering with MyRoomController puts the window in the menu of the home's NPC.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoom;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists all furniture of the player's home.</summary>
public sealed class MyRoomGarageController : GuildRoomGarageController
{
    public override string frameTitle => GetStringTable(MyRoomUI6);
    protected override TableData emptyText => MyRoomUI48;
    /// <summary>
    /// Counts only stored pieces, so those set up in the rooms do not use up garageMaxNum.
    /// </summary>
    protected override int garageNum => originInfoList.Count(info => !info.is_arranged);

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI6, navigation => Create(navigation));

    public static MyRoomGarageController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomGarageController>(navigation);

    protected override IEnumerator StartWindow()
    {
        // Must finish before the base class starts, so that the list is already filled.
        yield return CommonUtilBase.WhileConnecting(GetFurnitureInfoList());
        yield return base.StartWindow();
    }

    IEnumerator GetFurnitureInfoList()
    {
        yield return CommonApi.GetMyRoomLayoutInfos((_,
            infos) => originInfoList.AddRange(infos.Select(info => Describe(info.item_no, info.item_unique_id, isArranged: true))), PlayerController.inst.playerNo);
        // Appends to the pieces from the first request, so the two requests must not replace the
        // list.
        yield return CommonApi.GetMyRoomGarage(reply =>
        {
            garageMaxNum = reply.Capaciy;
            originInfoList.AddRange(reply.BagItems!.Select(item => Describe(item.itemNo, item.itemUniqueNo, isArranged: false)));
        });
    }

    static FurniturePlaceInfo Describe(int no, long uid, bool isArranged) => new(new() { id = no, uid = uid }, isArranged);
}
