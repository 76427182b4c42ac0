/*
 * Decides whether a player may use a recipe before any material is chosen or paid. Check runs its
 * tests one after another and returns the code of the first that fails, so their order determines
 * which error the client sees. It relies on IsOffered for the way of making, which in turn asks
 * IsConversion and Knows, and on Owned for the unlocking item. Nothing here changes the player, so
 * a refusal needs no undoing.
 */
using Equip;
using static ClientRecipesElement;
using static CreatinRequest;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Conditions for using a recipe: job, skills, location and time.</summary>
static class RecipeRules
{
    public static ServerApiResult Check(Player player, ClientRecipesElement recipe, CreationMode mode)
    {
        // Both level limits are inclusive: with limits 10 and 20, levels 10 and 20 pass while 9
        // and 21 are refused.
        var character = player.Character;
        var server = player.Session.Server;
        if (recipe.hide < 2 || !IsOffered(player, recipe, mode))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // A material that the character still owes as a delivery blocks the recipe, so the owed
        // items cannot be spent on crafting first.
        if (recipe.usedMaterials.Any(material => character.Owes(PenaltyItemGetInfoResponsePacket.PenaltyType.Delivery, material.item_no)))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!server.EventTime.Holds(recipe.activeSchedule))
            return GAMEAPIRESULT_BAD_TIMING;
        if (character.Level < recipe.releas_level_min || character.Level > recipe.releas_level_max)
            return GAMEAPIRESULT_TOO_LOW_LV;
        // Each kind of trigger is tested only if its flag is set, and one finished quest or one
        // achievement from the list is enough. A set flag with an empty list refuses the recipe,
        // because Any is false for it.
        if (recipe.needCheckTrigerQuests && !recipe.triggerQuestIds.Any(quest => QuestRules.IsDone(player, quest))
            || recipe.needCheckTrigerAchieves && !recipe.triggerAchieveIds.Any(character.Achievements.Contains))
            return GAMEAPIRESULT_NOT_CLEAR_TRIGGER;
        // The key item only has to be owned. This compares the count and takes nothing, so the
        // item is used up only if the recipe also lists it as a material.
        return recipe.key_material_info is { isUsed: true } key && Owned(player, key.item_no, mode) < key.need_count ? GAMEAPIRESULT_TOO_LOW_COSTITEM : GAMEAPIRESULT_OK;
    }

    static bool IsOffered(Player player, ClientRecipesElement recipe, CreationMode mode)
    {
        switch (mode)
        {
            // This case must stay above the plain Npc case, which would otherwise catch these
            // recipes and look for a production NPC instead of a blacksmith.
            case CreationMode.Npc when recipe.taking:
                return recipe.recipeType is not (RecipeType.Skill or RecipeType.Evolution)
                    && Keepers.ShopsNear(player, NPCType.Blacksmith).Contains((int)EquipUpgradeCommand.AdvanceEvolution);
            case CreationMode.Npc:
                return recipe.recipeType == RecipeType.Npc && (IsConversion(recipe, player) || Keepers.ShopsNear(player, NPCType.Production).Contains(recipe.shop_no));
            case CreationMode.Player:
                return !recipe.taking && recipe.recipeType == RecipeType.Skill && Knows(player, recipe.usable_skill);
            case CreationMode.Evolution:
                return !recipe.taking && recipe.recipeType == RecipeType.Evolution;
            default:
                Log.Warning("server", $"Nothing can be made in the way {mode} yet.");
                return false;
        }
    }

    /// <summary>Whether the client's bag offers this recipe directly on the material; such recipes can be used anywhere.</summary>
    static bool IsConversion(ClientRecipesElement recipe, Player player) => recipe.usedMaterials.Any(material =>
        player.Session.Server.Tables.itemConvertRecipeData.Find(material.item_no)?.recipeNos.Contains(recipe.recipe_no) is true);

    /// <summary>Whether a player has learned a skill at this level or a higher one.</summary>
    static bool Knows(Player player, int no)
    {
        // An unknown skill number gives false. A known skill counts if it is in the same group and
        // its level is at least the required one: for level 3, a learned level 5 passes and level
        // 2 does not.
        var skills = player.Session.Server.Tables.skillItemData;
        return skills.Find(no) is { } skill && player.Session.Server.Skills.AtHand(player.Character).Any(known =>
            skills.CheckSameGroup(no, known, skill.representLearnJobNo) && skills.Find(known)?.skill_level >= skill.skill_level);
    }

    /// <summary>Number of items that a player owns towards unlocking a recipe, including worn and locked ones.</summary>
    public static int Owned(Player player, int no, CreationMode mode)
    {
        // The storage counts only at an NPC, which matches where Workshop lets materials come
        // from. With 2 items in the bag and 1 in the storage, a need of 3 is met at an NPC but not
        // when crafting by skill.
        var places = mode == CreationMode.Npc ? new[] { InventoryType.BAG, InventoryType.GARAGE } : [InventoryType.BAG];
        return places.SelectMany(place => player.Session.Server.Items.In((int)place, player.Character)).Where(item => item.No == no).Sum(item => item.Count);
    }
}
