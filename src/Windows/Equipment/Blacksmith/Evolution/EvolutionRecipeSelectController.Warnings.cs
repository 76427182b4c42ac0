using System.Collections;
using static StringTable.TableData;

namespace GELM;

// What the player should know before he does it.
public sealed partial class EvolutionRecipeSelectController
{
    void ShowWarnings()
    {
        List<string> lines = [Text(canEvolve ? EquipEvolutionMainUI5 : EquipEvolutionMainUI6), .. GetNotes()];
        if (_evolutionData.GetBonusInfo(_evolutionSetting!.Recipe.recipe_no, out var restTime))
            lines.Insert(0, RecipeUtil.BonusTimeText(restTime));
        _contentView.SetWorningText(string.Join('\n', lines));
    }

    // The last second is shown as well, so that the time does not stand still when it is over.
    IEnumerator UpdateBonusTime()
    {
        var hadBonus = false;
        while (true)
        {
            var hasBonus = _evolutionSetting is { } setting && _evolutionData.GetBonusInfo(setting.Recipe.recipe_no, out _);
            if (hasBonus || hadBonus)
                ShowWarnings();
            hadBonus = hasBonus;
            yield return new Seconds(1);
        }
    }

    IEnumerable<string> GetNotes()
    {
        var (recipe, target) = (_evolutionSetting!.Recipe, _targetItem.itemElement);
        if (recipe.recipe_description.Length > 0)
            yield return recipe.recipe_description;
        var job = PlayerController.inst.playerStatus.featureNo;
        if (product is { } made && target?.CheckEquipJobAllTree(job) != false && !made.CheckEquipJobAllTree(job))
            yield return Text(EquipEvolutionMainUI26);
        if (recipe.isResetRandomStatus)
            yield return Text(EquipEvolutionMainUI25);
        if (Constants.enableEvolutionItemBuildLvReset && Text(EquipEvolutionMainUI28) is { Length: > 0 } lower
            && product?.upgMaxLv < recipe.createMaterialInfos[0].item_level)
            yield return $"{lower}(Lv{recipe.createMaterialInfos[0].item_level} -> {product.upgMaxLv})";
    }
}
