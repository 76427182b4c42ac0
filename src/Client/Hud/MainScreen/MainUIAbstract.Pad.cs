namespace GELM;

// Connects the skill buttons with the shortcut bar, and taps on the game world with the player's own character.
public partial class MainUIAbstract
{
    void FollowPad()
    {
        var bar = ShortCutManager.m_inst!;
        foreach (var (slot, button) in bar.shortcutControllers.Zip(_controlPad.skillButtons))
        {
            slot.RegistEvent(button);
            AtEnd(() => slot.UnRegistEvent(button));
        }
        bar.changeController.RegistEvent(_controlPad.pageChangeButton);
        AtEnd(() => bar.changeController.UnRegistEvent(_controlPad.pageChangeButton));
        _controlPad.ChangeDispSkillButtons(bar.slotNum);
        Follow(bar.onChangeSlotNum, _controlPad.ChangeDispSkillButtons);
        Follow(_controlPad.touchScreen.onTap, TapField);
        // Updates the shortcut bar when a window has closed, because the number of items on the bar may have changed there.
        FollowReturn(() =>
        {
            if (NetManager.inst.isLogin)
                bar.StartTask(bar.AllItemShortCutUpdate());
        });
    }
}
