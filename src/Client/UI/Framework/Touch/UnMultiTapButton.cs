/// <summary>A button that ignores a tap shortly after another tap, even if the earlier one hit a different button of this class.</summary>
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
