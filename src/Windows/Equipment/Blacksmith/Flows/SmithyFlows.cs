/*
 * Offers growth commands for a piece of equipment and runs the windows behind them as coroutines.
 * A command first looks for a refusal, which is a text saying why the work is impossible: Tell
 * shows it, while null lets Show go on. Show loads the data of the window, opens it, waits until
 * it is gone, and only then passes on whether the item changed. The refusal checks for single
 * items need no window, so pickers can use them too. The asking methods at the end hand the
 * player's answer to a callback.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using EquipInherit;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Methods that open the smith's windows for a single item. Each method checks whether the work is possible, fetches the data of its
/// window, and waits until the window has closed.
/// </summary>
public static partial class SmithyFlows
{
    /// <summary>Opens a window for one item. When it closes, it reports whether the item changed.</summary>
    delegate Component OpenWindow<in T>(Action<bool> onClose, Bag item, T data, FrameWindowNavigation? navigation);

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// Time from the server time manager. The level limits for refining and limit-over are looked
    /// up with it, so the same item can be refused at one time and accepted at another.
    /// </summary>
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>
    /// Null while no such lesson runs. It is looked up on every read, so a dialog gets the lesson
    /// that is running when the dialog opens.
    /// </summary>
    static EquipUpgradeTutorialTaskBase? Lesson => TutorialTaskAbstract.Running<EquipUpgradeTutorialTaskBase>();

    /// <summary>
    /// The runtime calls this when the module is initialized, before other code of the module is
    /// used. Nothing here may read game data directly; the lambdas put that off until a command is
    /// run.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // The constant is read each time the command runs, so it decides then between the window
        // for several steps and the one for a single step.
        GrowthCommands.Add(EquipUpgradeCommand.Arousal, EquipArousalUI1, (result, item, navigation) =>
            Constants.enableMultiArousalDefault ? EquipUpgradeUtil.EquipMultiArousal(result, item) : EquipUpgradeUtil.EquipArousal(result, item, navigation),
            BagCommandMenu.Kind.Arousal);
        GrowthCommands.Add(EquipUpgradeCommand.ItemRefine, UpgradeUISelectUI8, (result, item, navigation) =>
            Constants.enableMultiItemRefineDefault ? EquipUpgradeUtil.EquipMultiItemRefine(result, item) : EquipItemRefine(result, item, navigation));
        GrowthCommands.Add(EquipUpgradeCommand.Evolution, UpgradeUISelectUI3, EquipEvolution, BagCommandMenu.Kind.Evolution);
        GrowthCommands.Add(EquipUpgradeCommand.Inheritance, EquipInheritUI1, EquipInheritance);
        GrowthCommands.Add(EquipUpgradeCommand.LimitOver, UpgradeUISelectUI5, EquipLimitOver);
    }

    static IEnumerator EquipEvolution(Action<bool> result, Bag item, FrameWindowNavigation? navigation)
    {
        var recipes = RecipeUtil.CheckActiveRecipeAll(item.itemNo);
        // The checks go from general to specific, and the first that fails supplies the text:
        // release level and ownership, then no active recipe at all, then no recipe whose needs
        // the item meets. With three recipes of which one passes CheckEvolution, the refusal is
        // null and the window opens; if none passes, the needs of all three are listed.
        var refusal = GetRefusal(item, rules => rules.equipEvolutionReleaseLevel, BlacksmithFunctionLimitUI5)
            ?? (recipes.Count == 0 ? Text(BagBlacksmithError2) : recipes.Exists(recipe => RecipeUtil.CheckEvolution(recipe, item)) ? null : TellNeeds(recipes));
        yield return refusal is null ? Show(result, item, navigation, new EquipEvolutionDataObject(), data => data.Initialize(), EvolutionRecipeSelectController.Create)
            : Tell(refusal);
    }

    /// <summary>
    /// Not an iterator itself: the refusal is worked out as soon as the method is called, and the
    /// caller receives the enumerator of either Tell or Show to run. EquipInheritance and
    /// EquipLimitOver work the same way.
    /// </summary>
    static IEnumerator EquipItemRefine(Action<bool> result, Bag item, FrameWindowNavigation? navigation) =>
        GetRefineRefusal(item) is { } refusal ? Tell(refusal)
            : Show(result, item, navigation, new EquipRefineDataObject(), data => data.Initialize(), EquipRefineRecipeSelectController.Create);

    /// <summary>
    /// Whether any echo fits is known only once the player's items are loaded, so that test is
    /// passed to Show as its check instead of being part of the first refusal.
    /// </summary>
    static IEnumerator EquipInheritance(Action<bool> result, Bag item, FrameWindowNavigation? navigation) =>
        GetRefusal(item, rules => rules.equipInheritReleaseLevel, BlacksmithFunctionLimitUI4) is { } refusal ? Tell(refusal)
            : Show(result, item, navigation, new EquipInheritDataController(), data => data.Initialize(), EquipInheritWindowController.Create,
                data => data.GetMaterialItemList(item).Count == 0 ? data.WhyNoMaterial(item) : null);

    static IEnumerator EquipLimitOver(Action<bool> result, Bag item, FrameWindowNavigation? navigation) =>
        GetLimitOverRefusal(item) is { } refusal ? Tell(refusal)
            : Show(result, item, navigation, new EquipLimitOverDataController(), data => data.Initialize(), EquipLimitOverWindowController.Create);

    /// <summary>
    /// Common path of the windows for a single item. If check returns a text, that text is shown,
    /// the window never opens and result is not called; otherwise result is called once, after the
    /// window has gone.
    /// </summary>
    static IEnumerator Show<T>(Action<bool> result, Bag item, FrameWindowNavigation? navigation, T data, Func<T, IEnumerator?> load,
        OpenWindow<T> open, Func<T, string?>? check = null)
    {
        // Data that can be disposed lives as long as this enumerator. The window works on the same
        // object, so the method must not end before the window is gone.
        using var own = data as IDisposable;
        // A null from load means there is nothing to wait for.
        if (load(data) is { } loading)
            yield return CommonUtilBase.WhileConnecting(loading);
        if (check?.Invoke(data) is { } refusal)
        {
            yield return Tell(refusal);
            yield break;
        }
        var isChanged = false;
        // The window only stores its report here. If it closes without reporting, isChanged stays
        // false and the caller is told that nothing changed.
        var window = open(changed => isChanged = changed, item, data, navigation);
        yield return Until.Gone(window);
        result(isChanged);
    }

    /// <summary>
    /// Checks that hold for every kind of work. The release level comes first; after that, an item
    /// for which CheckItemOwner returns true is refused. Null means that neither stands in the way.
    /// </summary>
    static string? GetRefusal(Bag item, Func<ConstData, int> level, StringTable.TableData text) =>
        BlacksmithUtil.GetRefusal(level, text) ?? (CommonUtil.CheckItemOwner(item) ? Text(BagBlacksmithError1) : null);

    /// <summary>Reason why an item cannot be awakened now; null if it can.</summary>
    internal static string? GetArousalRefusal(Bag item) => GetRefusal(item, rules => rules.equipArousalReleaseLevel, BlacksmithFunctionLimitUI8)
        ?? (item.arousalCount >= EquipArousalUtil.GetMaxCount(item.itemElement!) ? Text(EquipArousalUI58)
        : !EquipArousalUtil.IsPossible(item.itemElement!) ? Text(EquipArousalUI55)
        : ArousalPlan.GetMissingAchievement(item.itemElement!, item.arousalCount + 1));

    /// <summary>Reason why an item cannot gain further levels past its limit now; null if it can.</summary>
    internal static string? GetLimitOverRefusal(Bag item) => GetRefusal(item, rules => rules.equipLimitOverReleaseLevel, BlacksmithFunctionLimitUI3)
        ?? (item.limitOverData.limitOverLevel < EquipLimitOverUtil.GetMaxLv(item, Now) ? null : StringTable.GetStringTable(EquipLimitOverUtil.GetFullText(item, Now)));

    /// <summary>Reason why an item cannot be refined further now; null if it can.</summary>
    internal static string? GetRefineRefusal(Bag item) => GetRefusal(item, rules => rules.itemRefineReleaseLevel, BlacksmithFunctionLimitUI11)
        ?? (!item.refineData.isEnableRefine ? Text(ItemRefineError2)
        : item.refineData.refineLevel < EquipRefineUtil.GetMaxLv(item, Now) ? null
        : Text(EquipRefineUtil.GetFullText(item, Now)));

    /// <summary>Text with the possible new forms of an item, and the upgrade level that each needs.</summary>
    static string TellNeeds(List<ClientRecipesElement> recipes) => string.Join('\n', recipes.SelectMany(recipe => (string[])
    [
        "", $"{Text(EquipMultiEvolutionMainUI13)}: {NameOf(recipe.createProductInfos[0].item_no)?.fullName}",
        $"{Text(EquipMultiEvolutionMainUI18)}: {RecipeUtil.GetMaterialNameText(recipe.createMaterialInfos[0], NameOf(recipe.createMaterialInfos[0].item_no))}",
    ]).Prepend(Text(BagBlacksmithError10)));

    /// <summary>
    /// Null if the item data has no entry for the number, so callers must allow for a missing name.
    /// </summary>
    static ItemElement? NameOf(int itemNo) => GlobalResources.instance.itemData.Find(itemNo);

    static string Text(StringTable.TableData text) => StringTable.GetStringTable(text);

    static IEnumerator Tell(string message, string title = "")
    {
        yield return TutorialTaskAbstract.SetFocus(Lesson, OkDialog.Create(null, title, message), null);
    }

    /// <summary>Asks how often to do something. Calls back with 0 if the player cancels.</summary>
    static IEnumerator AskHowOften(Action<int> result, int most, StringTable.TableData question)
    {
        // Clamping keeps a confirmed answer between 1 and most, so 0 can only mean that the player
        // cancelled. With most at 5, an input of 9 gives 5 and an input of 0 gives 1. The value of
        // most must be at least 1, because Math.Clamp throws if its upper bound is below its lower
        // one.
        yield return TutorialTaskAbstract.SetFocus(Lesson, CountInputDialog.Create(
            answer => result(answer.result ? Math.Clamp(answer.inputCount, 1, most) : 0), most, 1, most, "", Text(question)), null);
    }

    /// <summary>
    /// Asks for confirmation before using up equipment whose required level is higher than that of the item being improved.
    /// </summary>
    static IEnumerator AskForBetter(Action<bool> result, IEnumerable<(Bag piece, ItemElement target)> used)
    {
        // Only a strictly higher required level counts. For a target of level 40, a piece of level
        // 50 is named in the question and one of level 40 is not. If no piece is named, no dialog
        // opens and result is never called, so the caller must set its own starting answer.
        string[] better = [.. used.Where(one => one.piece.itemElement!.equipLv > one.target.equipLv).Select(one => one.piece.fullName)];
        if (better.Length > 0)
            yield return YesNoDialog.Create(result, "", string.Format(StringTable.BetterIsUsedUp, StringTable.Enumerate(better))).ForGood();
    }

    static IEnumerator Ask(Action<bool> result, string bill)
    {
        yield return TutorialTaskAbstract.SetFocus(Lesson, YesNoDialog.Create(result, "", bill), isYes: true, null);
    }
}
