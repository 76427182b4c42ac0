using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM.EquipExtractAttribute;

/// <summary>Menu in which the player chooses what to take out of equipment: its element or its improvements.</summary>
public sealed class ExtractAttributeMenu : UIPanelControl
{
    const float WidthOfAChoice = 800;

    MenuWindowBase menuWindow = null!;

    /// <param name="npcElement">NPC to whom the menu belongs.</param>
    public static ExtractAttributeMenu Create(NPCElement npcElement)
    {
        var menu = new SceneObject(nameof(ExtractAttributeMenu)).Add<ExtractAttributeMenu>();
        menu.UpdateContent(npcElement.name);
        return menu;
    }

    /// <summary>
    /// Registers the menu. If a constant disables the separate extraction of improvements, the window for elements opens at once instead.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.ElementExtract, npc => GlobalResources.instance.constData.enableSplitEquipSpecialUpgrade
        ? Create(npc).Object
        : ExtractAttributeTargetSelectWindowController.Create(isEndClose: false).Object, isRestricted: true);

    public void OnClickExtractAttribute() => StartTask(() => Show(ExtractAttributeTargetSelectWindowController.Create(isEndClose: false)));

    public void OnClickExtractUpgrade() => StartTask(() => Show(ExtractUpgradeOrbWindowController.Create(isEndClose: false)));

    /// <summary>Opens the window that turns extracted improvements back into materials.</summary>
    public void OnClickExtractMaterial() => StartTask(() => Show(ExtractUpgradeMaterialWindowController.Create(isEndClose: false)));

    public void OnClickClose() => Object.Destroy();

    protected override void OnDestroy()
    {
        if (menuWindow.Exists())
            menuWindow.Object.Destroy();
        UIManager.MainUIVisible = true;
    }

    void UpdateContent(string title)
    {
        UIManager.MainUIVisible = false;
        menuWindow = MenuWindowBase.Create(title, UiWindowNameEnum.PenaltyNpc, OnClickClose);
        menuWindow.layout.CellSize = new(WidthOfAChoice, menuWindow.layout.CellSize.Y);
        menuWindow.AddButton(StringTable.GetStringTable(ExtractMenuUI1), OnClickExtractAttribute);
        menuWindow.AddButton(StringTable.GetStringTable(ExtractMenuUI2), OnClickExtractUpgrade);
        menuWindow.AddButton(StringTable.GetStringTable(ExtraceUpgradeUI4), OnClickExtractMaterial);
        menuWindow.maxButtonPerRow = menuWindow.buttonList.Count;
    }

    IEnumerator Show(FrameWindowController window)
    {
        UIUtil.Visible(menuWindow, false);
        yield return Until.Gone(window);
        UIManager.MainUIVisible = false;
        UIUtil.Visible(menuWindow, true);
    }
}
