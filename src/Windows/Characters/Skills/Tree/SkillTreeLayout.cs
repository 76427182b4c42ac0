using static SkillTreeCorrelationDiagram;

/// <summary>
/// Arranges the nodes of a skill tree on a grid. The first successor of a node stands in the same row, all others below, and no connection
/// crosses a node.
/// </summary>
public sealed class SkillTreeLayout
{
    /// <summary>Marks an empty position in a column.</summary>
    public const int spacerIndex = -1;

    readonly SkillTreeCorrelationDiagram diagram;
    readonly List<Address> grid;
    readonly HashSet<Key> doneKeyList = [];
    readonly List<Key> way = [];

    public SkillTreeLayout(SkillTreeData data)
    {
        diagram = data.diagram;
        foreach (var (category, layers) in data.treeContentsListDic)
            layoutDic[category] = layers.ConvertAll(_ => new List<int>());
        grid = [.. layoutDic.SelectMany(category => category.Value.Select((_, layer) => new Address(category.Key, layer)))];
        foreach (var root in data.keys.Where(key => key.layer == 0 && key.category == layoutDic.Keys.First()))
            PlacementLayout([root], root, GetHeaderIndex(root, root, 0));
    }

    readonly record struct Address(int category, int layer);

    /// <summary>Nodes in each layer of a category, from top to bottom.</summary>
    public SortedDictionary<int, List<List<int>>> layoutDic { get; } = [];

    List<int> this[Address column] => layoutDic[column.category][column.layer];

    static Address ColumnOf(Key key) => new(key.category, key.layer);

    IEnumerable<Address> RightOf(Key key) => grid.Skip(grid.IndexOf(ColumnOf(key)) + 1);

    void PlacementLayout(List<Key> keyList, Key parentKey, int headerIndex)
    {
        foreach (var key in keyList)
        {
            if (way.Contains(key))
                continue;
            if (key != keyList[0])
                headerIndex = GetHeaderIndex(key, parentKey, headerIndex);
            if (key != parentKey)
            {
                foreach (var passed in RightOf(parentKey).TakeWhile(column => column != ColumnOf(key)))
                    RegistSpacer(this[passed], headerIndex + 1);
            }
            RegistKey(key, headerIndex);
            way.Add(key);
            PlacementLayout(diagram.GetTransition(key)?.nextList ?? [], key, headerIndex);
            way.Remove(key);
        }
    }

    /// <summary>
    /// Finds the first free row, at or below the given one, with room for the node, its successors and the connections between them.
    /// </summary>
    int GetHeaderIndex(Key targetKey, Key parentKey, int startHeaderIndex)
    {
        var line = CreateAllHorizontalList(targetKey, parentKey);
        var index = Math.Max(startHeaderIndex, this[ColumnOf(targetKey)].Count);
        for (var i = 0; i < line.Count && !doneKeyList.Contains(line[i]); i++)
        {
            if (this[ColumnOf(line[i])].Count > index)
            {
                index++;
                i = -1;
            }
        }
        return index;
    }

    /// <summary>
    /// Positions in a row, one for each column after the parent up to the node's last successor. Columns without a node have <see
    /// cref="spacerIndex"/>.
    /// </summary>
    List<Key> CreateAllHorizontalList(Key targetKey, Key parentKey)
    {
        var chain = diagram.GetHorizontalChildKeyList(targetKey);
        var line = new List<Key>();
        if (chain.Count == 0 && targetKey == parentKey)
            return line;
        var last = chain.Count > 0 ? chain[^1] : targetKey;
        foreach (var column in RightOf(parentKey))
        {
            var at = chain.FindIndex(next => ColumnOf(next) == column);
            var key = column == ColumnOf(targetKey) ? targetKey : at >= 0 ? chain[at] : new(column.category, column.layer, spacerIndex);
            line.Add(key);
            if (key == last)
                break;
        }
        return line;
    }

    void RegistKey(Key key, int headerIndex)
    {
        if (!doneKeyList.Add(key))
            return;
        RegistSpacer(this[ColumnOf(key)], headerIndex);
        this[ColumnOf(key)].Add(key.arrayIndex);
    }

    static void RegistSpacer(List<int> column, int count)
    {
        while (column.Count < count)
            column.Add(spacerIndex);
    }
}
