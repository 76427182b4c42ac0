/*
 * Lets the player pick worn equipment and a race, and sends both to the server after a
 * confirmation. Choosing a race stores its recipe in selectRecipe, and ShowGifts counts that
 * recipe's materials into enoughMaterial, which the base class reads through canGive. The base
 * class calls ShowGifts too when another piece is chosen, so the count follows either choice.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static DialogBase;
using static StringTable.TableData;

namespace GELM;

/// <summary>Makes worn equipment permanently strong against one race of monsters.</summary>
public sealed class EquipAssignRaceTypeWindowController : AssignWindowController
{
    EquipAssignRaceTypeContentView contentView = null!;
    EquipAssignRaceTypeDataController dataController = null!;
    ItemTypeEnhanceElement? selectRecipe;
    bool enoughMaterial;

    public override string frameTitle => Text(EquipTypeEnhanceUI1);

    protected override AssignDataController data => dataController;

    protected override string pagePath => EquipAssignRaceTypeContentView.Path;

    protected override long cost => target.itemElement!.GetAssignRaceTypeCost();

    protected override bool canGive => enoughMaterial;

    [ModuleInitializer]
    internal static void Register()
    {
        UpgradeUISelectMenu.Add(EquipUpgradeCommand.TypeAssign, EquipTypeEnhanceUI1, () => Create(new(), isEndClose: false, null));
        GrowthCommands.Add(EquipUpgradeCommand.TypeAssign, EquipTypeEnhanceUI1, EquipUpgradeUtil.EquipTypeAssign);
    }

    /// <param name="data">Equipment that can be made strong.</param>
    /// <param name="isEndClose">Whether the window closes after one attempt.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static EquipAssignRaceTypeWindowController Create(EquipAssignRaceTypeDataController data, bool isEndClose, FrameWindowNavigation? navigation)
    {
        var window = Create<EquipAssignRaceTypeWindowController>(navigation);
        window.dataController = data;
        window.isEndClose = isEndClose;
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        // Set before the base call, which already runs ShowGifts on this page. No recipe is chosen
        // at that point, so enoughMaterial becomes false and no material is listed.
        contentView = (EquipAssignRaceTypeContentView)info.contentView!;
        frameWindow.EnableHelpButton(true);
        base.OnStartContent(info);
        TextToggleBar? first = null;
        // Recipes whose race is not found have an empty name and get no row.
        foreach (var recipe in GlobalResources.instance.itemTypeEnhanceData.elements.Where(recipe => NameOf(recipe).Length > 0))
        {
            var row = contentView.AddRace(NameOf(recipe), () => OnSelectRecipeCell(recipe));
            first ??= row;
        }
        // If no recipe has a name, first is null and nothing is switched on; selectRecipe then
        // stays null and the decide button disabled.
        first?.toggle.IsOn = true;
    }

    public override void OnClickHelpButton() => OkDialog.Create(null, Text(EquipTypeEnhanceUI2), Text(EquipTypeEnhanceUI3), BackgroundType.TintButton);

    protected override string? GetRefusal() => BlacksmithUtil.GetRefusal(rules => rules.equipAssignRaceTypeReleaseLevel, BlacksmithFunctionLimitUI6);

    // Counts the materials again, because some may have been used up.
    protected override void ShowGifts()
    {
        contentView.ClearMaterialCells();
        // Starts as true once a recipe is chosen, and each material can only lower it. One
        // shortage is therefore enough, and a recipe without materials passes.
        enoughMaterial = selectRecipe is not null;
        foreach (var material in selectRecipe?.cost_items ?? [])
        {
            if (material.id <= 0)
                continue;
            var piles = dataController.GetMaterials(material.id);
            var owned = piles.Sum(pile => pile.itemCount);
            // Counted before the item is looked up, so a shortage blocks the button even if the
            // item is unknown and gets no cell. With 12 needed and 5 owned, the result is false
            // either way.
            enoughMaterial &= owned >= material.num;
            if (GlobalResources.instance.itemData.Find(material.id) is not { } item)
                continue;
            contentView.AddMaterialCell(item, material.num, owned);
            if (owned < material.num && RecipeUtil.WhyNotCounted(item, 0, piles, dataController.places) is { } reason)
                contentView.AddConditionInfo(reason);
        }
    }

    protected override IEnumerator Assign()
    {
        var name = CommonUtil.FormatItemName(target);
        // selectRecipe is not null here, because the decide button is enabled only if canGive is
        // true, which takes a chosen recipe.
        var race = NameOf(selectRecipe!);
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(EquipTypeEnhanceUI7),
            $"{Text(EquipTypeEnhanceUI13, name, race)}\n\n<color=#ff0000>{Text(EquipTypeEnhanceUI8)}</color>", BackgroundType.Tint).ForGood();
        if (isMeant)
            yield return Give(answer => dataController.AssignTask(answer, target, selectRecipe!.id), (frameTitle, Text(EquipTypeEnhanceUI11, name, race)),
                (frameTitle, StringTable.SystemUI1));
    }

    void OnSelectRecipeCell(ItemTypeEnhanceElement recipe)
    {
        selectRecipe = recipe;
        contentView.resultText.Value = Text(EquipTypeEnhanceUI5, NameOf(recipe));
        // Must run before the button check, which reads the enoughMaterial that is computed here.
        ShowGifts();
        CheckAssignButtonEnable();
    }

    static string NameOf(ItemTypeEnhanceElement recipe) => GlobalResources.instance.monsterRaceData.Find((byte)recipe.type)?.name ?? "";
}
