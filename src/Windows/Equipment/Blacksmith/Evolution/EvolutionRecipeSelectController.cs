using System.Collections;
using SystemExtension.GameNumber;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static StringTable.TableData;

namespace GELM;

/// <summary>Evolves a piece of equipment. The item keeps its unique ID, and stays on if the character is wearing it.</summary>
public sealed class EvolutionRecipeSelectController : EvolutionWindowController
{
    EquipEvolutionDataObject _evolutionData = null!;
    EquipEvolutionContentView _contentView = null!;

    protected override string pagePath => "GELM/Blacksmith/Evolution/EquipEvolutionContentView";

    protected override StringTable.TableData headerText => EquipEvolutionMainUI18;
    protected override StringTable.TableData buttonText => UpgradeUISelectUI3;
    protected override StringTable.TableData mishapText => EquipEvolutionResultFailUI3;

    protected override bool losesSlots => LosesSlots(_targetItem, product);

    static ConstData Constants => GlobalResources.instance.constData;

    /// <inheritdoc cref="EvolutionWindowController.Create{T}"/>
    public static EvolutionRecipeSelectController Create(Action<bool> onClose, Bag item, EquipEvolutionDataObject data, FrameWindowNavigation? navigation)
    {
        var window = Create<EvolutionRecipeSelectController>(onClose, item, data, navigation);
        window._evolutionData = data;
        return window;
    }

    /// <summary>
    /// Whether an item cannot be turned into a product, because it has beads in its slots and the product has fewer slots.
    /// </summary>
    internal static bool LosesSlots(Bag item, ItemElement? product) =>
        item.itemElement?.slot_cap > product?.slot_cap && Array.Exists(item.slot_item_no ?? [], no => no > 0);

    public override void OnStartContent(CategoryInfo info)
    {
        _contentView = (EquipEvolutionContentView)info.contentView!;
        _contentView.secureEvolutionButtonText.Value = Text(EquipEvolutionMainUI8);
        _contentView.secureEvolutionButton.OnClick.Add(() => Run(OnSecureEvolutionButtonTask));
        base.OnStartContent(info);
        StartTask(UpdateBonusTime());
    }

    protected override ItemCellDispData GetForm(ClientRecipesElement recipe, ItemElement product) =>
        new(EquipEvolutionDataObject.GetForm(_targetItem, recipe, product), null, 0, false);

    protected override void Preview(ItemPreviewListController list) => list.UpdateContent(_evolutionSetting!.Recipe, _targetItem, frameWindowNavigation);

    protected override void UpdateRecipeDetailView(ClientRecipesElement recipe)
    {
        base.UpdateRecipeDetailView(recipe);
        ShowWarnings();
    }

    protected override float chance => _evolutionData.ChanceOf(_evolutionSetting!.Recipe);

    protected override void ShowChance()
    {
        base.ShowChance();
        _contentView.UpdateEnableButton(canEvolve, _evolutionData.CheckHaveSecureItem(_evolutionSetting!.Recipe), chance);
    }

    protected override YesNoDialog Ask(Action<bool> answer, bool isCertain) => YesNoDialog.Create(answer, Text(EquipEvolutionConfirmUI1),
        string.Join('\n', [isCertain || chance >= 100 ? StringTable.EvolutionIsCertain : Text(EquipEvolutionConfirmUI2), .. GetGain(), .. GetNotes()]),
        DialogBase.BackgroundType.Tint);

