namespace GELM;

// The buttons of the pad show the bar; a tap on the field is the own player's.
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
        // Many windows give things or take them, also those that lie on the bar.
        FollowReturn(() =>
        {
            if (NetManager.inst.isLogin)
                bar.StartTask(bar.AllItemShortCutUpdate());
        });
    }
}
