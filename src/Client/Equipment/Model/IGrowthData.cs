using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The player's items, and which of them can be improved in one particular way.</summary>
public interface IGrowthData : IDisposable
{
    InventoryDataController InventoryController { get; }
    IEnumerator Initialize();
    List<Bag> GetTargetItemList(InventoryType type);
}
