using System.Globalization;

/// <summary>Receives messages from the device. A message contains the name of this object and of one of its methods.</summary>
public sealed class PluginReceiver : Component
{
    const int Automatic = 1;

    public static PluginReceiver? inst { get; private set; }

    public static PluginReceiver Create()
    {
        if (inst.Exists())
            return inst;
        inst = new SceneObject(nameof(PluginReceiver)).Add<PluginReceiver>();
        inst.Object.KeepAcrossScenes();
        return inst;
    }

    /// <summary>
    /// Sets whether the screen rotates with the device. Once the game has started, the game's own settings decide instead.
    /// </summary>
    public void SetScreenRotation(string message)
    {
        if (GameSystem.inst.Exists())
            return;
        _ = int.TryParse(message, CultureInfo.InvariantCulture, out var rotation);
        Screen.Main.Orientation = rotation == Automatic ? ScreenOrientation.Automatic : ScreenOrientation.LandscapeLeft;
    }
}
