using GELM;

// Devices with which the simulated player plays. Most lives use mouse and keys, some use fingers, and others press a game pad's buttons as well.
public sealed partial class EverydayLife
{
    static readonly PadButton[] PadButtons = Enum.GetValues<PadButton>();

    static readonly PadAxis[] PadAxes = [PadAxis.LeftX, PadAxis.LeftY, PadAxis.Triggers, PadAxis.CrossX, PadAxis.CrossY];

    bool HasFingers => seed % 5 == 0;

    bool HasPad => seed % 5 == 2;

    void TakeDevices()
    {
        UIManager.usesTouchLayout = HasFingers;
        if (HasPad)
            Input.AttachPad(0, Pick(["Xbox Controller", Input.PadWithCross, Input.PadWithPlus]));
    }

    protected override void Click(Vector2 place)
    {
        if (!HasFingers)
        {
            base.Click(place);
            return;
        }
        Input.SetFinger(0, TouchPhase.Began, place);
        Step();
        Input.SetFinger(0, TouchPhase.Ended, place);
        Step();
    }

    /// <summary>Presses random buttons of the pad, quickly or slowly.</summary>
    void PressPad()
    {
        if (_chance.Next(2) == 0)
        {
            var button = Pick(PadButtons);
            Note($"pad {button}");
            Tap(button);
        }
        else
        {
            var (axis, value) = (Pick(PadAxes), Pick([-1, 1]));
            Note($"pad {axis} {value}");
            Tap(axis, value);
        }
        Pass(_chance.Next(3) == 0 ? 0.6 : _chance.Next(4) / 60.0);
    }
}
