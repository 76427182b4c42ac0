using Equip;
using static Equip.EquipUpgradeCommand;

// Work that characters grow into: it is offered from the beginning, in a low voice and with the level that it wants.
public static partial class BlacksmithUtil
{
    const float LowVoice = 0.55f;

    /// <summary>Writes what a button does, and from which level on as long as the own character has not reached that.</summary>
    /// <param name="button">The button, with its text.</param>
    /// <param name="command">What it does.</param>
    /// <param name="isUseful">Whether there is something that it can be done with.</param>
    public static void Announce(Button button, EquipUpgradeCommand command, bool isUseful = true)
    {
        var (caption, level) = (button.Object.GetBelow<Text>()!, OpensAt(command));
        var isOpen = PlayerController.inst.playerStatus.level >= level;
        if (!isOpen)
            caption.Value += $" Lv{level}";
        if (!isOpen || !isUseful)
            caption.Alpha = LowVoice;
    }

    static int OpensAt(EquipUpgradeCommand command) => GlobalResources.instance.constData.GetValue(command switch
    {
        Evolution or BulkEvolution or MultiEvolution => "EquipEvolutionReleaseLevel",
        Arousal or MultiArousal => "EquipArousalReleaseLebel",
        ItemRefine or MultiItemRefine => "ItemRefineReleaseLevel",
        Inheritance => "EquipInheritReleaseLevel",
        LimitOver => "EquipLimitOverReleaseLevel",
        _ => "",
    }, 0);
}
