public partial class SceneManager
{
    static bool finishingInventoryNotifyFull;

    /// <summary>Tells once that the bag is full.</summary>
    public static void ShowInventoryNotifyFullMessage()
    {
        if (finishingInventoryNotifyFull)
            return;
        InformTextWindow.ShowText($"<color=yellow>{StringTable.SystemUI13}\n{StringTable.SystemUI14}</color>");
        finishingInventoryNotifyFull = GameSystem.inst.isBagFull = true;
    }

    public static void ResetInventoryNotifyFullMessage() => finishingInventoryNotifyFull = false;
}
