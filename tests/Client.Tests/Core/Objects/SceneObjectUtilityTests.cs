/// <summary>
/// Checks helpers that act on a whole tree of objects, and above all where they treat the root
/// differently from what is below it. The tests share a tree in which root holds a and b, and a
/// holds a1, so a1 shows whether a helper reaches deeper than direct children.
/// </summary>
public class SceneObjectUtilityTests : GameTest
{
    readonly SceneObject _root, _a, _a1;

    public SceneObjectUtilityTests()
    {
        _root = new("root");
        _a = new("a", _root);
        _a1 = new("a1", _a);
        _ = new SceneObject("b", _root);
    }

    [Fact]
    public void DeactivationAffectsOnlyRootButActivationAffectsAllChildren()
    {
        CommonUtilBase.SetActiveRecursively(_root, false);
        // The child's own flag is untouched, though its root is now inactive.
        Assert.True(_a.Active);

        _a.Active = false;
        _a1.Active = false;
        var hidden = new SceneObject("hidden", isActive: false);
        // Under an inactive parent the three flags become true while a1 still does not count as
        // active in the hierarchy.
        _root.SetParent(hidden);
        CommonUtilBase.SetActiveRecursively(_root, true);
        Assert.True(_root.Active && _a.Active && _a1.Active);
        Assert.False(_a1.ActiveInHierarchy);
    }

    [Fact]
    public void RendererColliderAndLayerFunctionsSkipRootObject()
    {
        var own = _root.Add<MeshRenderer>();
        var below = _a1.Add<MeshRenderer>();
        var wall = _root.Add<BoxCollider>();
        var gate = _a.Add<BoxCollider>();
        CommonUtilBase.ColliderChange(_root, false);
        // The renderer below the root stays on, as this call changes colliders alone.
        Assert.Equal((true, false, true), (wall.Enabled, gate.Enabled, below.Enabled));
        CommonUtilBase.RenderChange(_root, false);
        Assert.True(own.Enabled);
        Assert.False(below.Enabled);

        _root.Layer = 5;
        Assert.False(CommonUtilBase.HasLayer(_root, 5));
        _a1.Layer = 5;
        Assert.True(CommonUtilBase.HasLayer(_root, 5));
    }

    [Fact]
    public void RecursiveActionsVisitChildrenFromLastAndParentsUpToRoot()
    {
        var seen = new List<string>();
        CommonApiBase.DoActionRecursivelyChildren(t => seen.Add(t.Object.Name), _root.Transform);
        CommonApiBase.DoActionRecursivelyParent(t => seen.Add(t.Object.Name), _a1.Transform);
        // Neither walk visits its starting object: the first leaves out root, the second a1.
        Assert.Equal(["b", "a", "a1", "a", "root"], seen);
    }
}
