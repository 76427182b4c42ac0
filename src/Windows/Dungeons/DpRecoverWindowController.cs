using System.Collections;

/// <summary>Gives the player its DP back for items. The window is still to come.</summary>
public static class DpRecoverWindowController
{
    /// <summary>Calls back with whether any DP came back.</summary>
    public static IEnumerator StartWindow(List<InventoryListResponsePacket.Bag> itemList, bool isFailInDP, Action<bool> onClose)
    {
        NotOpenYet.Tell($"restoring DP with {itemList.Count} items (too few: {isFailInDP})");
        onClose(false);
        yield break;
    }
}
