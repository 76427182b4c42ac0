/// <summary>A button that ignores taps too soon after another tap. Taps on all buttons of this class count.</summary>
public class UnMultiTapButton : Button
{
    const float Threshold = 0.1f;

    static double _prevTapTime;

    public override void OnPointerClick(PointerEvent e)
    {
        if (IsAccepted())
            base.OnPointerClick(e);
    }

    public override void OnSubmit(UiEvent e)
    {
        if (IsAccepted())
            base.OnSubmit(e);
    }

    static bool IsAccepted()
    {
        if (Clock.Now - _prevTapTime is >= 0 and < Threshold)
            return false;
        _prevTapTime = Clock.Now;
        return true;
    }
}
