using System.Collections;
using Morvik.Voice;
using Bag = InventoryListResponsePacket.Bag;

namespace Morvik.Salon;

/// <summary>Money and items with which the player can pay a hairdresser, and the payment itself.</summary>
public sealed class SalonPaymentDataObject
{
    readonly List<Bag> m_itemList = [];

    public long HaveMoney { get; private set; }

    public IEnumerator Initialize()
    {
        yield return UpdateMoney();
        yield return GetItemList();
    }

    public IEnumerator UpdateMoney()
    {
        yield return NetManager.inst.ExchangePacket<ChrStatResponsePacket>(status => HaveMoney = status.inAccountMoney, new ChrStatRequestPacket());
    }

    public IEnumerator GetItemList()
    {
        m_itemList.Clear();
        yield return global::CommonUtil.GetBagAndGarageItemList((bag, garage) => m_itemList.AddRange([.. bag, .. garage]), isLockItem: false);
    }

    /// <summary>Whether the player has all items that the picked options cost, and for each item whether there are enough.</summary>
    public bool IsHaveItem(SalonDataObject salonData, out Dictionary<int, bool> needItems)
    {
        needItems = SalonUtil.NeededItems(salonData.Picked).ToDictionary(need => need.Key,
            need => m_itemList.Where(item => item.itemNo == need.Key).Sum(item => item.itemCount) >= need.Value);
        return needItems.Values.All(isThere => isThere);
    }

    /// <summary>Buys the picked options and sets the picked voice. If only a voice was picked, requests no new appearance.</summary>
    public IEnumerator ChangeAvatarTask(Action<ServerApiResult> res, bool useMakeupStone, SalonDataObject salonData, VoiceDataObject voiceData)
    {
        var result = ServerApiResult.GAMEAPIRESULT_OK;
        yield return CommonUtilBase.WhileConnecting(Change());
        res(result);

        IEnumerator Change()
        {
            if (voiceData.IsChangeVoice)
                yield return voiceData.ChangeVoice();
            if (!salonData.IsChangeAny)
                yield break;
            result = ServerApiResult.GAMEAPIRESULT_FAIL;
            var hair = Id(SalonUtil.SalonType.HairType);
            var hairColor = Id(SalonUtil.SalonType.HairColor);
            var face = Id(SalonUtil.SalonType.FaceType);
            var skin = Id(SalonUtil.SalonType.SkinColor);
            yield return CommonApi.HairSalonModify(answer => result = answer, hair, hairColor, skin, face, useMakeupStone);
            if (result != ServerApiResult.GAMEAPIRESULT_OK)
                yield break;
            var player = PlayerController.inst;
            // If the character's appearance was changed while the salon was open, that change waits until the salon closes. Adds the new
            // hair and face to it as well.
            player.comingAvatarInfo?.avatarDisplay.SetBody(salonData.ConfirmAvatar);
            yield return AvatarUtil.SetAvatarTask(player, salonData.ConfirmAvatar, player.rightEquipWeaponType, player.leftEquipWeaponType, player.UsingGraphicsQuality);
            yield return Initialize();
            salonData.ReflectForOriginal();
        }

        int Id(SalonUtil.SalonType type) => salonData.GetEditSalonData[(int)type].SendChangeID;
    }
}
