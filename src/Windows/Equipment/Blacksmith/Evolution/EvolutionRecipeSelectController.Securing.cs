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
        yield return ChooseCharms(chosen => secureItems = chosen, product!, _evolutionData.GenerateSuccessItemList(_evolutionSetting!.Recipe), frameWindowNavigation);
        if (secureItems is not null)
            yield return EvolutionTask(secureItems);
    }

    /// <summary>Lets the player give what makes it certain that something becomes a product. Calls back only when he does.</summary>
    internal static IEnumerator ChooseCharms(
        Action<List<Bag>> result, ItemElement product, List<Bag> candidates, FrameWindowNavigation navigation, StringTable.TableData title = CreateUI17)
    {
        if (Constants is { enableFunctionalItemsAggregate: true, evolutionSuccessItemElement: { } charm })
            yield return AskForCharms(result, charm, Constants.evolutionSuccessItemCostRate * product.itemLv, candidates);
        else
            yield return MaterialSelectWindowController.Create(chosen =>
            {
                if (chosen is { } item)
                    result([item with { itemCount = 1 }]);
            }, candidates, navigation, title);
    }

    static IEnumerator AskForCharms(Action<List<Bag>> result, ItemElement charm, int need, List<Bag> candidates)
    {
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
