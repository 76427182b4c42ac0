// Handles presses during a wait for the server. If the player presses "back", the window closes as soon as the response arrives. All other
// presses are ignored, because the response may change their meaning.
public partial class ConnectingDialogControl
{
    const double Patience = 0.6;

    readonly List<PointerHit> _hits = [];
    Button? _wayOut;
    Vector2 _place;
    double _forgottenAt;

    /// <summary>Remembers a press on the overlay if it hits the back button of the window below.</summary>
    public void Press(Vector2 place)
    {
        CanvasManager.instance.eventSystem.FindHits(place, _hits);
        var below = _hits.FindIndex(hit => hit.Object.GetAbove<ConnectingDialog>() is null);
        var pressed = below < 0 ? null : _hits[below].Object.GetAbove<Button>();
        _wayOut = pressed is not null && pressed == pressed.Object.GetAbove<FrameWindowAbstract>()?.backButton ? pressed : null;
        _place = place;
    }

    /// <summary>Remembers that the back key was pressed during the wait for the server.</summary>
    public void PressBack()
    {
        if (CanvasManager.instance.focusedUIPanel is FrameWindowAbstract { backButton.Object.Rect: var way })
            Press(ScreenSpace.FromWorld(way.ToWorld(new(way.Area.Center, 0)), CanvasManager.instance.uiCamera));
    }

    void LeaveAfterTheAnswer()
    {
        if (exist)
            _forgottenAt = Clock.Now + Patience;
        else if (!_wayOut.Exists() || Clock.Now > _forgottenAt)
            _wayOut = null;
        else if (CanvasManager.instance.eventSystem.FindHit(_place)?.Object.GetAbove<Button>() == _wayOut)
            _wayOut.OnClick.Raise();
    }
}
