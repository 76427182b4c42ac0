/*
 * Lets the player choose an item, a lent costume or a pet for the selected slot, sends the choice
 * to the server and refreshes the page. OnSelectEquipInternal collects the candidates and opens a
 * window, PutOn guards the command, and PutOnTask or PutPetIn sends it and handles the answer. The
 * chosen number also carries its kind: positive for something owned, negative for a lent costume,
 * zero for no choice.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Putting on an item or a pet.
public partial class EquipContentViewController
{
    /// <summary>
    /// ShowWhatIsLeft blocks the same key while it reloads the equipment set, so PutOn does not
    /// send a command in the middle of that reload.
    /// </summary>
    const string commandBlockKey = "OnCommand";

    void OnSelectEquip() => StartTask(OnSelectEquipInternal(selectedEquipPart));

    /// <summary>Lets the player choose an item for a slot, and puts it on.</summary>
    IEnumerator OnSelectEquipInternal(EquipPart part)
    {
        const string key = "Equip";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        // Held until the coroutine ends, so pressing the button again while a dialog or window is
        // open does nothing.
        using var block = taskBlockGroup.Block(key);
        var isMeant = false;
        var candidates = (List<Bag>)[];
        var chosen = 0L;
        if (META.IsPet(part))
        {
            yield return ChoosePet(part, uid => chosen = uid ?? 0);
            if (chosen > 0)
                yield return PutOn(part, chosen);
            yield break;
        }
        // Consent is known only from the callback. If it is not called, isMeant stays false and
        // the worn item is kept.
        yield return WearingCommands.AskBeforeLoss(data.GetItemInfoInCurrentEquipSet(part), () => isMeant = true);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(data.EquipCandidateInfoList(items => candidates = items ?? [], selectedEquipGroup, part));
        List<Bag> lent = [];
        yield return CommonUtilBase.WhileConnecting(data.LendableCostumes(items => lent = items, selectedEquipGroup, part));
        // The window opens only if there is something to change to. If item 7 is worn, item 7 is
        // the sole candidate and nothing is lent, the player gets a message instead.
        if (lent.Count > 0 || candidates.Exists(item => item.itemUniqueNo != data.GetUidInCurrentEquipSet(part)))
        {
            yield return EquipSelectWindowController.Create(uid => chosen = uid ?? 0, data, part, [.. candidates], lent, frameWindowController.frameWindowNavigation);
            // Tests for nonzero rather than positive, because -5 stands for the lent costume with
            // itemNo 5.
            if (chosen != 0)
                yield return PutOn(part, chosen);
        }
        else
            yield return OkDialog.Create(null, "", NothingFor(selectedEquipGroup));
    }

    static string NothingFor(EquipGroup group) => group switch
    {
        EquipGroup.Crystal => StringTable.NoOtherRune,
        EquipGroup.Element => StringTable.NoOtherAstra,
        EquipGroup.Resist => StringTable.NoOtherCharm,
        _ => StringTable.GetStringTable(IntegrateEquipUI10),
    };

    IEnumerator PutOn(EquipPart part, long uid)
    {
        if (taskBlockGroup.CheckBlock(commandBlockKey))
            yield break;
        using (taskBlockGroup.Block(commandBlockKey))
            yield return CommonUtilBase.WhileConnecting(META.IsPet(part) ? PutPetIn(part, uid) : PutOnTask(part, uid));
        // Runs after the command block is released, and also after a refusal. Avatar parts do not
        // ask for the rank to be fetched again.
        yield return UpdateGroup(!META.IsAvatar(part));
    }

    IEnumerator PutOnTask(EquipPart part, long uid)
    {
        // An avatar item that the inventory does not know by its number must first be taken out of
        // the wardrobe. Lent costumes have negative numbers and skip this.
        var isFromWardrobe = META.IsAvatar(part) && uid > 0 && data.GetInventoryInfoByUid(uid).itemUniqueNo == 0;
        if (isFromWardrobe)
        {
            var isOut = false;
            yield return TakeOutOfWardrobe(uid, () => isOut = true);
            if (!isOut)
                yield break;
        }
        // Looked up after the wardrobe step, because before it the inventory had no entry for the
        // costume. A lent costume gets a bare entry with just its itemNo, for example 5 for -5.
        var item = uid < 0 ? new() { itemNo = (int)-uid } : data.GetInventoryInfoByUid(uid);
        // Starts as a failure, so a request that ends without an answer is handled like a refusal.
        var result = GAMEAPIRESULT_FAIL;
        yield return uid < 0 ? data.WearLent(answer => result = answer, part, (int)-uid) : data.Wear(answer => result = answer, part, uid);
        if (result != GAMEAPIRESULT_OK)
        {
            InformTextWindow.ShowText(WhyNot(part, item), isDuplicationCheck: false);
            // Reverses the earlier step, so a costume that could not be worn does not stay in the
            // bag.
            if (isFromWardrobe)
                yield return PutIntoWardrobe(item);
            yield break;
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.Equipment);
        contentView.avatarViewer.PreviewUpdate(data.CurrentEquipAvatarDisplay());
    }

    string WhyNot(EquipPart part, Bag item) => META.ToMeta(part).equipGroup switch
    {
        EquipGroup.Crystal => StringTable.GetStringTable(CrystalCaseMenuUI33),
        EquipGroup.Element => StringTable.GetStringTable(ElementCaseUI26),
        EquipGroup.Resist => StringTable.GetStringTable(ConditionCaseUI29),
        _ => data.WhyNot(item),
    };

    /// <summary>
    /// Calls goOn only if the server agrees. If the costume is not in the avatar inventory, it ends
    /// without a message or a call, and PutOnTask then stops as well.
    /// </summary>
    IEnumerator TakeOutOfWardrobe(long uid, Action goOn)
    {
        if (data.avatarInventoryInfoList?.Find(item => item.itemUniqueNo == uid) is not { itemUniqueNo: > 0 } costume)
            yield break;
        yield return data.TakeOutOfWardrobe(result =>
        {
            if (result == GAMEAPIRESULT_OK)
                goOn();
            Tell(result == GAMEAPIRESULT_OK ? IntegrateEquipUI18 : IntegrateEquipError2, costume.fullName);
            if (NoRoomText.Of(result) is { } reason)
                Tell(reason);
        }, costume);
    }

    static void Tell(StringTable.TableData text, params object?[] args) => InformTextWindow.ShowText(StringTable.GetStringTable(text, args), isDuplicationCheck: false);
}
