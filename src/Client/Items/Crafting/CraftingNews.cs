using static ServerApiResult;
using static StringTable.TableData;

/// <summary>
/// Tells the player about crafted items when no window is open, for example after a crafting skill was used from the shortcut bar.
/// </summary>
static class CraftingNews
{
    static bool isWindowOpen => GameSystem.inst.Exists() && GameSystem.inst.nowWindowManager.Exists();

    public static void Tell(CreationResponsePacket made)
    {
        if (isWindowOpen)
            return;
        GameSystem.inst.questData.RecountItems();
        var recipe = GlobalResources.instance.clientRecipesData.Find(made.recipe_no);
        switch (made.result)
        {
            case GAMEAPIRESULT_OK:
                var item = GlobalResources.instance.itemData.Find(made.item_no);
                RefreshBar(item);
                Play(item is not null ? recipe?.success_effect_id : recipe?.failue_effect_id);
                InformTextWindow.ShowGainItemWindow(item, made.amount);
                break;
            case GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER:
                InformTextWindow.ShowText(StringTable.SystemUI13, true);
                break;
            case GAMEAPIRESULT_INVAILD_STATE:
                InformTextWindow.ShowText(StringTable.SystemUI13);
                break;
            default:
                InformTextWindow.ShowText(StringTable.GetStringTable(ItemCreateSkillUI5));
                Play(recipe?.failue_effect_id);
                break;
        }
    }

    public static void Tell(CreationListForSkillResponsePacket made)
    {
        if (isWindowOpen)
            return;
        GameSystem.inst.questData.RecountItems();
        ItemElement? last = null;
        foreach (var craft in made.list!.TakeWhile(craft => craft.result == GAMEAPIRESULT_OK))
        {
            last = GlobalResources.instance.itemData.Find(craft.item_no);
            InformTextWindow.ShowGainItemWindow(last, craft.amount);
        }
        if (last is null)
            return;
        RefreshBar(last);
        Play(GlobalResources.instance.clientRecipesData.Find(made.recipe_no)?.success_effect_id);
    }

    /// <summary>Plays an effect at the player's own character. Other players see it as well.</summary>
    public static void Play(string? effect)
    {
        if (!string.IsNullOrEmpty(effect))
            GameCommandApi.RequestDebugEvalSkillCommand($"forceeffect {effect}");
    }

    static void RefreshBar(ItemElement? item)
    {
        if (item is { itemKind: ItemElement.NewItemKind.USE } && ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.AllItemShortCutUpdate());
    }
}
