/// <summary>Arranges the nodes of a skill tree in columns: categories side by side, each with its layers.</summary>
public sealed class SkillTreeNodeCanvas : Component
{
    readonly Dictionary<int, SceneObject> categoryRoots = [];
    readonly Dictionary<(int, int), SceneObject> layerRoots = [];

    [Bound] SkillTreeNode skillTreeNodeTemplate = null!;
    [Bound] HorizontalGroup layoutGroup = null!;
    [Bound] ToggleGroup toggleGroup = null!;
    [Bound] HorizontalGroup originCategoryLayoutGroup = null!;
    [Bound] GridGroup originLayerLayoutGroup = null!;

    /// <summary>Sets the gaps between nodes. Call it before any node is created.</summary>
    public void SetSpacing(Vector2 spacing)
    {
        layoutGroup.Spacing = spacing.X;
        originCategoryLayoutGroup.Spacing = spacing.X;
        originLayerLayoutGroup.Spacing = new(0, spacing.Y);
    }

    public SkillTreeNode CreateNode(int category, int layer)
    {
        var node = skillTreeNodeTemplate.AddCopy(LayerOf(category, layer));
        node.SetToggleGroup(toggleGroup);
        return node;
    }

    /// <summary>Adds an empty space where a node would be.</summary>
    public void CreateSpacer(int category, int layer) => _ = new SceneObject("Spacer", LayerOf(category, layer), isUi: true);

    public void UnsetSelection() => toggleGroup.SwitchAllOff();

    public void Clear()
    {
        foreach (var category in categoryRoots.Values)
            category.Destroy();
        categoryRoots.Clear();
        layerRoots.Clear();
    }

    SceneObject LayerOf(int category, int layer)
    {
        if (!categoryRoots.TryGetValue(category, out var root))
        {
            root = originCategoryLayoutGroup.AddCopy().Object;
            categoryRoots[category] = root;
        }
        if (!layerRoots.TryGetValue((category, layer), out var column))
        {
            column = originLayerLayoutGroup.AddCopy(root).Object;
            layerRoots[(category, layer)] = column;
        }
        return column;
    }
}
