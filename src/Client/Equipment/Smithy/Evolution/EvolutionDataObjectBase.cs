using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Base class for the data of evolution windows: the player's items that can currently be turned into better ones, by inventory, and the
/// player's money.
/// </summary>
public abstract class EvolutionDataObjectBase(params InventoryType[] inventories) : IGrowthData
{
    readonly Dictionary<InventoryType, List<Bag>> _canEvoItems = inventories.ToDictionary(type => type, _ => new List<Bag>());

    public InventoryType[] Inventories => inventories;
    public InventoryDataController InventoryController { get; } = new(inventories);
    public ConsumableEquipChecker EquipChecker => InventoryController.EquipChecker;
    public long MyMoney { get; private set; }

    /// <summary>Number of items that can be turned into better ones.</summary>
    public int EvolutionTargetNum => _canEvoItems.Values.Sum(items => items.Count);

    /// <summary>First inventory that contains a suitable item. If there is none, the first inventory of the list.</summary>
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

    /// <summary>Updates the suitable items after the inventories have changed.</summary>
    public void CreateEvolutionDic()
    {
        foreach (var type in inventories)
            _canEvoItems[type] = InventoryController.Search(item => item.itemElement is not null && IsTarget(item), type) ?? [];
    }

    public IReadOnlyDictionary<InventoryType, List<Bag>> GetCanEvoItemDic() => _canEvoItems;

    public List<Bag> GetCanEvoItemList(InventoryType type) => _canEvoItems[type];

    List<Bag> IGrowthData.GetTargetItemList(InventoryType type) => GetCanEvoItemList(type);

    /// <summary>
    /// All recipes for an item, including those that are still locked for the player. Windows select the first one, so products for the
    /// player's job come first.
    /// </summary>
    public virtual List<ClientRecipesElement> CheckActiveRecipeAll(int keyItemNo) =>
        [.. RecipeUtil.CheckActiveRecipeAll(keyItemNo).OrderByDescending(RecipeUtil.IsForOwnJob)];

    public virtual bool CheckEvolution(ClientRecipesElement? recipe, Bag item) => RecipeUtil.CheckEvolution(recipe, item);

    /// <summary>Requests the inventories again that an evolution may have changed.</summary>
    public virtual IEnumerator Update_EvolutionAfter(InventoryType targetInventory, Bag targetItem) => Reload(PlacesOf(targetInventory, targetItem));

    /// <summary>
    /// Updates the shortcut bar and quests after the bag has changed. If required, also updates the appearance of the player's own
    /// character.
    /// </summary>
    public IEnumerator UpdateEnvironmentTask(bool isAvatarUpdate)
    {
        yield return InventoryController.TellChanges();
        if (ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.ShortcutSkillLearningCheck([.. InventoryController.ItemList(InventoryType.BAG) ?? []], EquipChecker.EquipList));
        if (isAvatarUpdate)
            yield return NetManager.inst.AvatarUpdate(PlayerController.inst);
    }

    public void Dispose() => InventoryController.Dispose();

    /// <summary>Whether the player can currently use any recipe for an item.</summary>
    protected virtual bool IsTarget(Bag item) => item.itemElement is { isWeapon: true } or { isArmor: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item));

    /// <summary>Requests everything again that a change may have affected: the items in use, the inventories and the money.</summary>
    protected IEnumerator Reload(params InventoryType[] changed)
    {
        yield return EquipChecker.Initialize();
        yield return InventoryController.Load([.. changed, InventoryType.BAG, InventoryType.GARAGE]);
        yield return LoadMoney();
        CreateEvolutionDic();
    }

    /// <summary>
    /// All inventories that list an item of the common case: the rune, element or protection case that contains the item, and finally the
    /// common case itself. Empty for other items.
    /// </summary>
    InventoryType[] PlacesOf(InventoryType inventory, Bag item) => inventory switch
    {
        InventoryType.COMMON_CASE => [.. inventories.Where(type => IsPartOfCase(type) && InventoryController.CheckHave(type, item.itemUniqueNo)), inventory],
        _ when IsPartOfCase(inventory) => [inventory, InventoryType.COMMON_CASE],
        _ => [],
    };

    static bool IsPartOfCase(InventoryType type) => type is InventoryType.COMMON_CASE_CRY or InventoryType.COMMON_CASE_ELE or InventoryType.COMMON_CASE_BADST_RES;
}
