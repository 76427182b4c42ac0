using System.Collections;
using System.Globalization;

/// <summary>Writes what is on the screen into the player's folder of pictures.</summary>
public sealed class Screenshot : Component
{
    /// <summary>Calls back with whether it worked, and the name of the file.</summary>
    public TaskHandle StartScreenshot(Action<bool, string> callback) => StartTask(Take(callback));

    static IEnumerator Take(Action<bool, string> callback)
    {
        // What was hidden for the picture is gone from the next frame on.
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

    // The name is a text of the language; whatever it holds, the file stays in its folder.
    static string FreeName(string folder)
    {
        var minute = Clock.LocalTime.ToString("yyyyMMddHHmm", CultureInfo.InvariantCulture);
        for (var count = 0; ; count++)
        {
            var name = Path.GetFileName(StringTable.GetStringTable(StringTable.TableData.WindowsScreenshotFileName, minute, count));
            if (name.Length == 0 || !name.Contains(minute))
                name = $"Morvik{minute}{count:00}.png";
            if (!File.Exists(Path.Combine(folder, name)))
                return name;
        }
    }
}
