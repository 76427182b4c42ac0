using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The own things, and which of them can be made better in one way.</summary>
public interface IGrowthData : IDisposable
{
    InventoryDataController InventoryController { get; }
    IEnumerator Initialize();
    List<Bag> GetTargetItemList(InventoryType type);
}
