// Frame around the button of the skill boost, which strengthens all other skills for a while.
public partial class SkillTouchButtonController
{
    public GameEvent<bool> onSkillBoostEnableChanged { get; } = new();

    /// <summary>Raised with the remaining fraction of the boost's duration.</summary>
    public GameEvent<float> onSkillBoostTimeChanged { get; } = new();

    public bool isBoost { get; private set; }

    public void SetSkillBoostEnable(bool boost)
    {
        isBoost = boost && kind == ShortcutKind.SkillBoost;
        onSkillBoostEnableChanged.Raise(isBoost);
        if (isBoost)
            UpdateSkillBoostFrameExec();
        else
            onSkillBoostTimeChanged.Raise(0);
    }

    void UpdateSkillBoostFrameExec()
    {
        if (!isBoost)
            return;
        onSkillBoostTimeChanged.Raise(Math.Clamp(Player.GetBoostLimitTimeRatio(), 0, 1));
        if (Player.isSkillBoost)
            return;
        SetSkillBoostEnable(false);
        SetCoolTime(Player.GetCoolStartTime(), Player.GetCoolEndTime(), forceSet: false);
    }
}
