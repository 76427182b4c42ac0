using System.Collections;
using static EquipPutOnRequestPacket;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Costumes that players can borrow while they have a ticket for it.
public partial class EquipData
{
    readonly List<Bag> lent = [];

    static bool AreCostumesLent => GlobalResources.instance.constData.buffRentalAvatarId > 0;

    /// <summary>
    /// Calls back with the costumes that the player can borrow for an equipment slot; empty if the player has no ticket. Costumes that are
    /// not worn yet have negative IDs.
    /// </summary>
    public IEnumerator LendableCostumes(Action<List<Bag>> callback, EquipGroup group, EquipPart part)
    {
        var isEnabled = false;
        if (AreCostumesLent && META.IsAvatar(part))
            yield return CommonApi.GetRentralAvatarEnable(answer => isEnabled = answer);
        if (isEnabled)
            yield return CommonApi.GetRentalAvatarDetailList(reply => callback(EquipCandidateInfoList(
                [.. reply.avatarList!.Select(costume => new Bag { itemNo = costume.item_no, itemUniqueNo = -costume.item_no, itemCount = 1 })], group, part) ?? []));
    }

    public IEnumerator WearLent(Action<ServerApiResult> callback, EquipPart part, int itemNo)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return NetManager.inst.ExchangePacket<EquipPutOnResponsePacket>(reply => result = ResultOf(reply.inResult),
            new EquipPutOnRequestPacket(0, PointOf(part, GlobalResources.instance.itemData.Find(itemNo)), 0) { is_rental_avatar = true, rental_item_no = itemNo });
        if (result == GAMEAPIRESULT_OK)
            yield return CurrentEquipSet(isForce: true);
        callback(result);
    }

    // Requests the borrowed costumes that the character is wearing, because they are not in the bag.
    IEnumerator ReadLent()
    {
        lent.Clear();
        if (AreCostumesLent)
            yield return CommonApi.GetCharacterEquipRentalAvatarList(reply => lent.AddRange(
                (reply?.equipAvatarList ?? []).Select(costume => new Bag { itemNo = costume.item_no, itemUniqueNo = costume.unique_id, itemCount = 1 })));
    }
}
