public class SceneObjectUtilityTests : GameTest
{
    readonly SceneObject root, a, a1;

    public SceneObjectUtilityTests()
    {
        root = new("root");
        a = new("a", root);
        a1 = new("a1", a);
        _ = new SceneObject("b", root);
    }

    [Fact]
    public void SwitchingOffTouchesOnlyTheRootAndSwitchingOnEverything()
    {
        CommonUtilBase.SetActiveRecursively(root, false);
        Assert.True(a.Active);

        a.Active = false;
        a1.Active = false;
        var hidden = new SceneObject("hidden", isActive: false);
        root.SetParent(hidden);
        CommonUtilBase.SetActiveRecursively(root, true);
        Assert.True(root.Active && a.Active && a1.Active);
        Assert.False(a1.ActiveInHierarchy);
    }

    [Fact]
    public void RenderersCollidersAndLayersOfTheRootItselfAreLeftOut()
    {
        var own = root.Add<MeshRenderer>();
        var below = a1.Add<MeshRenderer>();
        var wall = root.Add<BoxCollider>();
        var gate = a.Add<BoxCollider>();
        CommonUtilBase.ColliderChange(root, false);
        Assert.Equal((true, false, true), (wall.Enabled, gate.Enabled, below.Enabled));
        CommonUtilBase.RenderChange(root, false);
        Assert.True(own.Enabled);
        Assert.False(below.Enabled);

        root.Layer = 5;
        Assert.False(CommonUtilBase.HasLayer(root, 5));
        a1.Layer = 5;
        Assert.True(CommonUtilBase.HasLayer(root, 5));
    }

    [Fact]
    public void ActionsWalkFromTheLastChildAndUpToTheRoot()
    {
        var seen = new List<string>();
        CommonApiBase.DoActionRecursivelyChildren(t => seen.Add(t.Object.Name), root.Transform);
        CommonApiBase.DoActionRecursivelyParent(t => seen.Add(t.Object.Name), a1.Transform);
        Assert.Equal(["b", "a", "a1", "a", "root"], seen);
    }
}
