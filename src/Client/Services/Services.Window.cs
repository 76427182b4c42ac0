public sealed partial class Services
{
    (int, int) lastWindowSize = (Screen.Main.Width, Screen.Main.Height);

    /// <summary>Raised when the picture got another size.</summary>
    public static event Action? onResizedWindow;

    protected override void OnUpdate()
    {
        var size = (Screen.Main.Width, Screen.Main.Height);
        if (size == lastWindowSize)
            return;
        // Stored before the event is raised, so that an exception in a handler does not raise it
        // again for the same size.
        lastWindowSize = size;
        onResizedWindow?.Invoke();
    }
}
