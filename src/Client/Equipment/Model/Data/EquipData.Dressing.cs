using System.Collections;
using static GELM.IntegrateEquip.EquipPart;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Equips items and takes them off. Tells the player if another item had to be taken off, or if the character's element has changed.
public partial class EquipData
{
    static readonly (EquipPart right, EquipPart left)[] Hands = [(RightWeapon, LeftWeapon), (AvatarRightWeapon, AvatarLeftWeapon)];

    /// <summary>Element that the character gets from its equipment.</summary>
    ElementType Element => META.GetOccurrenceElementType(currentEquipSet ?? [], inventoryInfoList ?? []);

    /// <summary>
    /// Equips an item or a pet, and removes it from its previous slot. If the item in the left hand does not go with a new weapon, it is
    /// taken off first.
    /// </summary>
    public IEnumerator Wear(Action<ServerApiResult> callback, EquipPart part, long uid)
    {
        var result = GAMEAPIRESULT_FAIL;
        // If the item's level is too high for the character, the server will refuse it, so no other item is taken off.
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
        if (result == GAMEAPIRESULT_OK && META.ToMeta(part).serverEquipPart != EquipListResponsePacket.EquipParts.None)
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.RecommendEquip);
        TellElement(before);
        callback(result);
    }

    /// <summary>
    /// Takes an item off. Without a weapon in the right hand, the left hand is emptied as well. If the weapon costume is removed and the
    /// real weapon needs both hands, the left hand's costume is also removed.
    /// </summary>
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

    /// <summary>
    /// Updates everything that depends on the equipment: the character's appearance, the shortcut bar, quests and combat power.
    /// </summary>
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
