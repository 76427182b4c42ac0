using System.Collections;

/// <summary>Takes a screenshot of the game world without the interface, but with a copyright notice.</summary>
public static class GameFieldScreenshot
{
    /// <summary>Takes the screenshot. Calls back with true on success, and with the name of the file.</summary>
    public static TaskHandle StartScreenshot(Action<bool, string> callback) => CoroutineManager.Shared.StartTask(Take(callback));

    public static SceneObject CreateCopyright()
    {
        var copyright = UIUtil.CreateUI("GELM/Screenshot/Copyright", CanvasManager.Layer.Copyright);
        if (copyright.Exists() && copyright.GetBelow<Text>() is { } label)
            label.Value = StringTable.GetStringTable(StringTable.TableData.CopyWriteUI1);
        return copyright;
    }

    static IEnumerator Take(Action<bool, string> callback)
    {
        var isSaved = false;
        var name = "";
        var camera = new SceneObject("Screenshot").Add<Screenshot>();
        var copyright = CreateCopyright();
        UIManager.visibleForScreenshot = false;
        try
        {
            yield return camera.StartScreenshot((done, file) => (isSaved, name) = (done, file));
        }
        finally
        {
            UIManager.visibleForScreenshot = true;
            copyright.Destroy();
            camera.Object.Destroy();
        }
        callback(isSaved, name);
    }
}
