using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Puts something on.
public partial class EquipContentViewController
{
    const string commandBlockKey = "OnCommand";

    void OnSelectEquip() => StartTask(OnSelectEquipInternal(selectedEquipPart));

    /// <summary>Offers what the player has for a part.</summary>
    IEnumerator OnSelectEquipInternal(EquipPart part)
    {
        const string key = "Equip";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var (isMeant, candidates, chosen) = (false, (List<Bag>)[], 0L);
        if (META.IsPet(part))
        {
            yield return ChoosePet(part, uid => chosen = uid ?? 0);
            if (chosen > 0)
                yield return PutOn(part, chosen);
            yield break;
        }
        yield return CheckUnEquipLostConfirm(part, () => isMeant = true);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(data.EquipCandidateInfoList(items => candidates = items ?? [], selectedEquipGroup, part));
        if (candidates.Exists(item => item.itemUniqueNo != data.GetUidInCurrentEquipSet(part)))
        {
            yield return EquipSelectWindowController.Create(uid => chosen = uid ?? 0, data, part, [.. candidates], frameWindowController.frameWindowNavigation);
            if (chosen > 0)
                yield return PutOn(part, chosen);
        }
        else
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(IntegrateEquipUI10));
    }

    IEnumerator PutOn(EquipPart part, long uid)
    {
        if (taskBlockGroup.CheckBlock(commandBlockKey))
            yield break;
        using (taskBlockGroup.Block(commandBlockKey))
            yield return CommonUtilBase.WhileConnecting(META.IsPet(part) ? PutPetIn(part, uid) : PutOnTask(part, uid));
        yield return UpdateGroup(!META.IsAvatar(part));
    }

    IEnumerator PutOnTask(EquipPart part, long uid)
    {
        var before = Element;
        if (META.IsAvatar(part) && data.GetInventoryInfoByUid(uid).itemUniqueNo == 0)
        {
            var isOut = false;
            yield return TakeOutOfWardrobe(uid, () => isOut = true);
            if (!isOut)
                yield break;
        }
        yield return FreeLeftHand(part, data.GetInventoryInfoByUid(uid).itemElement);
        var result = GAMEAPIRESULT_FAIL;
        yield return data.PutOn(answer => result = answer, part, uid);
        if (result != GAMEAPIRESULT_OK)
        {
            Tell(IntegrateEquipError1);
            yield break;
        }
        TutorialTaskAbstract.Running<RecommendEquipTutorialTask>()?.MarkFinishedTutorial();
        TellElement(before);
        contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
    }

    /// <summary>A weapon that needs both hands, or does not go with the other one, sends that away.</summary>
    IEnumerator FreeLeftHand(EquipPart part, ItemElement? right)
    {
        var leftPart = part switch { EquipPart.RightWeapon => EquipPart.LeftWeapon, EquipPart.AvatarRightWeapon => EquipPart.AvatarLeftWeapon, _ => EquipPart.None };
        var left = data.GetItemInfoInCurrentEquipSet(leftPart);
        if (left.itemUniqueNo == 0 || (part == EquipPart.RightWeapon ? META.CheckLeftWeaponCombination(right, left.itemElement) : right is not { isTwoHandWeapon: true }))
            yield break;
        yield return data.TakeOff(result =>
        {
            if (result == GAMEAPIRESULT_OK)
                Tell(IntegrateEquipUI8, left.fullName);
        }, leftPart);
    }

    IEnumerator TakeOutOfWardrobe(long uid, Action goOn)
    {
        if (data.avatarInventoryInfoList?.Find(item => item.itemUniqueNo == uid) is not { itemUniqueNo: > 0 } costume)
            yield break;
        yield return data.TakeOutOfWardrobe(result =>
        {
            if (result == GAMEAPIRESULT_OK)
                goOn();
            Tell(result == GAMEAPIRESULT_OK ? IntegrateEquipUI18 : IntegrateEquipError2, costume.fullName);
        }, costume);
    }

    /// <summary>The element that the character has from what it wears.</summary>
    ElementType Element => META.GetOccurrenceElementType(data.currentEquipSet ?? [], data.inventoryInfoList ?? []);

    void TellElement(ElementType before)
    {
        if (before == default != (Element == default))
            Tell(before == default ? EquipChangeUI21 : EquipChangeUI26);
    }

    static void Tell(StringTable.TableData text, params object?[] args) => InformTextWindow.ShowText(StringTable.GetStringTable(text, args), isDuplicationCheck: false);
}
