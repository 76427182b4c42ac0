/// <summary>
/// Tests how effects are loaded from files, copied, placed, timed and removed. The constructor
/// writes two effect files into a temporary folder, points the program folder there and fills the
/// shared effect table; Dispose undoes this. Loading runs as a task that needs game steps, so most
/// tests load a template first and then ask the manager for copies. The last test uses the template
/// cache alone, without files.
/// </summary>
public class EffectManagerTests : FieldTest
{
    /// <summary>
    /// The former program folder is read before the constructor body replaces it, so that Dispose
    /// can restore it.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("effects").FullName, _before = ProgramFiles.Folder;

    public EffectManagerTests()
    {
        ProgramFiles.Folder = Path.Combine(_folder, "program");
        Write("hit/blade");
        Write("sys/ring");
        // NONE and LOST have table rows but no file, which gives one ordinary and one system
        // effect that cannot be loaded.
        Assert.True(GlobalResources.instance.effectData.Create(TableFile.Write([Row("HIT", "hit", "blade"), Row("NONE", "hit", "none"),
            Row("RING", "sys", "ring", isSystem: true), Row("LOST", "sys", "lost", isSystem: true)])));
        SceneManager.inst.graphicConfig.quality_Effect = GraphicConfig.QualityType.Middle;
    }

    static EffectManager Effects => SceneManager.effectManager;

    public override void Dispose()
    {
        GlobalResources.instance.effectData.Clear();
        base.Dispose();
        // The path is restored before the temporary folder is deleted, so the global setting does
        // not keep pointing into a removed folder.
        ProgramFiles.Folder = _before;
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Stores an inactive object as an effect file and destroys the object at once, so that only
    /// the file remains. Its turn of 90 degrees and its simulation speed of 1.5 show up in later
    /// expectations.
    /// </summary>
    void Write(string path)
    {
        var thing = new SceneObject(path, isActive: false) { Transform = { LocalAngles = new(0, 90, 0) } };
        thing.Add(new ParticleSystem { SimulationSpeed = 1.5f });
        var file = Path.Combine(_folder, "assets/effect", path + ".object");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, StoredObject.Write(thing));
        thing.DestroyNow();
    }

    /// <summary>
    /// Builds one binary table row. The order of the writes is the record's layout: three strings
    /// with short lengths, six flags with the system flag in fourth place, then a vector.
    /// </summary>
    static byte[] Row(string id, string directory, string file, bool isSystem = false)
    {
        using var row = new BinaryStreamWriter();
        Array.ForEach([id, directory, file], text => row.Write(text, isLongLen: false));
        Array.ForEach([false, false, false, isSystem, false, false], row.WriteBool);
        row.Write(new Vector3());
        return row.ToBytes();
    }

    static void Load(string id) => Run(Effects.LoadEffectResource(GlobalResources.instance.effectData.Find(id), isResident: false));

    /// <summary>
    /// Steps the game until the task is done, for at most 200 steps or 2 seconds, so a task that
    /// hangs cannot block the test run. A null task returns at once.
    /// </summary>
    static void Run(TaskHandle? task)
    {
        for (var i = 0; i < 200 && task is { IsDone: false }; i++)
            GameLoop.Step(0.01);
    }

    [Fact]
    public void EffectIsShownFromItsDelayUntilItsEnd()
    {
        Load("HIT");
        var effect = Effects.GetEffectObject("HIT", 2, 0.5f, 1)!;
        var kept = Effects.GetEffectObject("HIT", 2, 0.5f, 2)!;
        kept.autoDestroy = false;
        // The requested speed multiplies the stored 1.5, giving 1.5 for factor 1 and 3 for factor
        // 2.
        Assert.Equal((1.5f, 3), (effect.particles[0].SimulationSpeed, kept.particles[0].SimulationSpeed));
        // Stopping scaled time shows that delay and lifetime run on unscaled time. The effect
        // appears at 0.5 seconds and ends at 2.5, so it is checked at 0.4, 0.6, 2.4 and 2.6.
        Clock.Scale = 0;
        GameLoop.Step(0.4);
        Assert.False(effect.Object.Active);
        GameLoop.Step(0.2);
        Assert.True(effect.Object.Active);
        GameLoop.Step(1.8);
        Assert.True(effect.Exists());
        GameLoop.Step(0.2);
        Assert.Equal((false, true), (effect.Exists(), kept.Exists()));
        Effects.Reset();
        GameLoop.Step();
        Assert.False(kept.Exists());
    }

    [Fact]
    public void UnloadedEffectAppearsOnSecondRequest()
    {
        // The first request finds no template and returns null, but it starts the loading, so a
        // request one step later succeeds.
        Assert.Null(Effects.GetEffectObject("HIT"));
        GameLoop.Step();
        Assert.NotNull(Effects.GetEffectObject("HIT"));
        Assert.Null(Effects.GetEffectObject("UNKNOWN"));
        SceneManager.inst.graphicConfig.quality_Effect = GraphicConfig.QualityType.High;
        Assert.Null(Effects.GetEffectObject("NONE"));
    }

