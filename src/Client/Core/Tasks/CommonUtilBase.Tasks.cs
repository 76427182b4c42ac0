using System.Collections;

public partial class CommonUtilBase
{
    /// <summary>
    /// Key that marks that many items of the bag are being used at once. The shortcut bar is updated only after the last one.
    /// </summary>
    public const string skillShortCutUpdateBlockKey = "AllItemShortCutUpdate";

    /// <summary>
    /// Starts a coroutine that continues even if the window that started it is closed. Returns null if the game system does not exist yet.
    /// </summary>
    public static TaskHandle? StartCoroutine(IEnumerator task)
    {
        var owner = GameSystemBase.base_inst.Exists() ? GameSystemBase.base_inst : Scenes.FindComponent<GameSystemBase>();
        return owner?.StartTask(task);
    }
}
