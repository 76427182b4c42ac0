/// <summary>
/// Checks the life of a SingletonBehaviour: creation on first access, replacement, release and
/// destruction. The instance is static and outlives a test, so Dispose clears it; otherwise the
/// next test would start with the old one.
/// </summary>
public class SingletonBehaviourTests : GameTest
{
    sealed class Sole : SingletonBehaviour<Sole>;

    public override void Dispose()
    {
        Sole.instance = null;
        base.Dispose();
    }

    [Fact]
    public void SingletonIsCreatedOnFirstUseAndAfterRelease()
    {
        Assert.False(Sole.hasInstance);
        var first = Sole.instance;
        Assert.Same(first, Sole.instance);
        Assert.Equal(("Sole", null), (first.Object.Name, first.Object.Scene));

        Sole.Release();
        // The release is complete after a frame, and the next access then creates a new instance.
        GameLoop.Step();
        Assert.False(first.Exists() || Sole.hasInstance);
        Assert.NotSame(first, Sole.instance);
    }

    [Fact]
    public void NewestSingletonReplacesPreviousOne()
    {
        var first = new SceneObject("first").Add<Sole>();
        var second = new SceneObject("second").Add<Sole>();
        GameLoop.Step();
        Assert.Same(second, Sole.instance);
        // The older component is destroyed, but the object that carried it remains.
        Assert.Equal((false, true), (first.Exists(), first.Object.Exists()));
    }

    [Fact]
    public void DestroyedSingletonIsNotReplaced()
    {
        var first = Sole.instance;
        first.Object.DestroyNow();
        Assert.False(Sole.hasInstance);
        // The reference to the destroyed instance is kept, so access after destruction does not
        // create a new object. This differs from Release, after which one is created.
        Assert.Same(first, Sole.instance);
    }
}
