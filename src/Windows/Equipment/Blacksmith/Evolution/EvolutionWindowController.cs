using System.Collections;
using System.Globalization;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Shows the possible new forms of a piece of equipment with their materials, and turns it into the one that the player chooses.
/// </summary>
public abstract class EvolutionWindowController : FrameWindowController
{
    Action<bool> onClose = null!;
    EvolutionDataObjectBase data = null!;
    BaseEvolutionContentView page = null!;
    bool isOver;

    public override string frameTitle => Text(EquipEvolutionMainUI14);

    protected abstract string pagePath { get; }

    protected abstract StringTable.TableData headerText { get; }
    protected abstract StringTable.TableData buttonText { get; }

    /// <summary>The piece of equipment that is changed.</summary>
    protected Bag _targetItem { get; private set; }

    /// <summary>The chosen recipe, with the player's materials for it.</summary>
    protected EvolutionSettingData? _evolutionSetting { get; private set; }

    /// <summary>Whether all conditions are met and all materials are there.</summary>
    protected bool canEvolve { get; private set; }

    /// <summary>Improvement, such as evolving, whose lesson leads newcomers through this window.</summary>
    protected virtual EquipUpgradeCommand command => EquipUpgradeCommand.Evolution;

    EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(command);

    /// <summary>Cell for an item that the equipment can become.</summary>
    protected virtual ItemCellDispData GetForm(ClientRecipesElement recipe, ItemElement product) => new(product, 0);

    /// <summary>Fills the list that opens for details of the chosen form.</summary>
    protected virtual void Preview(ItemPreviewListController list) => list.UpdateContent(_evolutionSetting!.Recipe, frameWindowNavigation);

    protected ItemElement? product => _evolutionSetting is { } setting ? FindItem(setting.Recipe.createProductInfos[0].item_no) : null;

    /// <param name="onClose">Called before the window closes if anything was changed or used up.</param>
    /// <param name="item">The piece of equipment that is changed.</param>
    /// <param name="data">The player's items; the caller disposes them.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    protected static T Create<T>(Action<bool> onClose, Bag item, EvolutionDataObjectBase data, FrameWindowNavigation? navigation)
        where T : EvolutionWindowController, new()
    {
        var window = Create<T>(navigation);
        window.onClose = onClose;
        window._targetItem = item;
        window.data = data;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        page = (BaseEvolutionContentView)info.contentView!;
        page.SetHeaderText(Text(headerText));
        page.evolutionButtonText.Value = Text(buttonText);
        page.productDetailButtonText.Value = StringTable.GetStringTable(EquipEvolutionMainUI27, CreateUI32);
        page.SetTargetInfo(_targetItem);
        page.costView.DefaultSetting();
        page.costView.SetHaveCostValue(data.MyMoney);
        page.evolutionButton.OnClick.Add(() => Run(() => EvolutionTask(null)));
        page.productDetailButton.OnClick.Add(() => Run(OpenDetailWindowTask));
        foreach (var recipe in data.CheckActiveRecipeAll(_targetItem.itemNo))
        {
            if (FindItem(recipe.createProductInfos[0].item_no) is { } item)
                page.AddRecipeItem(GetForm(recipe, item), () => UpdateRecipeDetailView(recipe), isSelect: _evolutionSetting is null);
        }
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(pagePath);
        yield return new Until(() => page.Exists());
        Guide();
    }

    protected virtual void UpdateRecipeDetailView(ClientRecipesElement recipe)
    {
        _evolutionSetting = new(recipe, _targetItem, data.InventoryController);
        page.ClearMaterials();
        page.costView.SetCostValue(recipe.create_cost);
        canEvolve = RecipeConditions.Show(recipe, page.AddConditionInfo) & _evolutionSetting.DoCanEvolution() & data.MyMoney >= recipe.create_cost;
        page.evolutionButton.Interactable = canEvolve;
        ShowChance();
        AddMaterials(recipe, _evolutionSetting);
        page.SetWorningText(string.Join('\n', [Text(canEvolve ? EquipEvolutionMainUI5 : EquipEvolutionMainUI6), .. GetNotes()]));
    }

    /// <summary>Notes for the player on the chosen recipe, such as what is lost by it.</summary>
    protected IEnumerable<string> GetNotes() => EvolutionRecipeSelectController.GetNotes(_targetItem, _evolutionSetting!.Recipe);

    /// <summary>Chance that the chosen recipe succeeds, in percent.</summary>
    protected virtual float chance => _evolutionSetting!.Recipe.createProductInfos[0].probability;

    protected virtual void ShowChance() => page.SetProbabilityText(string.Create(CultureInfo.InvariantCulture, $"{Text(CreateUI30)} {chance}%"));

