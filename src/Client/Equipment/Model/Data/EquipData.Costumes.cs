using System.Collections;
using AvatarGarage;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Moves a costume from the wardrobe to the bag before it is worn, and puts it back afterwards.
public partial class EquipData
{
    public IEnumerator TakeOutOfWardrobe(Action<ServerApiResult> callback, Bag costume)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return Morvik.ServerAPI.AvatarGarageTakeOutItem(reply => result = reply.result, new(InventoryType.BAG, Only(costume)));
        if (result == GAMEAPIRESULT_OK)
            AddAvatarFromGarage(costume);
        callback(result);
    }

    public IEnumerator PutIntoWardrobe(Action<ServerApiResult> callback, Bag costume)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return Morvik.ServerAPI.AvatarGaragePutItem(reply => result = reply.result, new(InventoryType.BAG, Only(costume)));
        if (result == GAMEAPIRESULT_OK)
            AddAvatarFromBag(costume);
        callback(result);
    }

    /// <summary>Whether an item is in the bag and not equipped.</summary>
    public bool IsSpare(long uid) => GetInventoryInfoByUid(uid).itemUniqueNo > 0 && GetEquipPartsInCurrentEquipSet(uid) == EquipPart.None;

    static AvatarInventoryRequestInfo[] Only(Bag costume) => [new() { item_uid = costume.itemUniqueNo, move_count = 1 }];
}
