using Equip;
using static Equip.EquipUpgradeCommand;

// Work that characters grow into: it is offered from the beginning, in a low voice and with the level that it wants.
public static partial class BlacksmithUtil
{
    const float LowVoice = 0.55f;

    /// <summary>Writes what a button does, and from which level on as long as the own character has not reached that.</summary>
    /// <param name="button">The button, with its text.</param>
    /// <param name="command">What it does.</param>
    public static void Announce(Button button, EquipUpgradeCommand command)
    {
        var caption = button.Object.GetBelow<Text>()!;
        var level = OpensAt(command);
        if (PlayerController.inst.playerStatus.level >= level)
            return;
        caption.Value += $" Lv{level}";
        caption.Alpha = LowVoice;
    }

    static int OpensAt(EquipUpgradeCommand command) => command switch
    {
        Evolution or BulkEvolution or MultiEvolution => Constants.equipEvolutionReleaseLevel,
        Arousal or MultiArousal => Constants.equipArousalReleaseLevel,
        ItemRefine or MultiItemRefine => Constants.itemRefineReleaseLevel,
        Inheritance => Constants.equipInheritReleaseLevel,
        LimitOver => Constants.equipLimitOverReleaseLevel,
        _ => 0,
    };
}
