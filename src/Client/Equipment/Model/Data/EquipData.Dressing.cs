using System.Collections;
using static GELM.IntegrateEquip.EquipPart;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Wearing one thing may cost another its place, or wake an element. Players hear of that.
public partial class EquipData
{
    static readonly (EquipPart right, EquipPart left)[] Hands = [(RightWeapon, LeftWeapon), (AvatarRightWeapon, AvatarLeftWeapon)];

    /// <summary>The element that the character has from what it wears.</summary>
    ElementType Element => META.GetOccurrenceElementType(currentEquipSet ?? [], inventoryInfoList ?? []);

    /// <summary>Puts something on, or a pet into its place, wherever that was before. What the other hand cannot hold beside it goes first.</summary>
    public IEnumerator Wear(Action<ServerApiResult> callback, EquipPart part, long uid)
    {
        var result = GAMEAPIRESULT_FAIL;
        // Nothing makes way for what would be refused.
        if (META.ToMeta(part).checkEquipable && GetInventoryInfoByUid(uid) is { itemElement: not null } item && !META.HasLevelFor(item))
        {
            callback(result);
            yield break;
        }
        var before = Element;
        var left = Array.Find(Hands, hand => hand.right == part).left;
        if (part is RightWeapon or AvatarRightWeapon && GetItemInfoInCurrentEquipSet(left) is { itemUniqueNo: > 0 } other
            && !GoTogether(part, GetInventoryInfoByUid(uid).itemElement, other.itemElement))
            yield return FreeHand(left);
        if (GetEquipPartsInCurrentEquipSet(uid, META.IsPet(part)) is not None and var old && old != part)
            yield return TakeOff(_ => { }, old);
        yield return PutOn(answer => result = answer, part, uid);
        TellElement(before);
        callback(result);
    }

    /// <summary>Takes something off. A left hand holds nothing without the right one, and no costume beside a weapon for both.</summary>
    public IEnumerator Undress(Action<ServerApiResult> callback, EquipPart part)
    {
        var result = GAMEAPIRESULT_FAIL;
        var before = Element;
        var left = Array.Find(Hands, hand => hand.right == part).left;
        if (part == RightWeapon || part == AvatarRightWeapon && GetItemInfoInCurrentEquipSet(RightWeapon).itemElement is { isTwoHandWeapon: true })
            yield return FreeHand(left);
        yield return TakeOff(answer => result = answer, part);
        TellElement(before);
        callback(result);
    }

    /// <summary>Brings everything in line that depends on what the character wears.</summary>
    public static IEnumerator ShowInField()
    {
        if (!PlayerController.inst.Exists())
            yield break;
        yield return NetManager.inst.AvatarUpdate(PlayerController.inst);
        if (ShortCutManager.m_inst is { } bar)
            yield return bar.ShortcutSkillLearningCheck();
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        CommonApi.ActionInspectionNotifyStart();
    }

    IEnumerator FreeHand(EquipPart hand)
    {
        var item = GetItemInfoInCurrentEquipSet(hand);
        if (item.itemUniqueNo == 0)
            yield break;
        yield return TakeOff(result =>
        {
            if (result == GAMEAPIRESULT_OK)
                Tell(IntegrateEquipUI8, item.fullName);
        }, hand);
    }

    void TellElement(ElementType before)
    {
        if (before == default != (Element == default))
            Tell(before == default ? EquipChangeUI21 : EquipChangeUI26);
    }

    static bool GoTogether(EquipPart hand, ItemElement? right, ItemElement? left) =>
        hand == RightWeapon ? META.CheckLeftWeaponCombination(right, left) : right is not { isTwoHandWeapon: true };

    static void Tell(StringTable.TableData text, params object?[] args) => InformTextWindow.ShowText(StringTable.GetStringTable(text, args), isDuplicationCheck: false);
}
