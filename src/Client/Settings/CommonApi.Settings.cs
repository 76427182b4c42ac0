public partial class CommonApi
{
    /// <summary>Whether the screen stays on while the game runs.</summary>
    public static bool LoadSleepStop(bool defaultValue) => Preferences.GetInt("OptionControlSleepStop", defaultValue ? 1 : 0) == 1;
}
