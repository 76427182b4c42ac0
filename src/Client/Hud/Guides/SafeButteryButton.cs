/*
 * Starts the main UI's battery-saving mode on a click, which has no effect while there is no main
 * UI.
 */
using Morvik.AutoGuide;

/// <summary>Button that darkens the screen during auto-hunt to save the battery.</summary>
public sealed class SafeButteryButton : Component
{
    [Bound] Button button = null!;
    [Bound] Text buttonLabel = null!;

    public static SafeButteryButton? inst { get; private set; }

    public void OnClick() => UIManager.inst.mainUI?.StartButterySafe();

    protected override void OnCreate()
    {
        inst = this;
        button.OnClick.Add(OnClick);
        buttonLabel.Value = StringTable.GetStringTable(StringTable.TableData.SafeButteryModeUI01);
        // Evaluated at creation: without a player, or with auto-guide not running a hunt, the
        // object starts inactive.
        Object.Active = PlayerController.inst is { } player && player.autoGuideController.CheckIsRunning(AutoGuidePlayerController.AutoType.Hunt);
    }

    protected override void OnDestroy()
    {
        if (inst == this)
            inst = null;
    }
}