    [Fact]
    public void SimultaneousEffectRequestsShareOneTemplate()
    {
        var element = GlobalResources.instance.effectData.Find("HIT");
        var got = new List<SceneObject?>();
        // Both loads start before any step is run, so the second meets an unfinished first one.
        // Each callback must still be called, with the same template.
        Effects.StartTask(Effects.LoadEffectResource(got.Add, element, isResident: false));
        Run(Effects.StartTask(Effects.LoadEffectResource(got.Add, element, isResident: true)));
        Assert.Equal(2, got.Count);
        Assert.NotNull(got[0]);
        Assert.Same(got[0], got[1]);
        // The variable starts with an object, so null at the end proves that the callback ran and
        // reported the failure.
        EffectController? none = new();
        Run(Effects.StartEffect(effect => none = effect, "NONE", 1));
        Assert.Null(none);
    }

    [Fact]
    public void EffectCanBeLoadedAfterInterruptedLoading()
    {
        // The load is stopped before it can finish. The next load of the same effect must start
        // afresh instead of waiting for the stopped one.
        Effects.LoadEffectResource(GlobalResources.instance.effectData.Find("HIT"), isResident: false)!.Stop();
        Load("HIT");
        Assert.NotNull(Effects.GetEffectObject("HIT"));
    }

    [Fact]
    public void AttachedEffectFollowsItsCharacter()
    {
        Load("HIT");
        own.Transform.Position = new(3, 0, 0);
        var effect = Effects.MakeEffect("HIT", own.Object, new(0, 1.7f, 0), Quaternion.Identity, 5, 0, 1)!;
        var free = Effects.MakeEffect("HIT", new(1, 2, 3), Angles.Yaw(90), null)!;
        GameLoop.Step();
        own.Transform.Position = new(4, 0, 0);
        own.Transform.Rotation = Angles.Yaw(180);
        GameLoop.Step(0.001);
        Assert.Equal(own.Transform.Position + new Vector3(0, 1.7f, 0), effect.Transform.Position);
        // The owner's 180 degrees and the stored 90 add up to 270. For the free effect, the
        // requested 90 and the stored 90 give 180.
        Assert.Equal(270, effect.Transform.WorldAngles.Y, 0.1f);
        Assert.Equal((new Vector3(1, 2, 3), 180), (free.Transform.Position, MathF.Round(free.Transform.WorldAngles.Y)));
    }

    [Fact]
    public void EffectEndsWithItsOwnerOrStatusEffect()
    {
        Load("HIT");
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, default);
        monster.m_condition_manager.SetCondition(new() { stun_restTime = 9, poison_restTime = 9 });
        // Both effects get 99 seconds, so their time cannot be what ends them here.
        var ill = Effects.MakeConditionEffect("HIT", monster.Object, monster, default, Quaternion.Identity, 99, 0, 1)!;
        var strong = Effects.MakeEffect("HIT", monster.Object, monster, default, Quaternion.Identity, 99, 0, 1)!;
        // The stun is gone but the poison remains, and that is enough to keep the condition
        // effect. It ends once no condition is left, while the plain effect lasts until its owner
        // dies.
        monster.m_condition_manager.SetCondition(new() { poison_restTime = 9 });
        Step(2);
        Assert.True(ill.Exists());
        monster.m_condition_manager.SetCondition(default);
        Step(2);
        Assert.Equal((false, true), (ill.Exists(), strong.Exists()));
        monster.Kill();
        Step(2);
        Assert.False(strong.Exists());
    }

    [Fact]
    public void MissingSystemEffectIsReportedOnEveryLoad()
    {
        // The second round shows that a failed load is tried and reported again, not silently
        // remembered.
        for (var i = 0; i < 2; i++)
        {
            var failed = "";
            Run(EffectManager.LoadSystemEffectStart(path => failed = path, null));
            Assert.Equal("sys/lost", failed);
        }
        Assert.True(Effects.GetSystemEffectObjectByID("RING")!.Active);
        Assert.Null(Effects.GetSystemEffectObjectByID("LOST"));
        Assert.Null(Effects.GetSystemEffectObjectByID("HIT"));
        Assert.False(EffectManager.StartUIEffect("HIT", 1));
        Assert.True(EffectManager.StartUIEffect("RING", 1));
    }

    [Fact]
    public void LeastRecentlyUsedEffectsAreRemovedFromCache()
    {
        var cache = new EffectTemplateCache();
        foreach (var name in (string[])["a", "b", "c"])
            cache.Add(name, null, isResident: false);
        cache.Add("stays", null, isResident: true);
        // Looking up "a" makes it more recent than "b", so trimming to two removes "b". The
        // resident entry does not count towards the limit and also survives the clearing of the
        // transient ones.
        cache.Find("a");
        cache.Trim(2);
        Assert.Equal([true, false, true, true], new[] { "a", "b", "c", "stays" }.Select(name => cache.Find(name) != null));
        cache.ClearTransient();
        Assert.Equal(1, cache.Count);
    }
}
