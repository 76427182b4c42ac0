using System.Collections;
using System.Globalization;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows what a piece of equipment can become and what each way takes, and goes the one that the player chooses.</summary>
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

    /// <summary>What is to be changed.</summary>
    protected Bag _targetItem { get; private set; }

    /// <summary>The chosen way, with what the player has for it.</summary>
    protected EvolutionSettingData? _evolutionSetting { get; private set; }

    /// <summary>Whether nothing stands in the way.</summary>
    protected bool canEvolve { get; private set; }

    /// <summary>The work in whose lesson a hand leads through this window.</summary>
    protected virtual EquipUpgradeCommand command => EquipUpgradeCommand.Evolution;

    EquipUpgradeTutorialTaskBase? lesson => EquipUpgradeTutorialTaskBase.About(command);

    protected ItemElement? product => _evolutionSetting is { } setting ? FindItem(setting.Recipe.createProductInfos[0].item_no) : null;

    /// <param name="onClose">Learns that something was changed or used up, before the window is gone.</param>
    /// <param name="item">What is to be changed.</param>
    /// <param name="data">The own things. The caller disposes it.</param>
    /// <param name="navigation">The windows on which it opens.</param>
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
                page.AddRecipeItem(item, () => UpdateRecipeDetailView(recipe), isSelect: _evolutionSetting is null);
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

    /// <summary>Notes on what the chosen way costs the player.</summary>
    protected IEnumerable<string> GetNotes() => EvolutionRecipeSelectController.GetNotes(_targetItem, _evolutionSetting!.Recipe);

    /// <summary>How often the chosen way succeeds, in percent.</summary>
    protected virtual float chance => _evolutionSetting!.Recipe.createProductInfos[0].probability;

    protected virtual void ShowChance() => page.SetProbabilityText(string.Create(CultureInfo.InvariantCulture, $"{Text(CreateUI30)} {chance}%"));

    /// <summary>Starts what a button does, unless another one still works. Until that has ended the window cannot be left.</summary>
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

    // Shows a newcomer the button that does it, or the way out as long as something is missing, or may be lost.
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

    // The first row is the thing itself. Rows of the same item share what there is of it.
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
        preview.UpdateContent(_evolutionSetting!.Recipe, frameWindowNavigation);
        yield return Until.Gone(preview);
    }

    /// <summary>Whether something would be lost that lies in a slot.</summary>
    protected abstract bool losesSlots { get; }

    /// <summary>What is said when chance was against it.</summary>
    protected abstract StringTable.TableData mishapText { get; }

    /// <summary>Tells what is about to happen, and asks whether that is meant.</summary>
    protected abstract YesNoDialog Ask(Action<bool> answer, bool isCertain);

    /// <summary>Has the server do it. Without an answer there is no call.</summary>
    protected abstract IEnumerator StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems);

    protected abstract OkDialogWithItem TellSuccess();
    /// <param name="secureItems">What makes it certain, if the player wants that.</param>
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
        // Without an answer it may have happened or not.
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

    /// <summary>Says why an evolution did not even begin.</summary>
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
