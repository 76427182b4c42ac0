using System.Collections;

// Shows an overlay while tasks wait for the server. A single call of the delete method hides it, however many tasks have asked for it.
public partial class CommonUtilBase
{
    public static void CreateConnectDialog(float? waitTime = null) => ConnectingDialogControl.inst.Create(waitTime);

    public static void DeleteConnectDialog() => ConnectingDialogControl.inst.Delete();

    public static void ResetConnectDialog() => ConnectingDialogControl.inst.Reset();

    /// <summary>Shows the overlay until a task has ended, even if it fails.</summary>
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
