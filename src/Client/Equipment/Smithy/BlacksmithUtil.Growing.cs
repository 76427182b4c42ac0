using Equip;
using static Equip.EquipUpgradeCommand;

// Services of the smith that require a minimum level. Their buttons are always visible, but are pale and show the required level until the
// player has reached it.
public static partial class BlacksmithUtil
{
    const float LowVoice = 0.55f;

    /// <summary>
    /// Adds the required level to a button's text and makes the text pale, as long as the player's own character has not reached that
    /// level.
    /// </summary>
    /// <param name="button">Button with its text.</param>
    /// <param name="command">Service that the button opens.</param>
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
