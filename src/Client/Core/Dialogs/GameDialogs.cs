// The windows behind the shared dialog calls. Until the interface puts its own in, the system's message box speaks.
public static class GameDialogs
{
    public static Func<Action<bool>?, string, string, string, IWait> OpenMessage = (closed, title, message, _) =>
    {
        Device.Main.ShowMessage(title, message);
        closed?.Invoke(true);
        return new Until(() => true);
    };

    public static Func<Action<bool>?, string, string, string, string, IWait> OpenYesNo = (answered, title, message, _, _) =>
    {
        Device.Main.ShowMessage(title, message);
        answered?.Invoke(false);
        return new Until(() => true);
    };
}
