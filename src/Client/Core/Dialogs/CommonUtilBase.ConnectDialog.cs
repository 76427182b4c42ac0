using System.Collections;

// The overlay that is up while a task waits for the server. One delete ends the holds of all tasks.
public partial class CommonUtilBase
{
    public static void CreateConnectDialog(float? waitTime = null) => ConnectingDialogControl.inst.Create(waitTime);

    public static void DeleteConnectDialog() => ConnectingDialogControl.inst.Delete();

    public static void ResetConnectDialog() => ConnectingDialogControl.inst.Reset();

    /// <summary>Shows it until a task is done, however that ends.</summary>
    public static IEnumerator WhileConnecting(object? task, float? waitTime = null)
    {
        CreateConnectDialog(waitTime);
        try
        {
            yield return task;
        }
        finally
        {
            DeleteConnectDialog();
        }
    }
}
