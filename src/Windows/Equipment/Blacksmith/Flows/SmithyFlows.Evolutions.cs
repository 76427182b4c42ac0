using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Evolves an item several times in a row, with the upgrades that are needed in between.
public static partial class SmithyFlows
{
    /// <summary>
    /// Calculates how many evolutions the player can afford, asks how many to do, and does them. Calls back if any evolution was begun.
    /// </summary>
    public static IEnumerator EvolveSeveralTimes(Action<bool> result, Bag target, EquipMultiEvolutionDataObject data)
    {
        var job = PlayerController.inst.jobNo;
        List<Bag> items = [.. data.InventoryController.ItemList(InventoryType.BAG) ?? [], .. data.InventoryController.ItemList(InventoryType.GARAGE) ?? []];
        var plan = new EvolutionPlan(target, new(target, items, item => data.EquipChecker.CheckConsumable(item.itemUniqueNo)), data.MyMoney, OnlyWay,
            item => item.CheckEquipJobAllTree(job), data.ChanceOf);
        if (plan.Steps is not { Count: > 0 and var most })
        {
            yield return Tell(plan.Lack);
            yield break;
        }
        var chosen = 0;
        yield return AskHowOften(count => chosen = count, most, EquipMultiEvolutionMainUI7);
        if (chosen == 0)
            yield break;
        var isMeant = false;
        yield return Ask(answer => isMeant = answer,
            $"{StringTable.GetStringTable(EquipMultiEvolutionMainUI8, chosen)}\n\n{Bill(plan, chosen, data.MyMoney)}");
        if (isMeant)
            yield return AskForBetter(answer => isMeant = answer, plan.Steps[..chosen]
                .SelectMany(step => step.Pieces.Select(piece => (piece.Item, NameOf(step.Recipe.createMaterialInfos[0].item_no)!))));
        if (!isMeant)
            yield break;
        yield return Evolve(target, plan.Steps[..chosen], items);
        yield return CommonUtilBase.WhileConnecting(UpdateAfterEvolving(data, target));
        result(true);

        // The plan ends at an item with several possible forms, because the player has to choose between them. Forms for other jobs do not count,
        // unless there are no others.
        ClientRecipesElement? OnlyWay(int itemNo) => data.CheckActiveRecipeAll(itemNo) is { } ways
            && (ways.Exists(RecipeUtil.IsForOwnJob) ? ways.FindAll(RecipeUtil.IsForOwnJob) : ways) is [var recipe] && RecipeUtil.CheckConditionClearRecipe(recipe)
            && recipe.createProductInfos.Count(product => product is { item_no: > 0, min_num: 0, max_num: 0 }) < 2 ? recipe : null;
    }

    static IEnumerator Evolve(Bag target, List<EvolutionPlan.Step> steps, List<Bag> items)
    {
        var isDone = true;
        var unused = new Dictionary<long, int>();
        var progress = WindowDialog.Create("", "", DialogBase.BackgroundType.Tint);
        try
        {
            for (var i = 0; i < steps.Count && isDone; i++)
            {
                var step = steps[i];
                progress.SetMessage($"{Text(EquipMultiEvolutionMainUI9)}\n{i + 1} / {steps.Count}");
                yield return Feed(fed => isDone = fed, unused, target.itemUniqueNo, step.Threads);
                for (var at = 0; at < step.Pieces.Count && isDone; at++)
                    yield return Feed(fed => isDone = fed, unused, step.Pieces[at].Item.itemUniqueNo, step.Pieces[at].Threads);
                if (!isDone)
                    break;
                isDone = false;
                Bag[] materials = [.. step.Pieces.Select(piece => piece.Item), .. step.Materials];
                yield return CommonApi.CreationStart(reply => isDone = reply is { result: GAMEAPIRESULT_OK, item_no: > 0 },
                    CreatinRequest.CreationMode.Evolution, step.Recipe.recipe_no,
                    [target.itemUniqueNo, .. materials.Select(item => item.itemUniqueNo)],
                    [.. step.Charms.Select(charm => new MinimumItemInfo(charm.itemUniqueNo, charm.itemNo, charm.itemCount))],
                    [.. materials.Select(item => item.itemNo).Distinct()]);
                if (!isDone)
                    break;
                EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.Evolution);
                yield return new Seconds(Constants.equipMultiCustomDelay);
            }
        }
        finally
        {
            progress.Close();
        }
        yield return Tell(Text(isDone ? EquipMultiEvolutionMainUI10 : EquipMultiEvolutionMainUI11));
        yield return TellUnused(unused, items);
    }

    static IEnumerator UpdateAfterEvolving(EquipMultiEvolutionDataObject data, Bag target)
    {
        var isWorn = data.EquipChecker.IsUsedEquip(target.itemUniqueNo);
        yield return data.Initialize();
        yield return data.UpdateEnvironmentTask(isWorn);
    }

    /// <summary>Text with the new form and the materials of each step.</summary>
    static string Bill(EvolutionPlan plan, int count, long money)
    {
        var steps = plan.Steps[..count];
        List<string> lines = steps.Exists(step => step.Recipe.isResetRandomStatus) ? [Text(EquipEvolutionMainUI25), ""] : [];
        foreach (var step in steps)
            lines.AddRange([$"<b>{Text(EquipMultiEvolutionMainUI13)}: {step.Product.fullName}</b>", .. Costs(step.AllMaterials, step.Cost), ""]);
        return string.Join('\n', [.. lines, Owned(money)]);
    }
}
