// Windows that are closed when the interface is reset. Some of them are also closed when the connection is lost.
public sealed partial class UIManager
{
    public readonly record struct DeleteReserveInfo(SceneObject go, bool deleteConnectionLost);

    static readonly List<DeleteReserveInfo> DeleteUIList = [];

    public static void AddDeleteUIObject(SceneObject obj, bool deleteConnectionLost)
    {
        RemoveDeleteUIObject(null);
        DeleteUIList.Add(new(obj, deleteConnectionLost));
    }

    public static void RemoveDeleteUIObject(SceneObject? obj) => DeleteUIList.RemoveAll(entry => entry.go == obj || !entry.go.Exists());

    public static void AllDeleteUIObject(bool lostConnection) => DeleteUIList.RemoveAll(entry =>
    {
        if (!entry.go.Exists())
            return true;
        if (lostConnection && !entry.deleteConnectionLost)
            return false;
        entry.go.Destroy();
        return true;
    });

    /// <summary>
    /// Closes all windows, so that only the main screen stays open. This happens, for example, when the player leaves a battle or is
    /// revived on the home map.
    /// </summary>
    public void AllUIDelete()
    {
        AllDeleteUIObject(false);
        CanvasManager.instance.Reset();
        GameSystem.inst?.nowWindowManager?.Destroy();
        MainUIVisible = true;
        mainUI?.CloseLargeMap();
        CommonUtilBase.DeleteConnectDialog();
    }
}
