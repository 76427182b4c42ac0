/*
 * Shows the recipe for the next refining level of one piece, and repeats the attempt in the same
 * window until no further level is possible. StartWindow builds the page, UpdateRecipeDetailView
 * fills it and prepares evolutionSetting, and the button starts OnRefineButtonTask, which asks for
 * materials and consent, calls Refine and then fills the page again. The fields targetItem and
 * evolutionSetting carry the state between these steps: Refine replaces the first after an
 * attempt, and UpdateRecipeDetailView must then renew the second. A text returned by
 * UpdateRecipeDetailView means that there is no next level, and ends the window.
 */
using System.Collections;
using System.Globalization;
using Equip;
using SystemExtension.GameNumber;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Refines a piece of equipment level by level, as far as possible.</summary>
public sealed class EquipRefineRecipeSelectController : FrameWindowController
{
    Action<bool> onClose = null!;
    EquipRefineDataObject refineData = null!;
    EquipRefineContentView frameView = null!;
    Bag targetItem;
    /// <summary>
    /// Recipe and materials for the level on display. It stays null until UpdateRecipeDetailView
    /// finds a recipe, so the button task may rely on it only after that.
    /// </summary>
    EquipRefineSettingData? evolutionSetting;

    public override string frameTitle => Text(ItemRefineUI4);

    static EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(EquipUpgradeCommand.ItemRefine);

    /// <param name="onClose">Called before the window closes if refining was tried.</param>
    /// <param name="targetItem">The piece of equipment.</param>
    /// <param name="refineData">The player's items; the caller disposes them.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static EquipRefineRecipeSelectController Create(Action<bool> onClose, Bag targetItem, EquipRefineDataObject refineData, FrameWindowNavigation? navigation)
    {
        var window = Create<EquipRefineRecipeSelectController>(navigation);
        window.onClose = onClose;
        window.targetItem = targetItem;
        window.refineData = refineData;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        frameView = (EquipRefineContentView)info.contentView!;
        frameView.costView.DefaultSetting();
        frameView.refineButton.OnClick.Add(() => StartTask(OnRefineButtonTask()));
    }

    protected override IEnumerator StartWindow()
    {
        // Hidden at first, so that a piece with no next level brings up only the message, and the
        // window closes without having been pushed.
        UIUtil.Visible(frameWindow, false);
        AddCategory(0, "", "GELM/Blacksmith/Refine/EquipRefineContentView");
        SelectCategoryById(0);
        frameWindow.titleText.Value = frameTitle;
        // Needs frameView, which OnStartContent sets, so the category has to be selected before
        // this.
        if (UpdateRecipeDetailView() is not { } refusal)
        {
            frameWindowNavigation.PushFrameWindow(this, false);
            Guide();
            yield break;
        }
        yield return Tell(refusal);
        Close();
    }

    /// <summary>Shows the next level, or returns the reason why there is none.</summary>
    string? UpdateRecipeDetailView()
    {
        if (SmithyFlows.GetRefineRefusal(targetItem) is { } refusal)
            return refusal;
        // A piece at refining level 2 looks for the recipe of level 3, as of the server's time. A
        // missing recipe and a piece whose itemLv is below baseRank give the same text.
        if (GlobalResources.instance.ItemRefineRecipesData.Find(targetItem.refineData.refineLevel + 1, SceneManager.serverTimeManager.EmulationTime) is not { } recipe
            || targetItem.itemElement!.itemLv < recipe.baseRank)
            return Text(ItemRefineError4);
        evolutionSetting = new(recipe, targetItem, refineData.InventoryController);
        var canRefine = evolutionSetting.DoCanEvolution() && refineData.MyMoney >= recipe.goldCost && EquipRefineUtil.IsGoodEnough(targetItem, recipe);
        frameView.SetTargetInfo(targetItem);
        frameView.costView.SetHaveCostValue(refineData.MyMoney);
        frameView.costView.SetCostValue(recipe.goldCost);
        frameView.refineButton.Interactable = canRefine;
        frameView.probabilityText.Value = string.Create(CultureInfo.InvariantCulture, $"{Text(CreateUI30)} {recipe.successRate}%");
        frameView.probabilityText.Object.Active = recipe.successRate < 100;
        // Being unable to refine outranks the risk of failure. When refining is possible, a rate
        // of 80 brings up the risk text, and a rate of 100 leaves the text empty.
        frameView.warningText.Value = !canRefine ? Text(ItemRefineUI7) : recipe.successRate < 100 ? Text(ItemRefineUI11) : "";
        AddMaterials(recipe, evolutionSetting);
        return null;
    }

    // The piece itself may need a minimum upgrade level. Rows with the same item share the player's stock of it.
    void AddMaterials(ItemRefineRecipesElement recipe, EquipRefineSettingData setting)
    {
        frameView.ClearMaterials();
        if (!EquipRefineUtil.IsGoodEnough(targetItem, recipe))
            frameView.AddMaterialInfo(targetItem.itemElement!, RecipeUtil.GetMaterialNameText(targetItem.itemElement, recipe.baseLv, 1), 0, isEnough: false);
        for (var row = 0; row < recipe.materialInfos.Length; row++)
        {
            var material = recipe.materialInfos[row];
            var count = setting.GetMaterialCount(row);
            if (FindItem(material) is not { } item)
                continue;
            // Adds up the rows with this item, since they draw on one stock. If two rows ask for 2
            // and 3, each is measured against 5, and a count of 4 marks it as lacking.
            var needed = recipe.materialInfos.Where(other => other.itemNo == material.itemNo).Sum(other => other.count);
            frameView.AddMaterialInfo(item, NameOf(material), count, count >= needed);
            if (count < needed && setting.WhyNotCounted(row) is { } reason)
                frameView.AddConditionInfo(reason);
        }
    }

