/*
 * Carries out the upgrade once the player presses the button: confirm, send, tell the result,
 * close. UpgradeCommand drives the sequence under a block that stops a second click from starting
 * another one. Confirm asks up to two questions, and SuccessResultTask plays the effects and
 * compares the item before and after. A refusal by the server leaves the window open, while
 * success or a missing answer closes it.
 */
using System.Collections;
using Equip;
using static DialogBase;
using static InventoryListResponsePacket;
using static ItemBuildup2Respons.SUCCESS_CODE;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

public sealed partial class EquipUpgradeWindowController
{
    /// <summary>From this rank on, the player is asked about equipment that he feeds.</summary>
    static readonly int DISP_NOTICE_ITEM_RANK = 6;

    protected override IEnumerator UpgradeCommand()
    {
        const string key = "UpgradeCommand";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using (taskBlockGroup.Block(key))
        {
            // Taken once before the question, so the materials sent are the ones that the player
            // confirmed.
            var materials = rightList.GetAllItems();
            var isMeant = false;
            yield return Confirm(yes => isMeant = yes, materials);
            if (!isMeant)
                yield break;

            ItemBuildup2Respons? reply = null;
            Bag grown = default;
            // The two lists are parallel: the count at an index belongs to the item number at the
            // same index. Both come from materials, which keeps their order equal.
            yield return CommonUtilBase.WhileConnecting(dataController.StartUpgrade((answer, item) => (reply, grown) = (answer, item), upgradeTarget,
                materials.ConvertAll(item => item.itemUniqueNo), materials.ConvertAll(item => item.itemCount)));
            // A null reply also differs from OK, so a lost connection takes this branch and gets
            // the general failure text.
            if (reply?.result != GAMEAPIRESULT_OK)
            {
                yield return Tell(reply?.result == GAMEAPIRESULT_TOO_LOW_MONEY ? EquipUogradeResultUI6 : EquipUogradeResultUI4);
                // Without an answer nobody knows whether it happened: what is shown would be out of date.
                if (reply is not null)
                    yield break;
            }
            else
                yield return SuccessResultTask(reply, upgradeTarget, grown);
            // Also set when no answer came, so that the caller treats the item as possibly
            // changed.
            isUpgraded = true;
        }
        // Stands outside the using block, so the command block has been released before the window
        // goes back.
        OnClickBackButton();
    }

    /// <summary>Asks whether some materials shall be used up, and once more when one of them is precious.</summary>
    internal static IEnumerator Confirm(Action<bool> result, IEnumerable<Bag> materials)
    {
        var isMeant = false;
        yield return Ask(ValuableItemConfirmationUI9, $"{Text(ValuableItemConfirmationUI10)}\n\n<color=#ff0000>{Text(ValuableItemConfirmationUI11)}</color>");
        // The second answer overwrites the first, so both must be yes. Equipment of rank 6
        // triggers the question, rank 5 does not, and other materials do not at any rank.
        if (isMeant && materials.Any(item => item.itemElement is { isEquipItem: true } element && element.itemLv >= DISP_NOTICE_ITEM_RANK))
            yield return Ask(EquipUogradeCheckUI1, Text(EquipUogradeCheckUI9));
        // Called after a no as well, so the caller gets an answer in either case.
        result(isMeant);

        YesNoDialog Ask(StringTable.TableData title, string question) =>
            TutorialTaskAbstract.SetFocus(lesson, YesNoDialog.Create(isYes => isMeant = isYes, Text(title), question, BackgroundType.Tint), isYes: true, null);
    }

    static IEnumerator SuccessResultTask(ItemBuildup2Respons response, Bag before, Bag after)
    {
        if (response.success_code == SUCCESS_CODE_GREAT)
            EffectManager.StartExcellentSuccessEffect();
        else
            EffectManager.StartSuccessEffect();
        UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
        var lines = new List<string>
        {
            Text(response.success_code == SUCCESS_CODE_GREAT ? EquipUogradeResultUI7 : EquipUogradeResultUI2), "",
            $"{LevelOf(before)} → <color=#ffff00>{LevelOf(after)}</color>",
        };
        // Only a gained level adds this line. From 3 to 4 it appears; if just the percentage grew,
        // it does not.
        if (after.upgrade_count > before.upgrade_count)
            lines.Add(Text(EquipLimitOverUI6));
        if (response.not_use_cost_items is { Length: > 0 })
            lines.Add(Text(EquipUogradeResultUI11));
        lesson?.LeadOut();
        yield return TutorialTaskAbstract.SetFocus(lesson, ItemChangeOkDialog.Create(null, Text(EquipUogradeResultUI1), string.Join('\n', lines), before, after), null);
    }

    /// <summary>
    /// Gives, for example, "Lv 3/10 (45%)". Without an itemElement, the maximum is left blank.
    /// </summary>
    internal static string LevelOf(Bag item) => $"Lv {item.upgrade_count}/{item.itemElement?.upgMaxLv} ({EquipUpgradeUtil.GetExpRatio(item)}%)";

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
