/*
 * Runs the first step of a bulk evolution: it fetches the player's items, lets the player pick
 * pieces and opens the detail window for them. StartWindow ends early with a dialog if the feature
 * is refused or no piece can evolve. Otherwise Begin fills listData from evolutionData, and the
 * submit button follows the selection. After an evolution the items are fetched again before Begin
 * offers a new list.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the player pick several pieces of equipment that shall evolve.</summary>
public sealed class EquipBulkEvolutionEquipSelectController : EquipmentPickController
{
    readonly EquipBulkEvolutionDataObject evolutionData = new();

    public override string frameTitle => StringTable.GetStringTable(EquipBulkEvolutionUI2);

    public static EquipBulkEvolutionEquipSelectController Create() => Create<EquipBulkEvolutionEquipSelectController>(null);

    /// <summary>
    /// Runs when the module is loaded, so the menu gets its entry without any other code naming
    /// this class.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.BulkEvolution, EquipBulkEvolutionUI1, Create);

    protected override IEnumerator StartWindow()
    {
        // Hidden first, because a refusal below closes the window before it has a list to show.
        UIUtil.Visible(frameWindow, false);
        var refusal = BlacksmithUtil.GetRefusal(rules => rules.equipEvolutionReleaseLevel, BlacksmithFunctionLimitUI5);
        // Chosen before the second check, so a refusal by level gets the common title, while
        // having nothing to evolve gets the evolution title.
        var title = refusal is null ? EquipEvolutionConfirmUI1 : Common_Confirm_Title;
        if (refusal is null)
        {
            yield return CommonUtilBase.WhileConnecting(evolutionData.Initialize());
            if (evolutionData.EvolutionTargetNum < 1)
                refusal = evolutionData.whyNothing;
        }
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, StringTable.GetStringTable(title), refusal);
            Close();
            yield break;
        }
        SetData(listData, evolutionData.EquipChecker);
        Begin();
        yield return base.StartWindow();
    }

    protected override void StartContentAfterProcess()
    {
        var page = currentContent!;
        page.rightSubmitButton!.Object.Active = true;
        page.rightSubmitButton.OnClick.Add(() =>
        {
            StartTask(taskBlockGroup.Alone(OnSubmitButton));
        });
        UpdateSubmitButtonVisible();
    }

    protected override void ReDisplayAfterProcess() => UpdateSubmitButtonVisible();

    protected override void MoveListAfterProcess()
    {
        base.MoveListAfterProcess();
        UpdateSubmitButtonVisible();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The detail window only borrows evolutionData, so it is disposed here, with the window
        // that created it.
        evolutionData.Dispose();
    }

    void Begin()
    {
        // Needs a finished Initialize, because the offered items come from evolutionData.
        listData.Init([]);
        listData.Offer(evolutionData.Inventories, evolutionData.GetCanEvoItemList, []);
    }

    void UpdateSubmitButtonVisible() => currentContent!.rightSubmitButton!.Interactable = listData.IsExistsSelectItem();

    IEnumerator OnSubmitButton()
    {
        var detail = EquipBulkEvolutionDetailController.Create(evolutionData, listData.selectItemInfoList, frameWindowNavigation);
        yield return Until.Gone(detail);
        if (detail.isUpgraded)
        {
            // Worked out before Begin starts a new selection, while the list still names the
            // pieces that were submitted.
            var isWorn = listData.selectItemInfoList.Exists(info => evolutionData.EquipChecker.IsUsedEquip(info.item.itemUniqueNo));
            yield return CommonUtilBase.WhileConnecting(Reload(isWorn));
            Begin();
        }
        ReDisplay();
    }

    IEnumerator Reload(bool isAvatarUpdate)
    {
        yield return evolutionData.Initialize();
        yield return evolutionData.UpdateEnvironmentTask(isAvatarUpdate);
    }
}
