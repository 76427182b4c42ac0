using Equip;
using static Equip.EquipUpgradeCommand;

// Work that characters grow into: it is offered from the beginning, in a low voice and with the level that it wants.
public static partial class BlacksmithUtil
{
    const float LowVoice = 0.55f;

    /// <summary>Writes what a button does, and from which level on as long as the own character has not reached that.</summary>
    public static void Announce(Button button, EquipUpgradeCommand command)
    {
        var level = OpensAt(command);
        if (PlayerController.inst.playerStatus.level >= level)
            return;
        var caption = button.Object.GetBelow<Text>()!;
        (caption.Value, caption.Alpha) = ($"{caption.Value} Lv{level}", LowVoice);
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
