using System.Reflection;
using System.Text;

namespace Engine.Tests.Objects;

public class StoredObjectTests : EngineTest
{
    [Bound]
    public sealed class Entry
    {
        [Bound] public string Name = "";
        [Bound] public Curve? Way;
    }

    [EffectPart]
    public sealed class Sample : Component
    {
        [Bound] public Spread Range = 3;
        [Bound] public Color[] Colors = [];
        [Bound] public List<Entry> Entries = [];
        [Bound] public WrapMode Wrap;
        [Bound] public SceneObject? Part;
        [Bound] public Sample? Other;
        [Bound] public Mesh? Mesh;
        [Bound] string? _none = "";
        public int Woken;

        public string? None => _none;
        public void Forget() => _none = null;
        protected override void OnCreate() => Woken = Entries.Count;
    }

    public StoredObjectTests() => Engine.Templates.AddComponents(Assembly.GetExecutingAssembly());

    static StoredObject Store(SceneObject thing) => StoredObject.Read("thing", StoredObject.Write(thing));

    [Fact]
    public void StoredObjectIsRestoredUnchanged()
    {
        var root = new SceneObject("root", isActive: false) { Tag = "tag", Layer = 4 };
        var child = new SceneObject("child", root) { Transform = { LocalPosition = new(1, 2, 3), LocalScale = new(2) } };
        var other = child.Add(new Sample { Enabled = false });
        var sample = root.Add(new Sample
        {
            Range = new(1, 2), Colors = [Color.White, Color.Rgb(0xFF0000, 0.5f)], Entries = [new() { Name = "a", Way = Curve.EaseOut }, new()],
            Wrap = WrapMode.PingPong, Part = child, Other = other, Mesh = Shapes.Floor,
        });
        sample.Forget();

        var built = Store(root).Create();
        Assert.False(built.Active);
        built.Active = true;
        var copy = built.Get<Sample>()!;
        Assert.Equal(("root", "tag", 4, 2), (built.Name, built.Tag, built.Layer, copy.Woken));
        Assert.Equal((new(1, 2), WrapMode.PingPong, null), (copy.Range, copy.Wrap, copy.None));
        Assert.Equal(sample.Colors, copy.Colors);
        Assert.Equal(("a", Curve.EaseOut.At(0.3f)), (copy.Entries[0].Name, copy.Entries[0].Way!.At(0.3f)));
        Assert.Same(built.Children[0], copy.Part);
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(2)), (copy.Part!.Transform.LocalPosition, copy.Part.Transform.LocalScale));
        Assert.Equal((copy.Part.Get<Sample>(), false), (copy.Other, copy.Other!.Enabled));
        Assert.Equal(Shapes.Floor.Indices, copy.Mesh!.Indices);
    }

    [Fact]
    public void InvalidDataAndOutsideReferencesAreRefused()
    {
        Assert.Throws<InvalidDataException>(() => StoredObject.Read("x", [1, 2, 3, 4, 5]));
        Assert.Throws<InvalidDataException>(() => Store(new SceneObject("a").Add(new Sample { Part = new SceneObject("b") }).Object));
    }

    [Fact]
    public void EffectsContainNoOtherComponents()
    {
        Assert.Throws<InvalidDataException>(() => Store(new SceneObject("a").Add(new Camera()).Object));
        // A changed server can write any name into the file.
        var file = Encoding.Latin1.GetString(StoredObject.Write(new SceneObject("a").Add(new Sample()).Object));
        var forged = StoredObject.Read("x", Encoding.Latin1.GetBytes(file.Replace(nameof(Sample), nameof(Camera))));
        Assert.Contains(nameof(Camera), Assert.Throws<InvalidDataException>(() => forged.Create()).Message);
    }
}