    IEnumerator OnRefineButtonTask()
    {
        if (taskBlockGroup.CheckBlock())
            yield break;
        string? end;
        // The block ends with this scope, also on the early exit below, so the button can be used
        // again after the player declines.
        using (taskBlockGroup.Block())
        {
            var setting = evolutionSetting!;
            var isMeant = false;
            yield return setting.MaterialSelect(isChosen => isMeant = isChosen, frameWindowNavigation, EquipUpgradeCommand.ItemRefine);
            // The answer to this dialog overwrites the one from the material choice, so both must
            // be yes.
            if (isMeant)
                yield return TutorialTaskAbstract.SetFocus(lesson, YesNoDialog.Create(yes => isMeant = yes, Bill(setting.Recipe), BackgroundType.Tint), isYes: true, null);
            if (!isMeant)
                yield break;
            ItemRefineUpResponsePacket? reply = null;
            // Kept for Celebrate, because Refine puts the reloaded piece into targetItem.
            var before = targetItem;
            yield return CommonUtilBase.WhileConnecting(Refine(answer => reply = answer));
            var news = "";
            if (reply is { result: GAMEAPIRESULT_OK })
            {
                // An OK reply only says that the attempt was made; a buildup_value above 0 marks a
                // gained level.
                news = Celebrate(reply.buildup_value > 0, before);
                EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.ItemRefine);
                lesson?.LeadOut();
            }
            else
                yield return Tell(Text(SmithyFlows.ErrorOf(reply?.result ?? GAMEAPIRESULT_FAIL)));
            end = UpdateRecipeDetailView();
            // Tells players first what they gained, then why refining cannot continue.
            if (end is not null)
                yield return Tell($"{news}\n\n{end}".TrimStart());
            else if (news.Length > 0)
                InformTextWindow.ShowText(news);
        }
        if (end is not null)
            Close();
        else
            Guide();
    }

    // Points newcomers to the button that refines once, and then to the button that closes the window.
    void Guide()
    {
        // The lesson cannot wait for a button that does not work, so it is led out before its step
        // is checked.
        if (!frameView.refineButton.Interactable)
            lesson?.LeadOut();
        if (lesson?.CheckStep(TutorialTaskAbstract.BaseStep.ToClose) is true)
            lesson.SetCloseFocus(this, null);
        else
            lesson?.SetFocus(frameWindow, frameView.refineButton, null);
    }

    // Without an answer from the server, refining may have happened or not, so the item's new state is looked up.
    IEnumerator Refine(Action<ItemRefineUpResponsePacket> result)
    {
        ItemRefineUpResponsePacket? reply = null;
        yield return EquipRefineDataObject.StartRefine(answer => reply = answer, evolutionSetting!);
        if (reply is not null)
            result(reply);
        // An answer other than OK stops here, without report or reload. A missing answer does not
        // match this pattern and goes on.
        if (reply is { result: not GAMEAPIRESULT_OK })
            yield break;
        // Called after each attempt and not when the window closes, so the receiver must cope with
        // several calls.
        onClose(true);
        yield return refineData.UpdateRefineAfter();
        yield return refineData.UpdateEnvironmentTask(refineData.EquipChecker.IsUsedEquip(targetItem.itemUniqueNo));
        // An empty search result leaves the old piece in place.
        if (refineData.InventoryController.Search(item => item.itemUniqueNo == targetItem.itemUniqueNo) is [var fresh, ..])
            targetItem = fresh;
    }

    static string Bill(ItemRefineRecipesElement recipe) =>
        string.Join('\n', [Text(ItemRefineUI5), "",
            .. recipe.materialInfos.Where(material => material.isUsed).Select(NameOf), recipe.goldCost.MoneyText().MoneyPrefixed()]);

    static string NameOf(ItemRefineRecipesElement.MaterialInfo material) => RecipeUtil.GetMaterialNameText(FindItem(material), material.upgrade, material.count);

    static ItemElement? FindItem(ItemRefineRecipesElement.MaterialInfo material) => material.isUsed ? GlobalResources.instance.itemData.Find(material.itemNo) : null;

    // Shows success or failure with effect and sound, and returns the text for it.
    string Celebrate(bool isRefined, Bag before)
    {
        if (!isRefined)
        {
            EffectManager.StartFailedEffect();
            UISoundManager.PlaySound(UISoundManager.SoundType.Failure);
            return StringTable.RefiningFailed;
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
        EffectManager.StartSuccessEffect();
        // The comparison needs the reloaded targetItem, so Refine must have finished before.
        // TrimEnd drops the line break when there are no changes to list.
        return $"{Text(ItemRefineUI9)}\n{CommonUtil.GetChangeText(before, targetItem)}".TrimEnd();
    }

    static OkDialog Tell(string text) => TutorialTaskAbstract.SetFocus(lesson, OkDialog.Create(null, "", text, BackgroundType.TintButton), null);

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
