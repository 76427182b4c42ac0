using System.Collections;

public partial class CommonApi
{
    /// <summary>Whether the screen stays on while the game runs.</summary>
    public static bool LoadSleepStop(bool defaultValue) => Preferences.GetInt("OptionControlSleepStop", defaultValue ? 1 : 0) == 1;

    /// <summary>Calls back with how many shortcut pages the account may have, and how many slots on each. There are no paid courses yet that add some.</summary>
    public static TaskHandle GetShortcutPageMax(Action<int, int> dst, Component parent)
    {
        return parent.StartTask(Tell());

        IEnumerator Tell()
        {
            var constants = GlobalResources.instance.constData;
            dst(constants.GetValue("ShortcutPageMax", 3), constants.GetValue("ShortcutSlotMax", 6));
            yield break;
        }
    }
}
