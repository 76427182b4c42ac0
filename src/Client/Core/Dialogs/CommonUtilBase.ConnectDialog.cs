using System.Collections;

// Shows an overlay while coroutines wait for the server. A single call of DeleteConnectDialog hides it, even if several coroutines have
// asked for it.
public partial class CommonUtilBase
{
    public static void CreateConnectDialog(float? waitTime = null) => ConnectingDialogControl.inst.Create(waitTime);

    public static void DeleteConnectDialog() => ConnectingDialogControl.inst.Delete();

    public static void ResetConnectDialog() => ConnectingDialogControl.inst.Reset();

    /// <summary>Shows the overlay until a coroutine has ended, even if the coroutine fails.</summary>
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