    protected override IEnumerator StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems)
    {
        yield return EquipEvolutionDataObject.StartEvolution(result, secureItems, _evolutionSetting!);
    }

    protected override OkDialogWithItem TellSuccess() => OkDialogWithItem.Create(null, Text(EquipEvolutionResultSuccessUI1),
        StringTable.GetStringTable(EquipEvolutionResultSuccessUI2, _targetItem.itemElement?.fullName));

    // Lets players pay with items for guaranteed success, where an evolution may fail.

    IEnumerator OnSecureEvolutionButtonTask()
    {
        List<Bag>? secureItems = null;
        yield return ChooseCharms(chosen => secureItems = chosen, product!, _evolutionData.GenerateSuccessItemList(_evolutionSetting!.Recipe), frameWindowNavigation);
        if (secureItems is not null)
            yield return EvolutionTask(secureItems);
    }

    /// <summary>Lets the player give items that make success certain. Calls back only if they do.</summary>
    internal static IEnumerator ChooseCharms(
        Action<List<Bag>> result, ItemElement product, List<Bag> candidates, FrameWindowNavigation navigation, StringTable.TableData title = CreateUI17)
    {
        if (Constants is { enableFunctionalItemsAggregate: true, evolutionSuccessItemElement: { } charm })
            yield return AskForCharms(result, charm, Constants.evolutionSuccessItemCostRate * product.itemLv, candidates);
        else
            yield return MaterialSelectWindowController.Create(chosen =>
            {
                if (chosen is { } item)
                    result([item with { itemCount = 1 }]);
            }, candidates, navigation, title);
    }

    static IEnumerator AskForCharms(Action<List<Bag>> result, ItemElement charm, int need, List<Bag> candidates)
    {
        var used = new List<Bag>();
        var missing = need;
        foreach (var item in candidates.TakeWhile(_ => missing > 0))
        {
            used.Add(item with { itemCount = Math.Min(item.itemCount, missing) });
            missing -= used[^1].itemCount;
        }
        object[] numbers = [charm.fullName, NeedText.Mark(need.ItemCountText(), missing <= 0), candidates.Sum(item => item.itemCount).ItemCountText()];
        if (missing > 0)
        {
            var locked = 0;
            yield return StoneCount.Fetch((_, rest) => locked = rest, charm.itemNo);
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(EquipEvolutionConfirmUI11, numbers) + StoneCount.LockedText(locked), BackgroundType.TintButton);
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(EquipEvolutionConfirmUI12, numbers), BackgroundType.Tint);
        if (isMeant)
            result(used);
    }

    // Notes and warnings on the evolution.

    void ShowWarnings()
    {
        List<string> lines = [Text(canEvolve ? EquipEvolutionMainUI5 : EquipEvolutionMainUI6), .. GetGain(), .. GetNotes()];
        if (_evolutionData.GetBonusInfo(_evolutionSetting!.Recipe.recipe_no, out var restTime))
            lines.Insert(0, RecipeUtil.BonusTimeText(restTime));
        _contentView.SetWorningText(string.Join('\n', lines));
    }

    // The new form starts at upgrade level 1, so that at first it may look weaker than the old one.
    IEnumerable<string> GetGain()
    {
        var form = EquipEvolutionDataObject.GetForm(_targetItem, _evolutionSetting!.Recipe, product!);
        CommonUtil.UpdateEquipParam(ref form, Math.Min(_targetItem.upgrade_count, product!.upgMaxLv));
        if (CommonUtil.GetChangeText(_targetItem, form) is { Length: > 0 } change)
            yield return string.Format(StringTable.EvolvedAndUpgraded, StringTable.Enumerate(change.Split('\n')));
    }

    // Updates the display once more after a bonus on the chance of success has ended, so that the bonus's last second does not stay on the
    // screen.
    IEnumerator UpdateBonusTime()
    {
        var hadBonus = false;
        while (true)
        {
            var hasBonus = _evolutionSetting is { } setting && _evolutionData.GetBonusInfo(setting.Recipe.recipe_no, out _);
            if (hasBonus || hadBonus)
                ShowWarnings();
            if (hasBonus != hadBonus)
                ShowChance();
            hadBonus = hasBonus;
            yield return new Seconds(1);
        }
    }

    /// <summary>Notes for the player on evolving an item by this recipe.</summary>
    internal static IEnumerable<string> GetNotes(Bag item, ClientRecipesElement recipe)
    {
        var target = item.itemElement;
        var product = FindItem(recipe.createProductInfos[0].item_no);
        if (recipe.recipe_description.Length > 0)
            yield return recipe.recipe_description;
        var job = PlayerController.inst.playerStatus.featureNo;
        if (product is { } made && target?.CheckEquipJobAllTree(job) != false && !made.CheckEquipJobAllTree(job))
            yield return Text(EquipEvolutionMainUI26);
        if (recipe.isResetRandomStatus)
            yield return Text(EquipEvolutionMainUI25);
        if (item.element > 0 && product?.IsElementFixEquip() == true)
            yield return StringTable.ElementGivesWay;
        if (Constants.enableEvolutionItemBuildLvReset && Text(EquipEvolutionMainUI28) is { Length: > 0 } lower
            && product?.upgMaxLv < recipe.createMaterialInfos[0].item_level)
            yield return $"{lower}(Lv{recipe.createMaterialInfos[0].item_level} -> {product.upgMaxLv})";
    }
}
