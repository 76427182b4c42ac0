using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The own things that can be turned into something better right now, by the places where they lie, and the money for it.</summary>
public abstract class EvolutionDataObjectBase(params InventoryType[] inventories) : IGrowthData
{
    readonly Dictionary<InventoryType, List<Bag>> _canEvoItems = inventories.ToDictionary(type => type, _ => new List<Bag>());

    public InventoryType[] Inventories => inventories;
    public InventoryDataController InventoryController { get; } = new(inventories);
    public ConsumableEquipChecker EquipChecker => InventoryController.EquipChecker;
    public long MyMoney { get; private set; }

    /// <summary>How many there are.</summary>
    public int EvolutionTargetNum => _canEvoItems.Values.Sum(items => items.Count);

    /// <summary>The first place where there is one; otherwise simply the first.</summary>
    public virtual InventoryType FirstInventory => Array.Find(inventories, type => _canEvoItems[type].Count > 0) is > 0 and var first ? first : inventories[0];

    public virtual IEnumerator Initialize()
    {
        yield return InventoryController.Initialize();
        yield return LoadMoney();
        CreateEvolutionDic();
    }

    public IEnumerator LoadMoney()
    {
        yield return CommonApi.GetCharaMoneyStart(reply => MyMoney = reply.inAccountMoney);
    }

    /// <summary>Sorts out anew what can be changed, as the things lie now.</summary>
    public void CreateEvolutionDic()
    {
        foreach (var type in inventories)
            _canEvoItems[type] = InventoryController.Search(item => item.itemElement is not null && IsTarget(item), type) ?? [];
    }

    public IReadOnlyDictionary<InventoryType, List<Bag>> GetCanEvoItemDic() => _canEvoItems;

    public List<Bag> GetCanEvoItemList(InventoryType type) => _canEvoItems[type];

    List<Bag> IGrowthData.GetTargetItemList(InventoryType type) => GetCanEvoItemList(type);

    /// <summary>What an item can become, whether or not the player has come so far.</summary>
    public virtual List<ClientRecipesElement> CheckActiveRecipeAll(int keyItemNo) => RecipeUtil.CheckActiveRecipeAll(keyItemNo);

    public virtual bool CheckEvolution(ClientRecipesElement? recipe, Bag item) => RecipeUtil.CheckEvolution(recipe, item);

    /// <summary>Asks anew for what an evolution may have touched.</summary>
    public virtual IEnumerator Update_EvolutionAfter(InventoryType targetInventory, Bag targetItem) => Reload(PlacesOf(targetInventory, targetItem));

    /// <summary>Lets the shortcuts and the quests follow what lies in the bag now, and the own character wear what it has become.</summary>
    public IEnumerator UpdateEnvironmentTask(bool isAvatarUpdate)
    {
        yield return InventoryController.TellChanges();
        if (ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.ShortcutSkillLearningCheck([.. InventoryController.ItemList(InventoryType.BAG) ?? []], EquipChecker.EquipList));
        if (isAvatarUpdate)
            yield return NetManager.inst.AvatarUpdate(PlayerController.inst);
    }

    public void Dispose() => InventoryController.Dispose();

    /// <summary>Whether something can be made of an item.</summary>
    protected virtual bool IsTarget(Bag item) => item.itemElement is { isWeapon: true } or { isArmor: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item));

    /// <summary>Asks anew for all that a change may have touched.</summary>
    protected IEnumerator Reload(params InventoryType[] changed)
    {
        yield return EquipChecker.Initialize();
        yield return InventoryController.Load([.. changed, InventoryType.BAG, InventoryType.GARAGE]);
        yield return LoadMoney();
        CreateEvolutionDic();
    }

    /// <summary>The places in which an item of the common case is listed, the case itself last.</summary>
    InventoryType[] PlacesOf(InventoryType inventory, Bag item) => inventory switch
    {
        InventoryType.COMMON_CASE => [.. inventories.Where(type => IsPartOfCase(type) && InventoryController.CheckHave(type, item.itemUniqueNo)), inventory],
        _ when IsPartOfCase(inventory) => [inventory, InventoryType.COMMON_CASE],
        _ => [],
    };

    static bool IsPartOfCase(InventoryType type) => type is InventoryType.COMMON_CASE_CRY or InventoryType.COMMON_CASE_ELE or InventoryType.COMMON_CASE_BADST_RES;
}
