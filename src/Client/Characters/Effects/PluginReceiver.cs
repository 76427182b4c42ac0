using System.Globalization;

/// <summary>Hears what the device says by itself, by the name of its object and of the method.</summary>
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

    /// <summary>Whether the picture turns with the device. Once the game runs, its own settings decide.</summary>
    public void SetScreenRotation(string message)
    {
        if (GameSystem.inst.Exists())
            return;
        _ = int.TryParse(message, CultureInfo.InvariantCulture, out var rotation);
        Screen.Main.Orientation = rotation == Automatic ? ScreenOrientation.Automatic : ScreenOrientation.LandscapeLeft;
    }
}
