using System.Collections;

public partial class CommonUtilBase
{
    /// <summary>Filed in the global group while the bag uses many items at once: shortcuts wait with their refresh.</summary>
    public const string skillShortCutUpdateBlockKey = "AllItemShortCutUpdate";

    /// <summary>Such a task outlives the window that asked for it. Without a game system nothing starts and the answer is none.</summary>
    public static TaskHandle? StartCoroutine(IEnumerator task)
    {
        var owner = GameSystemBase.base_inst.Exists() ? GameSystemBase.base_inst : Scenes.FindComponent<GameSystemBase>();
        return owner?.StartTask(task);
    }
}
