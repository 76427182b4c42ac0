using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Refines an item several times in a row.
public static partial class SmithyFlows
{
    static ItemRefineRecipesData Recipes => GlobalResources.instance.ItemRefineRecipesData;

    extension(EquipUpgradeUtil)
    {
        /// <summary>
        /// Calculates how many levels of refining the player can afford, asks how many to do, and does them. The callback receives true if
        /// anything was tried.
        /// </summary>
        public static IEnumerator EquipMultiItemRefine(Action<bool> dest, Bag targetItemInfo)
        {
            if (GetRefineRefusal(targetItemInfo) is { } refusal)
            {
                yield return Tell(refusal);
                yield break;
            }
            using var data = new EquipRefineDataObject();
            yield return CommonUtilBase.WhileConnecting(data.Initialize());
            var steps = Plan(targetItemInfo, data);
            if (steps.Count == 0)
            {
                yield return Tell(TellNeeds(targetItemInfo, data));
                yield break;
            }
            var chosen = 0;
            yield return AskHowOften(count => chosen = count, steps.Count, ItemRefineUI12);
            if (chosen == 0)
                yield break;
            var isMeant = false;
            yield return Ask(answer => isMeant = answer, Bill(steps[..chosen], data.MyMoney));
            if (!isMeant)
                yield break;
            yield return Refine(dest, targetItemInfo, data, chosen);
        }
    }

    static IEnumerator Refine(Action<bool> dest, Bag target, EquipRefineDataObject data, int count)
    {
        var first = target.refineData.refineLevel;
        var money = data.MyMoney;
        var materials = new RefineMaterials(target, data.InventoryController);
        var level = first;
        var isTried = false;
        var hasFailed = false;
        var end = "";
        var result = GAMEAPIRESULT_OK;
        var progress = WindowDialog.Create("", "", DialogBase.BackgroundType.Tint);
        try
        {
            // A failed level is tried again as long as there are materials.
            while (level < first + count)
            {
                progress.SetMessage($"{Text(UpgradeUISelectUI9)}\n{level - first + 1} / {count}");
                if (Recipes.Find(level + 1, Now) is not { } recipe)
                    end = Text(ItemRefineError3);
                else if (recipe.goldCost > money)
                    end = Text(ItemRefineError7);
                else if (materials.Take(recipe) is not { } taken)
                    end = Text(ItemRefineUI7);
                else
                {
                    var gain = 0;
                    isTried = true;
                    result = GAMEAPIRESULT_FAIL;
                    yield return CommonApi.RefineUpItemStart(reply => (result, gain) = (reply.result, reply.buildup_value), target.itemUniqueNo, Amounts(taken));
                    if (result == GAMEAPIRESULT_OK)
                    {
                        money -= recipe.goldCost;
                        hasFailed = gain == 0;
                        level += Math.Sign(gain);
                        EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.ItemRefine);
                        yield return new Seconds(Constants.equipMultiCustomDelay);
                        continue;
                    }
                    end = Text(ErrorOf(result));
                }
                break;
            }
        }
        finally
        {
            progress.Close();
        }
        if (isTried)
            yield return CommonUtilBase.WhileConnecting(UpdateAfterRefine(data));
        var gained = level > first ? $"{Text(ItemRefineUI9)}\n{Stars(first)} → {Stars(level)}\n\n" : "";
        var lost = hasFailed ? $"{StringTable.RefiningFailed}\n\n" : "";
        if (gained.Length + lost.Length + end.Length > 0)
            yield return Tell((gained + lost + end).TrimEnd());
        dest(isTried);
    }

    static IEnumerator UpdateAfterRefine(EquipRefineDataObject data)
    {
        yield return data.UpdateRefineAfter();
        yield return data.UpdateEnvironmentTask(isAvatarUpdate: false);
    }

    /// <summary>Text for the server's refusal to refine.</summary>
    public static StringTable.TableData ErrorOf(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_LOW_MONEY => ItemRefineError7,
        GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW => ItemRefineError5,
        GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => ItemRefineError6,
        GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT => ItemRefineError4,
        GAMEAPIRESULT_REFINE_NOT_ENABLE_ITEM => ItemRefineError2,
        GAMEAPIRESULT_REFINE_LV_NO_DATA => ItemRefineError3,
        _ => ItemRefineError1,
    };
}
