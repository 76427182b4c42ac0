using System.Collections;
using Equip;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

public abstract partial class EvolutionWindowController
{
    /// <summary>Whether something would be lost that lies in a slot.</summary>
    protected abstract bool losesSlots { get; }

    /// <summary>What is said when chance was against it.</summary>
    protected abstract StringTable.TableData mishapText { get; }

    /// <summary>Tells what is about to happen, and asks whether that is meant.</summary>
    protected abstract YesNoDialog Ask(Action<bool> answer);

    /// <summary>Has the server do it. Without an answer there is no call.</summary>
    protected abstract IEnumerator StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems);

    protected abstract OkDialogWithItem TellSuccess();
    /// <param name="secureItems">What makes it certain, if the player wants that.</param>
    protected IEnumerator EvolutionTask(List<Bag>? secureItems)
    {
        if (losesSlots)
        {
            yield return Tell("", EquipEvolutionConfirmUI10);
            yield break;
        }
        var isMeant = false;
        yield return _evolutionSetting!.MaterialSelect(isChosen => isMeant = isChosen, frameWindowNavigation);
        if (isMeant)
            yield return TutorialTaskAbstract.SetFocus(lesson, Ask(yes => isMeant = yes), isYes: true, null);
        if (!isMeant)
            yield break;

        CreationResponsePacket? reply = null;
        yield return CommonUtilBase.WhileConnecting(StartEvolution(answer => reply = answer, secureItems));
        yield return TellResult(reply);
        // Without an answer nobody knows whether it happened.
        if (reply is null or { result: GAMEAPIRESULT_OK })
        {
            yield return CommonUtilBase.WhileConnecting(UpdateAll());
            onClose(true);
        }
        isOver = true;
    }

    IEnumerator TellResult(CreationResponsePacket? reply)
    {
        switch (reply?.result)
        {
            case GAMEAPIRESULT_OK when reply.item_no != 0:
                EffectManager.StartSuccessEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
                var dialog = TellSuccess();
                dialog.SetItem(product!.iconPath, product.fullName, 1);
                lesson?.LeadOut();
                yield return TutorialTaskAbstract.SetFocus(lesson, dialog, null);
                break;
            case GAMEAPIRESULT_OK:
                EffectManager.StartFailedEffect();
                yield return TutorialTaskAbstract.SetFocus(lesson, Tell(Text(EquipEvolutionResultFailUI1), mishapText), null);
                break;
            default:
                yield return TutorialTaskAbstract.SetFocus(lesson, TellFailure(reply?.result ?? GAMEAPIRESULT_FAIL), null);
                break;
        }
    }

    /// <summary>Says why an evolution did not even begin.</summary>
    internal static OkDialog TellFailure(ServerApiResult result) => Tell(Text(EquipEvolutionResultFailUI1), ReasonOf(result));

    internal static StringTable.TableData ReasonOf(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => CreateUI28,
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => QuestFinishUI6,
        GAMEAPIRESULT_ITEM_LOCKED => EquipEvolutionResultFailUI5,
        _ => BlackListReportUI9,
    };

    static OkDialog Tell(string title, StringTable.TableData message) => OkDialog.Create(null, title, Text(message), BackgroundType.TintButton);

    IEnumerator UpdateAll()
    {
        var isWorn = data.EquipChecker.IsUsedEquip(_targetItem.itemUniqueNo);
        var place = Array.Find(data.Inventories, type => data.InventoryController.CheckHave(type, _targetItem.itemUniqueNo));
        yield return data.Update_EvolutionAfter(place, _targetItem);
        yield return data.UpdateEnvironmentTask(isWorn);
    }
}
