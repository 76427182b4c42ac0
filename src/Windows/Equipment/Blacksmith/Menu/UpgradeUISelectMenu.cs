using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Menu of a smith, which lasts as long as the player stays there: it asks which work to do, and opens its window. Every kind of work
/// adds its own button beside its window, in a module initialiser.
/// </summary>
public sealed partial class UpgradeUISelectMenu : UIPanelControl
{
    static readonly Dictionary<EquipUpgradeCommand, (StringTable.TableData Text, Func<FrameWindowController> Open)> Works = [];

    MenuWindowBase? window;
    FrameWindowController? opened;
    bool isSingleMenuMode;

    static EquipUpgradeTutorialTaskBase? lesson => TutorialTaskAbstract.Running<EquipUpgradeTutorialTaskBase>();

    /// <summary>Adds a kind of work to the menu.</summary>
    /// <param name="command">Position in the menu, and ID of this work in a smith's <see cref="NPCElement.shopNos"/>.</param>
    /// <param name="text">Text of the button.</param>
    /// <param name="open">Opens the window, which pushes itself onto its own stack.</param>
    public static void Add(EquipUpgradeCommand command, StringTable.TableData text, Func<FrameWindowController> open) => Works.Add(command, (text, open));

    /// <summary>Opens the menu of a smith. Its object lasts until the player leaves.</summary>
    public static UpgradeUISelectMenu Create(NPCElement? npcElement)
    {
        var menu = new SceneObject(nameof(UpgradeUISelectMenu)).Add<UpgradeUISelectMenu>();
        menu.StartTask(() => menu.InitTask(npcElement));
        return menu;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.Blacksmith, npc => Create(npc).Object, NpcServices.Ending.QuestsAndReport, isRestricted: true);

    protected override void OnCreate()
    {
        base.OnCreate();
        UIManager.MainUIVisible = false;
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.Object.Destroy();
        if (opened.Exists())
            opened.Object.Destroy();
    }

    IEnumerator InitTask(NPCElement? npcElement)
    {
        yield return CheckEquipArousalRelease();
        var (rows, commands) = GetLayout(npcElement);
        window = MenuWindowBase.Create(StringTable.GetStringTable(UpgradeUISelectUI1), UiWindowNameEnum.UpgradeUISelectMenu, OnClickClose);
        window.maxButtonPerRow = commands.Count / rows;
        window.layout.CellSize = window.layout.CellSize with { X = GetCellWidth(window.layout, commands.Count / rows) };
        foreach (var command in commands)
        {
            if (!Works.TryGetValue(command, out var work))
            {
                window.AddBlank();
                continue;
            }
            var button = window.AddButton(StringTable.GetStringTable(work.Text), () => Open(work.Open));
            BlacksmithUtil.Announce(button, command);
            if (command == lesson?.upgradeType)
                lesson.SetFocus(window, button, null);
        }
        isSingleMenuMode = window.buttonList.Count == 1;
        if (isSingleMenuMode)
            window.buttonList[0].OnClick.Raise();
    }

    // The menu is hidden while a window is open and returns afterwards. It then hides the main screen again, which the closing window has
    // shown.
    void Open(Func<FrameWindowController> open)
    {
        lesson?.SetUnFocus();
        UIUtil.Visible(window, false);
        opened = open();
        opened.onCloseWindowEvent.Add(ReturnSelectMenu);
    }

    void ReturnSelectMenu()
    {
        if (!this.Exists())
            return;
        UIManager.MainUIVisible = false;
        if (isSingleMenuMode)
            OnClickClose();
        else
            UIUtil.Visible(window, true);
        if (window.Exists())
            lesson?.SetFocus(window, window.closeButton, TutorialTaskAbstract.BaseStep.EndTutorial);
    }

    void OnClickClose() => Object.Destroy();
}
