using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

// What may fail can be made certain.
public sealed partial class EvolutionRecipeSelectController
{
    IEnumerator OnSecureEvolutionButtonTask()
    {
        List<Bag>? secureItems = null;
        var candidates = _evolutionData.GenerateSuccessItemList(_evolutionSetting!.Recipe);
        if (Constants is { enableFunctionalItemsAggregate: true, evolutionSuccessItemElement: { } charm })
            yield return AskForCharms(chosen => secureItems = chosen, charm, candidates);
        else
            yield return MaterialSelectWindowController.Create(chosen => secureItems = chosen is { } item ? [item with { itemCount = 1 }] : null, candidates, frameWindowNavigation);
        if (secureItems is not null)
            yield return EvolutionTask(secureItems);
    }

    /// <summary>Calls back with as many as the product needs, if the player has and gives them.</summary>
    IEnumerator AskForCharms(Action<List<Bag>> result, ItemElement charm, List<Bag> candidates)
    {
        var need = Constants.evolutionSuccessItemCostRate * product!.itemLv;
        var (used, missing) = (new List<Bag>(), need);
        foreach (var item in candidates.TakeWhile(_ => missing > 0))
        {
            used.Add(item with { itemCount = Math.Min(item.itemCount, missing) });
            missing -= used[^1].itemCount;
        }
        object[] numbers = [charm.fullName, NeedText.Mark(need.ItemCountText(), missing <= 0), candidates.Sum(item => item.itemCount).ItemCountText()];
        if (missing > 0)
        {
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(EquipEvolutionConfirmUI11, numbers), BackgroundType.TintButton);
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(EquipEvolutionConfirmUI12, numbers), BackgroundType.Tint);
        if (isMeant)
            result(used);
    }
}
