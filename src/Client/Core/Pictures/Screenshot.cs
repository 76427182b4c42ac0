using System.Collections;
using System.Globalization;

/// <summary>Saves a picture of the screen in the player's pictures folder.</summary>
public sealed class Screenshot : Component
{
    /// <summary>Saves the picture. Calls back with true on success, and with the name of the file.</summary>
    public TaskHandle StartScreenshot(Action<bool, string> callback) => StartTask(Take(callback));

    static IEnumerator Take(Action<bool, string> callback)
    {
        // Waits one frame, because objects that were hidden for the screenshot disappear only in the next frame.
        yield return null;
        yield return EndOfFrame.Wait;
        if (Graphics.Device is not { } device)
        {
            callback(false, "");
            yield break;
        }
        string name;
        try
        {
            name = FreeName(UserFolders.Pictures);
            Picture.Save(Path.Combine(UserFolders.Pictures, name), device.Read(null), device.Size.Width, device.Size.Height);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("screenshot", $"The picture cannot be saved in {UserFolders.Pictures}: {e.Message}");
            name = "";
        }
        callback(name.Length > 0, name);
    }

    // Returns an unused file name. The name comes from a translated text; only its last part is used, so that the file always stays in the
    // pictures folder.
    static string FreeName(string folder)
    {
        var minute = Clock.LocalTime.ToString("yyyyMMddHHmm", CultureInfo.InvariantCulture);
        for (var count = 0; ; count++)
        {
            var name = FileNames.Of(StringTable.GetStringTable(StringTable.TableData.WindowsScreenshotFileName, minute, count));
            if (!name.Contains(minute) || !name.EndsWith(".png", StringComparison.Ordinal))
                name = $"Morvik{minute}{count:00}.png";
            if (!File.Exists(Path.Combine(folder, name)))
                return name;
        }
    }
}
