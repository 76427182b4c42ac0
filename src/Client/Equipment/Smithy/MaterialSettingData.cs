using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>What a recipe asks for, what the player has for each row of it, and what was chosen.</summary>
/// <param name="rows">The item of each row, how many, and how far it must have been upgraded; no item in an empty row.</param>
/// <param name="target">What is made better, which never serves as a material.</param>
/// <param name="inventory">The own things.</param>
public abstract class MaterialSettingData((int itemNo, int count, int level)[] rows, Bag target, InventoryDataController inventory)
{
    readonly List<Bag>[] _materials = Array.ConvertAll(rows, row => row.itemNo > 0 && row.count > 0
        ? RecipeUtil.GetMaterialItems(row.itemNo, row.level, inventory, target.itemUniqueNo) : []);

    public Bag targetItem => target;

    /// <summary>The rows in which the player picks each piece himself, once for each piece.</summary>
    public IEnumerable<int> ChosenRows => Enumerable.Range(0, rows.Length).Where(IsChosen).SelectMany(row => Enumerable.Repeat(row, rows[row].count));

    public List<Bag> GetMaterialList(int index) => _materials[index];

    public int GetMaterialCount(int index) => _materials[index].Sum(item => item.itemCount);

    /// <summary>How far what goes into a row must have been upgraded.</summary>
    public int GetNeededLevel(int index) => rows[index].level;

    /// <summary>Says why some of a row's material does not count, though the player has it; none when all of it does.</summary>
    public string? WhyNotCounted(int index) => GlobalResources.instance.itemData.Find(rows[index].itemNo) is { } material
        ? RecipeUtil.WhyNotCounted(material, rows[index].level, _materials[index], inventory, target.itemUniqueNo) : null;

    /// <summary>Whether there is enough of everything. Rows of the same item share what there is of it.</summary>
    public bool DoCanEvolution() => Enumerable.Range(0, rows.Length).Where(IsUsed).GroupBy(row => rows[row].itemNo)
        .All(same => GetMaterialCount(same.First()) >= same.Sum(row => rows[row].count));

    /// <summary>Goes on with what the player picked, and adds what nobody has to pick. False when that is too little.</summary>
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
