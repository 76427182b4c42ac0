using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static Equip.EquipUpgradeCommand;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Stands behind a smith as long as the player is there: asks what he wants done, and opens that. Every kind of work adds its own
/// button beside its window, in a module initialiser.
/// </summary>
public sealed class UpgradeUISelectMenu : UIPanelControl
{
    static readonly Dictionary<EquipUpgradeCommand, (StringTable.TableData Text, Func<FrameWindowController> Open)> Works = [];

    MenuWindowBase? window;
    FrameWindowController? opened;
    bool isSingleMenuMode;

    static EquipUpgradeTutorialTaskBase? lesson => TutorialTaskAbstract.Running<EquipUpgradeTutorialTaskBase>();

    /// <summary>Offers a kind of work.</summary>
    /// <param name="command">Where it stands in the menu, and the number by which a smith names it in his <see cref="NPCElement.shopNos"/>.</param>
    /// <param name="text">What its button says.</param>
    /// <param name="open">Opens its window, which pushes itself onto its own stack.</param>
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

    // The menu makes room for what it opens, and comes back after it. That has brought the main screen back.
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

    // What a smith offers, and where it stands.

    const float WidestRow = 1790;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>A smith whose row names certain work has it all in one row of buttons. Without names he does all the usual work.</summary>
    internal static (int Rows, List<EquipUpgradeCommand> Commands) GetLayout(NPCElement? npc) => npc is { shopNos.Count: > 1 }
        ? (1, [.. Enum.GetValues<EquipUpgradeCommand>().Where(command => npc.shopNos.Contains((int)command) && (command == Blank || Works.ContainsKey(command)))])
        : Constants.enable7thFeature
        ? (3,
        [
            Upgrade, Evolution, Arousal, ItemRefine, Blank,
            BulkUpgrade, BulkEvolution, MultiArousal, Constants.enableMultiItemRefine ? MultiItemRefine : Blank, Blank,
            JobRingUpgrade, MultiEvolution, LimitOver, GrowSoulOrb, Inheritance,
        ])
        : (3,
        [
            Upgrade, Evolution, Arousal, ItemRefine,
            BulkUpgrade, BulkEvolution, MultiArousal, Constants.enableMultiItemRefine ? MultiItemRefine : Blank,
            Inheritance, MultiEvolution, LimitOver, GrowSoulOrb,
        ]);

    /// <summary>How wide the buttons of a menu may be, so that all columns stay on the screen.</summary>
    internal static float GetCellWidth(GridGroup grid, int columns) => columns switch
    {
        0 => grid.CellSize.X,
        _ => Math.Min(columns == 1 ? 800 : 500, (WidestRow + grid.Spacing.X) / columns - grid.Spacing.X),
    };

    // Tells every character once that things can be awakened.

    const string ToldKey = "ReleaseShowEquipArousal";

    static IEnumerator CheckEquipArousalRelease()
    {
        ChrStatResponsePacket? status = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(reply => status = reply));
        var key = ToldKey + PlayerController.inst.playerNo;
        if (status is null || status.inBaseLv < Constants.equipArousalReleaseLevel && status.inReincarnationCount == 0
            || Preferences.GetInt(key, -1) != -1)
            yield break;
        Preferences.Set(key, 1);
        yield return OkDialog.Tell(EquipArousalUI1, EquipArousalUI51);
    }
}
