using System.Collections;
using static InventoryListResponsePacket;

namespace Equip;

/// <summary>What lay in some places when it was last asked, and what of it is in use. A window that works with the own things has one.</summary>
public class InventoryDataController(params InventoryType[] inventories) : IDisposable
{
    // The server closes the common case for all of them at once, so that only the last one may leave it.
    static readonly HashSet<InventoryDataController> _usersOfCommonCase = [];

    readonly Dictionary<InventoryType, List<Bag>> _items = inventories.ToDictionary(type => type, _ => new List<Bag>());

    /// <summary>All places in which something may lie that can be made better.</summary>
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

    /// <summary>Asks for several places at once.</summary>
    public IEnumerator Load(InventoryType[] types)
    {
        foreach (var started in Array.ConvertAll(types, Load))
            yield return started;
    }

    /// <summary>Asks for what lies in a place. Without an answer the old list stays: an empty one would look as if all were gone.</summary>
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

    /// <summary>The list itself, which follows when the place is loaded again; none for a place that is not held.</summary>
    public List<Bag>? ItemList(InventoryType type) => _items.GetValueOrDefault(type);

    public List<Bag>? Search(Predicate<Bag> func, InventoryType type) => ItemList(type)?.FindAll(func);

    /// <summary>Things that count in a case are also listed where they lie. They are found only once.</summary>
    public List<Bag> Search(Predicate<Bag> func) => [.. inventories.SelectMany(type => _items[type].FindAll(func)).DistinctBy(item => item.itemUniqueNo)];
    public int GetPossessionCount(Predicate<Bag> func) => Search(func).Sum(item => item.itemCount);
    public bool CheckHave(InventoryType type, long uniqueNo) => ItemList(type)?.Exists(item => item.itemUniqueNo == uniqueNo) ?? false;

    /// <summary>Takes over what became of an item.</summary>
    public void UpdateItemInfo(Bag targetItem)
    {
        foreach (var items in _items.Values)
        {
            if (items.FindIndex(item => item.itemUniqueNo == targetItem.itemUniqueNo) is >= 0 and var at)
                items[at] = targetItem;
        }
    }

    /// <summary>Lets the shortcut bar and the quests follow what lies in bag and garage now.</summary>
    public IEnumerator TellChanges()
    {
        yield return ShortCutManager.m_inst?.AllItemUpdate([.. ItemList(InventoryType.BAG) ?? []], EquipChecker.EquipList);
        GameSystem.inst.questData.RecountItems();
    }

    public virtual void AddToList(IEnumerable<Bag> items, InventoryType type) => _items[type].AddRange(items);
    public virtual bool CheckInventory(InventoryType type) => _items.ContainsKey(type);

    public virtual void Dispose()
    {
        if (_usersOfCommonCase.Remove(this) && _usersOfCommonCase.Count == 0)
            CommonApi.CommonCaseInventoryUnload(_ => { });
    }
}
