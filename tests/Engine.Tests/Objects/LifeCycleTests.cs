namespace Engine.Tests.Objects;

public class LifeCycleTests : EngineTest
{
    static readonly List<string> Calls = [];

    public LifeCycleTests() => Calls.Clear();

    class Probe : Component
    {
        protected override void OnCreate() => Calls.Add("create");
        protected override void OnEnable() => Calls.Add("enable");
        protected override void OnStart() => Calls.Add("start");
        protected override void OnUpdate() => Calls.Add("update");
        protected override void OnLateUpdate() => Calls.Add("late");
        protected override void OnDisable() => Calls.Add("disable");
        protected override void OnDestroy() => Calls.Add("destroy");
    }

    [HookOrder(Update = -5)]
    sealed class Early : Component
    {
        protected override void OnUpdate() => Calls.Add("early");
    }

    sealed class Faulty : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken");
    }

    sealed class Heir : Component
    {
        protected override void OnDestroy() => new SceneObject("heir").Add<Probe>();
    }

    sealed class Sloppy : Component
    {
        protected override void OnCreate() => AtEnd(() => throw new InvalidOperationException("broken"));
    }

    [Fact]
    public void GameShutdownContinuesAfterError()
    {
        new SceneObject("bad").Add<Sloppy>();
        new SceneObject("good").Add<Probe>();
        GameLoop.Reset();
        Assert.Equal(["create", "enable", "disable", "destroy"], Calls);
    }

    [Fact]
    public void ObjectsCreatedDuringShutdownAreDestroyed()
    {
        new SceneObject("parent").Add<Heir>();
        GameLoop.Reset();
        Assert.Equal(["create", "enable", "disable", "destroy"], Calls);
    }

    [Fact]
    public void ComponentHooksRunInDefinedOrder()
    {
        var thing = new SceneObject("thing");
        thing.Add<Probe>();
        Assert.Equal(["create", "enable"], Calls);
        thing.Add<Early>();
        GameLoop.Step();
        thing.Destroy();
        Assert.True(thing.Exists());
        GameLoop.Step();
        Assert.False(thing.Exists());
        Assert.Equal(["create", "enable", "start", "early", "update", "late", "early", "update", "late", "disable", "destroy"], Calls);
    }

    [Fact]
    public void InactiveObjectIsInitialisedOnFirstActivation()
    {
        var parent = new SceneObject("parent", isActive: false);
        var probe = new SceneObject("child", parent).Add<Probe>();
        GameLoop.Step();
        Assert.Empty(Calls);
        parent.Active = true;
        probe.Enabled = false;
        GameLoop.Step();
        probe.Enabled = true;
        GameLoop.Step();
        Assert.Equal(["create", "enable", "disable", "enable", "start", "update", "late"], Calls);
    }

    [Fact]
    public void ErrorInComponentDoesNotStopOthers()
    {
        new SceneObject("bad").Add<Faulty>();
        new SceneObject("good").Add<Probe>();
        GameLoop.Step();
        Assert.Contains("update", Calls);
        Assert.Contains(Logged, l => l.Level == LogLevel.Error && l.Text.Contains("Faulty on 'bad'"));
    }

    sealed class Holder : Component
    {
        [Bound] public Probe Inner = null!;
        [Bound] public SceneObject Outside = null!;
        [Bound] public List<SceneObject> Parts = [];
        public int Runtime;
    }

    [Fact]
    public void CopiedObjectReferencesItsOwnParts()
    {
        var outside = new SceneObject("outside");
        var template = new SceneObject("template", isActive: false);
        var inner = new SceneObject("inner", template);
        var holder = template.Add<Holder>();
        holder.Inner = inner.Add<Probe>();
        holder.Outside = outside;
        holder.Parts = [inner, outside];
        holder.Runtime = 7;
        template.Transform.LocalPosition = new(1, 2, 3);

        var copy = template.Clone(outside);
        var twin = copy.Get<Holder>()!;

        Assert.False(copy.Active);
        Assert.Empty(Calls);
        Assert.Same(copy.Find("inner")!.Get<Probe>(), twin.Inner);
        Assert.Same(outside, twin.Outside);
        Assert.Equal([copy.Find("inner")!, outside], twin.Parts);
        Assert.Equal(0, twin.Runtime);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.LocalPosition);
    }

    [Fact]
    public void SceneChangeKeepsOnlyPersistentObjects()
    {
        Scenes.Define("first", () => new SceneObject("a"));
        Scenes.Define("second", () => new SceneObject("b"));
        Scenes.Load("first");
        GameLoop.Step();
        var kept = new SceneObject("kept");
        kept.KeepAcrossScenes();
        var load = Scenes.Load("second");
        GameLoop.Step();
        Assert.True(load.IsDone);
        Assert.True(kept.Exists());
        Assert.Null(Scenes.Find("a"));
        Assert.NotNull(Scenes.Find("b"));
    }
}
