using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace CreateItem;

// Crafts items, and reports the results to the player.
public partial class CreateItemDataController
{
    const int MostCrafts = 999;

    /// <summary>Maximum number of material stacks in one request, added up over all crafts in it.</summary>
    const int MostStacks = 7000;

    /// <summary>Asks the player to confirm the crafting.</summary>
    public virtual IEnumerator CreationCheck(Action<bool> result, ClientRecipesElement recipe, int createCount)
    {
        yield return Confirm(result, Question(recipe, createCount) + "\n\n" + StringTable.GetStringTable(CreateUI59));
    }

    /// <summary>
    /// Crafts an item once for each list of stacks, and uses the stacks in that list. The callback receives whether any items were crafted.
    /// </summary>
    public virtual IEnumerator CreationTask(Action<bool> action, ClientRecipesElement recipe, List<List<long>> uniqueIds)
    {
        var made = new Harvest();
        yield return Craft(made, recipe, CreatinRequest.CreationMode.Npc, uniqueIds);
        if (made.result != GAMEAPIRESULT_OK && made.items.Count == 0)
        {
            yield return RecipeUtil.CreationFailResultTask(made.result, isInform: true);
            action(false);
            yield break;
        }
        var things = new List<(ItemElement item, int count)>();
        foreach (var (no, count) in made.items)
        {
            var item = Tables.itemData.Find(no);
            InformTextWindow.ShowGainItemWindow(item, count);
            CraftingNews.Play(item is not null ? recipe.success_effect_id : recipe.failue_effect_id);
            if (item is not null)
                things.Add((item, count));
        }
        yield return things.Count > 0 ? Show(things, made.isInGarage) : OkDialog.Tell(CreateUI11, ItemCreateSkillUI3);
        action(things.Count > 0);
        // Tells the player if some crafts have failed because there was no space for more items.
        if (made.result != GAMEAPIRESULT_OK)
            yield return RecipeUtil.CreationFailResultTask(made.result, isInform: true);
    }

    /// <summary>Shows the crafted items. If all of them are the same item, the dialog also contains its picture.</summary>
    static OkDialog Show(List<(ItemElement item, int count)> things, bool isInGarage)
    {
        var title = StringTable.GetStringTable(CreateUI13);
        var note = isInGarage ? StringTable.GetStringTable(CreateUI62) : "";
        if (things.Count > 1)
        {
            var lines = things.Select(thing => StringTable.GetStringTable(CreateUI60, thing.item.jpName, thing.count));
            return OkDialog.Create(null, title, $"{string.Join('\n', lines)}\n\n{note}".TrimEnd());
        }
        var (item, count) = things[0];
        var dialog = OkDialogWithItem.Create(null, title, note);
        dialog.SetItem(item.iconPath, item.jpName, count);
        return dialog;
    }

    protected static string Question(ClientRecipesElement recipe, int count)
    {
        var product = Tables.itemData.Find(recipe.createProductInfos[0].item_no);
        return StringTable.GetStringTable(CreateUI58, NeedText.MarkWearer(recipe.recipe_name, product), count) + NeedText.WearerNote(product);
    }

    protected static YesNoDialog Confirm(Action<bool> result, string question) => YesNoDialog.Create(result, StringTable.GetStringTable(CreateUI13), question);

    /// <summary>Sends all crafts in as few requests as possible, and stops at the first failure.</summary>
    protected static IEnumerator Craft(Harvest made, ClientRecipesElement recipe, CreatinRequest.CreationMode mode, List<List<long>> uniqueIds)
    {
        CommonUtilBase.CreateConnectDialog();
        try
        {
            for (var next = 0; next < uniqueIds.Count && (next == 0 || made.result == GAMEAPIRESULT_OK);)
            {
                var request = new CreatinListRequest(recipe.recipe_no, mode);
                for (var stacks = 0; next < uniqueIds.Count && request.reqList!.Count < MostCrafts; next++)
                {
                    stacks += uniqueIds[next].Count;
                    if (stacks > MostStacks && request.reqList.Count > 0)
                        break;
                    request.Add([.. uniqueIds[next]]);
                }
                made.result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.CreationStart(made.Add, request);
            }
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
    }

    /// <summary>Combined results of several requests.</summary>
    protected sealed class Harvest
    {
        /// <summary>Result of the last request. It counts as a failure until the response arrives.</summary>
        public ServerApiResult result = GAMEAPIRESULT_FAIL;
        public bool isInGarage;
        public readonly Dictionary<int, int> items = [];

        public void Add(CreationListResponse reply) => RecipeUtil.CollectCreationResult((found, inGarage, last) =>
        {
            result = last;
            isInGarage = isInGarage | inGarage;
            foreach (var (no, count) in found)
                items[no] = items.GetValueOrDefault(no) + count;
        }, reply.list!);
    }
}
