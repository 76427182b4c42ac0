namespace Engine;

public static partial class Input
{
    static readonly List<Touch> Fingers = [];

    /// <summary>Fingers on the screen, including those that were lifted in this frame.</summary>
    public static IReadOnlyList<Touch> Touches => Fingers;

    /// <summary>Reports that a finger touches, moves or leaves the screen, in pixels from the lower left corner.</summary>
    public static void SetFinger(int id, TouchPhase phase, Vector2 position) =>
        Waiting.Enqueue(new(InputKind.Finger, id, (int)phase, Position: position));

    static void SettleTouches()
    {
        Fingers.RemoveAll(t => t.Phase is TouchPhase.Ended or TouchPhase.Canceled);
        for (var i = 0; i < Fingers.Count; i++)
            Fingers[i] = Fingers[i] with { Phase = TouchPhase.Stationary, Movement = Vector2.Zero };
    }

    static bool FingerFits(in InputEvent e)
    {
        var index = IndexOf(e.Id);
        return index < 0 || Fingers[index].Phase is TouchPhase.Moved or TouchPhase.Stationary;
    }

    static void MoveFinger(in InputEvent e)
    {
        var phase = (TouchPhase)e.Code;
        var index = IndexOf(e.Id);
        if (index < 0)
        {
            if (phase != TouchPhase.Began)
                return;
            LeaveMouse();
            Fingers.Add(new(e.Id, phase, e.Position, Vector2.Zero, Start: e.Position));
            return;
        }
        var old = Fingers[index];
        Fingers[index] = old with
        {
            Phase = phase, Position = e.Position, Movement = old.Movement + e.Position - old.Position,
            Travel = Math.Max(old.Travel, Vector2.Distance(old.Start, e.Position)),
        };
    }

    static void CancelTouches()
    {
        for (var i = 0; i < Fingers.Count; i++)
        {
            if (Fingers[i].Phase != TouchPhase.Ended)
                Fingers[i] = Fingers[i] with { Phase = TouchPhase.Canceled, Movement = Vector2.Zero };
        }
    }

    static int IndexOf(int finger)
    {
        for (var i = 0; i < Fingers.Count; i++)
        {
            if (Fingers[i].Id == finger)
                return i;
        }
        return -1;
    }
}
