using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Taking off one item, or all of a group.
public partial class EquipContentViewController
{
    void OnSelectUnEquip() => StartTask(OnSelectUnEquipInternal(selectedEquipPart));

    void OnSelectAllStrip() => StartTask(OnSelectAllStripInternal());

    IEnumerator OnSelectUnEquipInternal(EquipPart part)
    {
        if (taskBlockGroup.CheckBlock(commandBlockKey))
            yield break;
        using (taskBlockGroup.Block(commandBlockKey))
        {
            var isMeant = false;
            yield return WearingCommands.AskBeforeLoss(data.GetItemInfoInCurrentEquipSet(part), () => isMeant = true);
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(META.IsPet(part) ? TakePetOut(part) : UnEquip(part));
        }
        yield return UpdateGroup(!META.IsAvatar(part));
    }

    IEnumerator UnEquip(EquipPart part)
    {
        var item = data.GetItemInfoInCurrentEquipSet(part);
        var result = GAMEAPIRESULT_FAIL;
        if (item.itemUniqueNo == 0)
            yield break;
        yield return data.Undress(answer => result = answer, part);
        if (result != GAMEAPIRESULT_OK)
        {
            // The usual reason for a failure is a full bag, because items from the common case return to the bag.
            Tell(NoRoomText.Of(result) ?? IntegrateEquipUI9, item.fullName);
            yield break;
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.Disarmament);
        if (META.IsAvatar(part))
            yield return PutIntoWardrobe(item);
        contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
    }

    // Lent costumes are not put into the wardrobe, because they have already been returned.
    IEnumerator? PutIntoWardrobe(Bag item) => !data.IsSpare(item.itemUniqueNo) ? null
        : data.PutIntoWardrobe(result => Tell(result == GAMEAPIRESULT_OK ? IntegrateEquipUI19 : IntegrateEquipError3, item.fullName), item);

    IEnumerator OnSelectAllStripInternal()
    {
        const string key = "AllStrip";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using (taskBlockGroup.Block(key))
        {
            var isMeant = false;
            var (question, news) = selectedEquipGroup == EquipGroup.Pet ? (StringTable.EmptyPetCaseAsk, StringTable.PetCaseIsEmpty)
                : (StringTable.GetStringTable(RecommendEquipUI7), StringTable.GetStringTable(IntegrateEquipUI14));
            yield return YesNoDialog.Create(yes => isMeant = yes, question, DialogBase.BackgroundType.Tint);
            if (!isMeant)
                yield break;
            var refusal = GAMEAPIRESULT_OK;
            yield return CommonUtilBase.WhileConnecting(StripAll(result => refusal = result));
            UISoundManager.PlaySound(UISoundManager.SoundType.Disarmament);
            if (refusal == GAMEAPIRESULT_OK)
                InformTextWindow.ShowText(news);
            else
                Tell(NoRoomText.Of(refusal) ?? Common_Error_Default);
            contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
        }
        yield return UpdateGroup(META.ToMeta(selectedEquipGroup).isPlayerRankRefresh);
    }

    /// <param name="refused">Called for each item that cannot be taken off.</param>
    IEnumerator StripAll(Action<ServerApiResult> refused)
    {
        // Empties the left hand first: taking the weapon out of the right hand also empties the left one, and a later request for the left
        // hand would fail.
        foreach (var meta in META.FindByEquipGroup(selectedEquipGroup).OrderByDescending(meta => meta.equipPart == EquipPart.LeftWeapon))
        {
            var item = data.GetItemInfoInCurrentEquipSet(meta.equipPart);
            if (meta.ignoreAllStrip || data.GetUidInCurrentEquipSet(meta.equipPart) == 0)
                continue;
            var result = GAMEAPIRESULT_FAIL;
            yield return data.TakeOff(answer => result = answer, meta.equipPart);
            if (result != GAMEAPIRESULT_OK)
                refused(result);
            else if (META.IsAvatar(meta.equipPart))
                yield return PutIntoWardrobe(item);
        }
    }
}
