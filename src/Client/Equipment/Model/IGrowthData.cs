using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The player's items, and which of them can be improved by a particular type of improvement.</summary>
public interface IGrowthData : IDisposable
{
    InventoryDataController InventoryController { get; }
    IEnumerator Initialize();
    List<Bag> GetTargetItemList(InventoryType type);
}
