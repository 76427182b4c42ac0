/*
 * Checks EffectsStep, which turns effects written as XML into stored objects. An effect can use
 * colours from the theme and named blocks as shortcuts for longer nodes. The tests write these
 * files to a temporary folder, build them, and create the object from the result to look at its
 * parts or to run it in the game loop. Errors are looked for in the log.
 */
using ContentTool.Build;
using ContentTool.Effects;

namespace ContentTool.Tests.Effects;

[Collection("engine")]
public sealed class EffectsStepTests : IDisposable
{
    const string Theme = """<Theme><colors fireL="#FF0000"/></Theme>""";
    /// <summary>
    /// "of" is a parameter with the default "fire", so {of}L becomes fireL, the colour in the
    /// theme. An effect that contains Burst gets this particle system, with its own attributes
    /// added to those given here.
    /// </summary>
    const string Blocks = """<Blocks><Burst of="fire"><Node.ParticleSystem materials="Effect Add" burst="3" colors="{of}L|{of}L/0"/></Burst></Blocks>""";

    readonly string _folder = Directory.CreateTempSubdirectory("effects").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// An empty error text stands for an effect that must build. In the other cases the build must
    /// fail with this message.
    /// </summary>
    [Theory]
    [InlineData("<Burst mesh='floor' startSize='1 2'/>", "")]
    [InlineData("<Node>\n<Burst brust='4'/></Node>", "effects/hit/a.xml(2): error: 'Burst' has no field 'brust'.")]
    [InlineData("<Burst mesh='flor'/>", "effects/hit/a.xml(1): error: mesh: 'flor' does not fit: the name of a mesh.")]
    [InlineData("<Burst materials='Effect:effect/gone'/>", "effects/hit/a.xml(1): error: materials: There is no picture 'effect/gone'.")]
    [InlineData("<Node.Camera/>", "effects/hit/a.xml: error: An effect cannot contain a Camera.")]
    public void EffectIsBuiltOrItsErrorIsReported(string text, string error)
    {
        Write("effects/theme.xml", Theme);
        Write("effects/blocks/a.xml", Blocks);
        Write("effects/hit/a.xml", text);
        Assert.True(error.Length == 0 == Build(), _log.ToString());
        Assert.Contains(error, _log.ToString());
        if (error.Length > 0)
            return;

        var effect = StoredObject.Read("a", File.ReadAllBytes(Path.Combine(_folder, "baked/assets/effect/hit/a.object"))).Create();
        var system = effect.Get<ParticleSystem>()!;
        // Effects are created inactive. The burst of 3 and the two colours come from the block,
        // the start size from the effect itself.
        Assert.Equal((false, 3, new Spread(1, 2), 2), (effect.Active, system.Burst, system.StartSize, system.Colors.Length));
        Assert.Equal(("Effect Add", 4), (system.SharedMaterial!.Shader, system.Mesh!.VertexCount));
        effect.DestroyNow();

        // Without its source, the stored object must disappear in the next build.
        File.Delete(Path.Combine(_folder, "effects/hit/a.xml"));
        Assert.True(Build());
        Assert.Empty(Directory.GetFiles(Path.Combine(_folder, "baked/assets/effect"), "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void EffectFadesAndMovesItsTextureAlongCurves()
    {
        // A curve lists times and values in turn. "0 1 2 0" fades from 1 at time 0 to 0 at time 2,
        // and "0 0 1 0.5" moves the texture to 0.5 by time 1.
        Write("effects/hit/a.xml", """
            <Node.MeshRenderer.AlphaAnimationController.UVAnimationController mesh="floor" materials="Effect" fadeCurve="0 1 2 0">
              <uVAnimationClips><clip material="Effect" fadeCurve_U="0 0 1 0.5"/></uVAnimationClips>
            </Node.MeshRenderer.AlphaAnimationController.UVAnimationController>
            """);
        Assert.True(Build(), _log.ToString());
        var effect = StoredObject.Read("a", File.ReadAllBytes(Path.Combine(_folder, "baked/assets/effect/hit/a.object"))).Create();
        // The controllers need an active object, and stored effects start inactive.
        effect.Active = true;
        GameLoop.Step(1);
        GameLoop.Step(1);
        var look = effect.Get<MeshRenderer>()!.SharedMaterial!;
        // After two steps of 1 the time is 2: the fade has reached 0, and the offset has stayed at
        // the last value of its curve.
        Assert.Equal((0, 0.5f), (look.Get("_TintColor").W, look.GetPlacement().Offset.X));
        effect.DestroyNow();
    }

    bool Build() => new ContentBuild(_folder, Path.Combine(_folder, "baked"), _log).Run([new EffectsStep()]);

    void Write(string file, string text)
    {
        var path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
