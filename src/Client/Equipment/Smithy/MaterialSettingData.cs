using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Materials that a recipe needs, the player's items for each row of the recipe, and the items that the player has selected.
/// </summary>
/// <param name="rows">Item ID, amount and required upgrade level of each row; the item ID is 0 in an empty row.</param>
/// <param name="target">Item to improve, which is never used as a material.</param>
/// <param name="inventory">The player's items.</param>
public abstract class MaterialSettingData((int itemNo, int count, int level)[] rows, Bag target, InventoryDataController inventory)
{
    readonly List<Bag>[] _materials = Array.ConvertAll(rows, row => row.itemNo > 0 && row.count > 0
        ? RecipeUtil.GetMaterialItems(row.itemNo, row.level, inventory, target.itemUniqueNo) : []);

    public Bag targetItem => target;

    /// <summary>
    /// Rows of materials in which the player must pick each single item. A row that needs three items appears three times.
    /// </summary>
    public IEnumerable<int> ChosenRows => Enumerable.Range(0, rows.Length).Where(IsChosen).SelectMany(row => Enumerable.Repeat(row, rows[row].count));

    public List<Bag> GetMaterialList(int index) => _materials[index];

    public int GetMaterialCount(int index) => _materials[index].Sum(item => item.itemCount);

    /// <summary>Required upgrade level of the material in a row of the recipe.</summary>
    public int GetNeededLevel(int index) => rows[index].level;

    /// <summary>
    /// Text that tells why some of the player's items do not count as material for a row of the recipe; null if all of them count.
    /// </summary>
    public string? WhyNotCounted(int index) => GlobalResources.instance.itemData.Find(rows[index].itemNo) is { } material
        ? RecipeUtil.WhyNotCounted(material, rows[index].level, _materials[index], inventory, target.itemUniqueNo) : null;

    /// <summary>
    /// Whether the player has enough materials for all rows of the recipe. If several rows need the same item, they share the player's
    /// amount.
    /// </summary>
    public bool DoCanEvolution() => Enumerable.Range(0, rows.Length).Where(IsUsed).GroupBy(row => rows[row].itemNo)
        .All(same => GetMaterialCount(same.First()) >= same.Sum(row => rows[row].count));

    /// <summary>
    /// Stores the player's selection and adds the materials that need no selection. Returns false if there are not enough.
    /// </summary>
    public bool SetChosen(List<Bag> picked)
    {
        List<(Bag item, int count)> chosen = [.. picked.Select(item => (item, 1))];
        foreach (var same in Enumerable.Range(0, rows.Length).Where(row => IsUsed(row) && !IsChosen(row)).GroupBy(row => rows[row].itemNo))
        {
            var need = same.Sum(row => rows[row].count);
            foreach (var item in _materials[same.First()].TakeWhile(_ => need > 0))
            {
                chosen.Add((item, Math.Min(need, item.itemCount)));
                need -= item.itemCount;
            }
            if (need > 0)
                return false;
        }
        Set(chosen);
        return true;
    }

    protected abstract void Set(List<(Bag item, int count)> chosen);

    bool IsUsed(int row) => rows[row] is { itemNo: > 0, count: > 0 };

    bool IsChosen(int row) => IsUsed(row) && GlobalResources.instance.itemData.Find(rows[row].itemNo) is { isWeapon: true } or { isArmor: true };
}