    /// <summary>
    /// Runs the coroutine of a button, unless another one is still running. The window cannot be closed before the coroutine has ended.
    /// </summary>
    protected void Run(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.CheckBlock())
            StartTask(RunTask(task));
    }

    protected static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    protected static ItemElement? FindItem(int no) => GlobalResources.instance.itemData.Find(no);

    IEnumerator RunTask(Func<IEnumerator> task)
    {
        yield return taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, task);
        if (isOver)
            OnClickBackButton();
        else
            Guide();
    }

    // Points newcomers to the button that evolves the item, or to the button that closes the window if materials are missing or the
    // evolution may fail.
    void Guide()
    {
        var isSafe = canEvolve && chance >= 100;
        if (!isSafe)
            lesson?.LeadOut();
        if (isSafe)
            lesson?.SetFocus(frameWindow, page.evolutionButton, null);
        else
            lesson?.SetCloseFocus(this, null);
    }

    // The recipe's first row is the piece itself and is skipped. Rows with the same item share the player's stock of it.
    void AddMaterials(ClientRecipesElement recipe, EvolutionSettingData setting)
    {
        for (var row = 1; row < recipe.createMaterialInfos.Length; row++)
        {
            var material = recipe.createMaterialInfos[row];
            var count = setting.GetMaterialCount(row);
            if (FindItem(material.item_no) is not { } item || RecipeUtil.GetMaterialNameText(material, item) is not { Length: > 0 } name)
                continue;
            var needed = recipe.createMaterialInfos.Skip(1).Where(other => other.item_no == material.item_no).Sum(other => other.need_count);
            page.AddMaterialInfo(item, name, count, count >= needed);
            if (count < needed && setting.WhyNotCounted(row) is { } reason)
                page.AddConditionInfo(reason, false);
        }
    }

    IEnumerator OpenDetailWindowTask()
    {
        var preview = ItemPreviewListController.Create();
        Preview(preview);
        yield return Until.Gone(preview);
    }

    /// <summary>Whether beads in the slots of the equipment would be lost.</summary>
    protected abstract bool losesSlots { get; }

    /// <summary>Text for an evolution that failed by chance.</summary>
    protected abstract StringTable.TableData mishapText { get; }

    /// <summary>Tells what is about to happen, and asks for confirmation.</summary>
    protected abstract YesNoDialog Ask(Action<bool> answer, bool isCertain);

    /// <summary>Sends the request to the server. Without an answer, the callback is not called.</summary>
    protected abstract IEnumerator StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems);

    protected abstract OkDialogWithItem TellSuccess();
    /// <param name="secureItems">Items that make success certain; null if the player leaves it to chance.</param>
    protected IEnumerator EvolutionTask(List<Bag>? secureItems)
    {
        if (losesSlots)
        {
            yield return Tell("", EquipEvolutionConfirmUI10);
            yield break;
        }
        var isMeant = false;
        yield return _evolutionSetting!.MaterialSelect(isChosen => isMeant = isChosen, frameWindowNavigation, command);
        if (isMeant)
            yield return Lead(Ask(yes => isMeant = yes, isCertain: secureItems is not null), isSafe: secureItems is not null || chance >= 100);
        if (!isMeant)
            yield break;

        CreationResponsePacket? reply = null;
        yield return CommonUtilBase.WhileConnecting(StartEvolution(answer => reply = answer, secureItems));
        yield return TellResult(reply);
        // Without an answer, the request may still have succeeded, so the loaded data count as outdated.
        if (reply is null or { result: GAMEAPIRESULT_OK })
        {
            yield return CommonUtilBase.WhileConnecting(UpdateAll());
            onClose(true);
        }
        isOver = true;
    }

    YesNoDialog Lead(YesNoDialog question, bool isSafe)
    {
        if (isSafe)
            return TutorialTaskAbstract.SetFocus(lesson, question, isYes: true, null);
        lesson?.SetUnFocus();
        return question;
    }

    IEnumerator TellResult(CreationResponsePacket? reply)
    {
        switch (reply?.result)
        {
            case GAMEAPIRESULT_OK when reply.item_no != 0:
                EffectManager.StartSuccessEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
                var dialog = TellSuccess();
                dialog.SetItem(product!.iconPath, product.fullName, 1);
                lesson?.LeadOut();
                EquipUpgradeTutorialTaskBase.MarkLearned(command);
                yield return TutorialTaskAbstract.SetFocus(lesson, dialog, null);
                break;
            case GAMEAPIRESULT_OK:
                EffectManager.StartFailedEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.Failure);
                yield return TutorialTaskAbstract.SetFocus(lesson, Tell(Text(EquipEvolutionResultFailUI1), mishapText), null);
                break;
            default:
                yield return TutorialTaskAbstract.SetFocus(lesson, TellFailure(reply?.result ?? GAMEAPIRESULT_FAIL), null);
                break;
        }
    }

    /// <summary>Tells why the server refused an evolution.</summary>
    internal static OkDialog TellFailure(ServerApiResult result) => Tell(Text(EquipEvolutionResultFailUI1), ReasonOf(result));

    internal static StringTable.TableData ReasonOf(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => CreateUI28,
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => QuestFinishUI6,
        GAMEAPIRESULT_ITEM_LOCKED => EquipEvolutionResultFailUI5,
        _ => BlackListReportUI9,
    };

    static OkDialog Tell(string title, StringTable.TableData message) => OkDialog.Create(null, title, Text(message), BackgroundType.TintButton);

    IEnumerator UpdateAll()
    {
        var isWorn = data.EquipChecker.IsUsedEquip(_targetItem.itemUniqueNo);
        var place = Array.Find(data.Inventories, type => data.InventoryController.CheckHave(type, _targetItem.itemUniqueNo));
        yield return data.Update_EvolutionAfter(place, _targetItem);
        yield return data.UpdateEnvironmentTask(isWorn);
    }
}
