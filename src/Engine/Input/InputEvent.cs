namespace Engine;

internal enum InputKind { Key, ReleaseAll, MouseMove, Scroll, Finger, Text, Compose, PadAttached, PadDetached, PadButton, PadAxis }

internal readonly record struct InputEvent(InputKind Kind, int Id = 0, int Code = 0, bool Flag = false,
    Vector2 Position = default, float Value = 0, string? Text = null, int Length = 0)
{
    /// <summary>Number of the frame in which the event arrived.</summary>
    public long Frame { get; } = Clock.Frame;
}
