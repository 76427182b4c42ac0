using System.Collections;
using static StringTable.TableData;

public partial class CommonApi
{
    /// <summary>
    /// Takes a screenshot of the game world and tells the player the name of the file. Returns null if another screenshot is in progress.
    /// </summary>
    public static TaskHandle? StartScreenshot(Action? dst = null)
    {
        var player = PlayerController.inst;
        if (player.is_taking_screenshot)
            return null;
        player.is_taking_screenshot = true;
        return CoroutineManager.Shared.StartTask(Take());

        IEnumerator Take()
        {
            try
            {
                yield return GameFieldScreenshot.StartScreenshot(Report);
            }
            finally
            {
                player.is_taking_screenshot = false;
            }
            dst?.Invoke();
        }
    }

    static void Report(bool isSaved, string text)
    {
        if (!isSaved)
            Tell(text.Length == 0 ? StringTable.GetStringTable(ScreenshotMessageUI3) : StringTable.GetStringTable(ScreenshotMessageUI2, text));
        else
        {
            var settings = SceneManager.inst.etcConfig;
            if (settings.enableScreenshotSE && GlobalResources.instance.constData.screenshotShutterSound is { Length: > 0 } shutter)
                SoundManager.instance.AddSound(shutter, PlayerController.inst.Transform.Position);
            if (settings.enableScreenshotLog)
                Tell(StringTable.GetStringTable(ScreenshotMessageUI1, text));
        }

        // Shows the message on the screen as well as in the chat, because players can switch off system messages in the chat.
        static void Tell(string message)
        {
            Chat.AddSystemMessage(message);
            InformTextWindow.ShowText(message);
        }
    }
}
