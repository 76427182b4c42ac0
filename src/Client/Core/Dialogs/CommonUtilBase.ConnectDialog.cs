// The overlay that is up while a task waits for the server. One delete ends the holds of all tasks.
public partial class CommonUtilBase
{
    public static void CreateConnectDialog(float? waitTime = null) => GameDialogs.HoldConnect(waitTime);

    public static void DeleteConnectDialog() => GameDialogs.ReleaseConnect();

    public static void ResetConnectDialog() => GameDialogs.ResetConnect();
}
