/*
 * Handles recipes that need a learned skill, from the filter to the result message. Initialize has
 * to finish first, because it fills the list of learned skills that EnableRecipe consults.
 * CreationCheck asks the player, then CreationTask runs the crafts through the inherited Craft or
 * through CraftFromHeap. Either one receives the same Harvest, from whose products and result the
 * task builds its dialogs and chat messages.
 */
using System.Collections;
using static ClientRecipesElement;
using static ServerApiResult;
using static StringTable.TableData;

namespace CreateItem;

/// <summary>Recipes that players craft with their own skills, from materials in the bag.</summary>
public sealed class SkillCreateItemDataController : CreateItemDataController
{
    /// <summary>Maximum number of material stacks in one request.</summary>
    const int MostStacks = byte.MaxValue;

    readonly List<int> learnSkills = [];

    protected override RecipeType targetRecipeType => RecipeType.Skill;
    public override bool IsUseMoney => false;

    protected override InventoryType[] CreateInventoryType() => [InventoryType.BAG];

    public override IEnumerator Initialize(int shopNo)
    {
        yield return CommonApi.LerningSkillLoadList(reply =>
        {
            // A missing reply or list counts as empty. While no skill is known, EnableRecipe
            // refuses every recipe, so this load precedes the base initialization.
            learnSkills.AddRange(reply?.skillitem_noS ?? []);
            learnSkills.AddRange(reply?.reincarnation_bonus_skillitem_noS ?? []);
        }, isRequestAll: false, isRequestGage: false);
        yield return base.Initialize(shopNo);
    }

    /// <summary>
    /// A recipe with skill 0 is refused, not open to everyone. Knowing level 3 of a skill group
    /// enables a recipe for level 2 of it, but not one for level 4.
    /// </summary>
    public override bool EnableRecipe(ClientRecipesElement element, DateTime time) =>
        RecipeUtil.CheckActiveRecipe(element, time) && element.recipeType == RecipeType.Skill && element.usable_skill != 0 && IsLearnSkill(element.usable_skill);

    /// <summary>Whether the player has learned a skill at this level or a higher one.</summary>
    public bool IsLearnSkill(int skillId) => Tables.skillItemData.Find(skillId) is { } skill && learnSkills.Exists(known =>
        Tables.skillItemData.CheckSameGroup(skillId, known, skill.representLearnJobNo) && Tables.skillItemData.Find(known)?.skill_level >= skill.skill_level);

    public override IEnumerator CreationCheck(Action<bool> result, ClientRecipesElement recipe, int createCount)
    {
        yield return Confirm(result, Question(recipe, createCount));
    }

    public override IEnumerator CreationTask(Action<bool> action, ClientRecipesElement recipe, List<List<long>> uniqueIds)
    {
        var made = new Harvest();
        // CraftFromHeap pools the materials of several crafts and loses which stack belongs to
        // which craft. Recipes with individually selected items therefore take the other path.
        yield return recipe.isMaterialSelectRecipe ? Craft(made, recipe, CreatinRequest.CreationMode.Player, uniqueIds) : CraftFromHeap(made, recipe, uniqueIds);
        var lines = new List<string>();
        foreach (var (no, count) in made.items)
        {
            // A product that is missing from the item table gives only a chat message. It adds no
            // line and so does not count as a success below.
            if (Tables.itemData.Find(no) is { } item)
            {
                lines.Add(StringTable.GetStringTable(CreateUI60, item.jpName, count));
                Chat.AddSystemMessage(StringTable.GetStringTable(CreateUI26, item.jpName));
            }
            else
                Chat.AddSystemMessage(StringTable.GetStringTable(ItemCreateSkillUI3));
        }
        if (lines.Count > 0)
            yield return OkDialog.Create(null, StringTable.GetStringTable(CreateUI13), string.Join('\n', lines));
        else if (made.result == GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(CreateUI11, ItemCreateSkillUI3);
        // Tells the player about a failed craft, even if other items were crafted before it.
        if (made.result != GAMEAPIRESULT_OK)
            yield return RecipeUtil.CreationFailResultTask(made.result, isInform: true);
        // One known product is enough for true, even if a later request failed.
        action(lines.Count > 0);
    }

    static IEnumerator CraftFromHeap(Harvest made, ClientRecipesElement recipe, List<List<long>> uniqueIds)
    {
        CommonUtilBase.CreateConnectDialog();
        try
        {
            // The first request is sent whatever the result holds; each further one needs
            // GAMEAPIRESULT_OK from the one before.
            for (var next = 0; next < uniqueIds.Count && (next == 0 || made.result == GAMEAPIRESULT_OK);)
            {
                var first = next;
                // The list is copied because the loop below extends it, and the caller's lists
                // must stay unchanged. Taking one craft unconditionally makes each pass advance.
                var stacks = new List<long>(uniqueIds[next++]);
                // Shared stacks count once. Three crafts with 100 different stacks each make two
                // requests: 200 stacks fit, 300 do not.
                for (; next < uniqueIds.Count && stacks.Union(uniqueIds[next]).Count() <= MostStacks; next++)
                    stacks.AddRange(uniqueIds[next].Except(stacks).ToArray());
                // Presets a failure, so that a request that leaves the result untouched ends the
                // loop and is reported.
                made.result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.CreationListForSkillStart(made.Add, next - first, recipe.recipe_no, [.. stacks.Distinct()]);
            }
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
    }
}
