using System.Collections;
using static InventoryListResponsePacket;

namespace Equip;

/// <summary>
/// Contents of some inventories at the time of the last request, and which of the items are in use. Each window that works with the
/// player's items has its own controller.
/// </summary>
public class InventoryDataController(params InventoryType[] inventories) : IDisposable
{
    // Controllers that use the common case. The server closes the case for all of them at once, so only the last controller may close it.
    static readonly HashSet<InventoryDataController> _usersOfCommonCase = [];

    readonly Dictionary<InventoryType, List<Bag>> _items = inventories.ToDictionary(type => type, _ => new List<Bag>());

    /// <summary>All inventories that can contain items to improve.</summary>
    public static InventoryType[] Everywhere =>
    [
        InventoryType.BAG, InventoryType.GARAGE, InventoryType.COMMON_CASE,
        InventoryType.COMMON_CASE_CRY, InventoryType.COMMON_CASE_ELE, InventoryType.COMMON_CASE_BADST_RES,
    ];

    public InventoryType[] inventories { get; } = inventories;
    public ConsumableEquipChecker EquipChecker { get; } = new();

    public IEnumerator Initialize()
    {
        yield return Load(inventories);
        yield return EquipChecker.Initialize();
    }

    /// <summary>Requests several inventories in parallel.</summary>
    public IEnumerator Load(InventoryType[] types)
    {
        foreach (var started in Array.ConvertAll(types, Load))
            yield return started;
    }

    /// <summary>
    /// Requests an inventory. If the server does not respond, the old list is kept, because an empty list would look as if all items were
    /// lost.
    /// </summary>
    public TaskHandle? Load(InventoryType type)
    {
        if (!CheckInventory(type))
            return null;
        return type switch
        {
            InventoryType.BAG => CommonApi.ListupBagStart(Take),
            InventoryType.GARAGE => CommonApi.ListupGarageStart(Take),
            InventoryType.COMMON_CASE => NetManager.inst.StartTask(LoadCommonCase()),
            InventoryType.COMMON_CASE_CRY => CommonApi.ListupCrystalCaseStart(Take),
            InventoryType.COMMON_CASE_ELE => CommonApi.ListupElementCaseStart(Take),
            InventoryType.COMMON_CASE_BADST_RES => CommonApi.ListupBadStatusResistCaseStart(reply => Take(reply.dataS, reply.capacity)),
            _ => null,
        };

        void Take(Bag[] items, int capacity)
        {
            _items[type].Clear();
            AddToList(items, type);
        }

        IEnumerator LoadCommonCase()
        {
            var isLoaded = false;
            _usersOfCommonCase.Add(this);
            yield return CommonApi.CommonCaseInventoryLoad(reply => isLoaded = reply.result == ServerApiResult.GAMEAPIRESULT_OK);
            if (isLoaded)
                yield return CommonApi.ListupCommonCaseStart(reply =>
                {
                    if (reply.result == ServerApiResult.GAMEAPIRESULT_OK)
                        Take(reply.dataS, reply.capacity);
                });
        }
    }

    /// <summary>
    /// Items in an inventory. The list is updated when the inventory is loaded again. Null if this controller does not use the inventory.
    /// </summary>
    public List<Bag>? ItemList(InventoryType type) => _items.GetValueOrDefault(type);

    public List<Bag>? Search(Predicate<Bag> func, InventoryType type) => ItemList(type)?.FindAll(func);

    /// <summary>
    /// Finds items in all inventories. An item in an equipment case is listed both for the case and for the inventory where it is stored,
    /// but is returned only once.
    /// </summary>
    public List<Bag> Search(Predicate<Bag> func) => [.. inventories.SelectMany(type => _items[type].FindAll(func)).DistinctBy(item => item.itemUniqueNo)];
    public int GetPossessionCount(Predicate<Bag> func) => Search(func).Sum(item => item.itemCount);
    public bool CheckHave(InventoryType type, long uniqueNo) => ItemList(type)?.Exists(item => item.itemUniqueNo == uniqueNo) ?? false;

    /// <summary>Replaces an item by its changed version in all lists.</summary>
    public void UpdateItemInfo(Bag targetItem)
    {
        foreach (var items in _items.Values)
        {
            if (items.FindIndex(item => item.itemUniqueNo == targetItem.itemUniqueNo) is >= 0 and var at)
                items[at] = targetItem;
        }
    }

    /// <summary>Updates the shortcut bar and the quests, because both depend on the items in the bag and the storage.</summary>
    public IEnumerator TellChanges()
    {
        yield return ShortCutManager.m_inst?.AllItemUpdate([.. ItemList(InventoryType.BAG) ?? []], EquipChecker.EquipList);
        GameSystem.inst.questData.RecountItems();
    }

    public virtual void AddToList(IEnumerable<Bag> items, InventoryType type) => _items[type].AddRange(items);
    public virtual bool CheckInventory(InventoryType type) => _items.ContainsKey(type);

    public virtual void Dispose()
    {
        // Sends nothing if the game itself is being closed, because the connection may be gone already.
        if (_usersOfCommonCase.Remove(this) && _usersOfCommonCase.Count == 0 && NetManager.inst.Exists())
            CommonApi.CommonCaseInventoryUnload(_ => { });
    }
}
