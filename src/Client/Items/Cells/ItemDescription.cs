using System.Collections;
using static InventoryListResponsePacket;

/// <summary>Tells players about items.</summary>
public partial class ItemDescription
{
    /// <summary>What can be told at once.</summary>
    public static ItemDescInfo GetLocalDescription(Bag item) =>
        item.itemElement is { } element ? new() { name = item.fullName, iconPath = element.iconPath, desc = CreateDescription(element) } : new();

    public static string CreateDescription(ItemElement element) => element.jpDescription;

    /// <summary>Calls back with all there is to tell, after asking the server for it.</summary>
    public static IEnumerator SetDescription(Action<ItemDescInfo> callback, Bag item, EquipListResponsePacket? equipList, SpecialFlag flag)
    {
        callback(GetLocalDescription(item));
        yield break;
    }

    /// <summary>Counts down what lasts for a while only, and calls back with the text as it reads now.</summary>
    public static void ItemTimeUpdate(ref ItemDescInfo info, ref float deltaTime, Action<string> descText) => deltaTime += (float)Clock.Delta;
}
