using Equip;
using static Equip.EquipUpgradeCommand;

namespace GELM;

// Kinds of work that a smith offers, and the layout of their buttons.
public partial class UpgradeUISelectMenu
{
    const float WidestRow = 1790;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// A smith whose table row names certain kinds of work shows them in one row of buttons. All other smiths offer the usual work.
    /// </summary>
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

    /// <summary>Width of the buttons, so that all columns fit on the screen.</summary>
    internal static float GetCellWidth(GridGroup grid, int columns) => columns switch
    {
        0 => grid.CellSize.X,
        _ => Math.Min(columns == 1 ? 800 : 500, (WidestRow + grid.Spacing.X) / columns - grid.Spacing.X),
    };
}
