/*
 * Exercises small effect components separately: billboards, prefab generators, particle control,
 * texture scrolling, scale-based hiding and timelines. Most tests build a few scene objects,
 * advance the game loop and compare the visible state before and after a time limit. Billboard
 * rotation is called directly and needs no steps. The arena test feeds states and seconds to a
 * small recording subclass and compares the order of the calls it received.
 */
using Designer;
using static CustomBillBoardObject;

public class EffectComponentsTests : GameTest
{
    /// <summary>
    /// Advances time in steps of 0.01 seconds, so that components which work per frame see many
    /// short frames. Rounding keeps the count exact: 0.02 seconds gives 2 steps.
    /// </summary>
    static void Run(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 100); i++)
            GameLoop.Step(0.01);
    }

    [Fact]
    public void LookAtSyncUpBillboardFacesCameraAndSharesItsUpDirection()
    {
        // A quaternion and its negative describe the same rotation, so a dot product near 1 or
        // near -1 is accepted.
        Assert.True(Quaternion.Dot(LOOK_AT_SYNC_UP_BASE, new(0, -0.70711f, -0.70711f, 0)) is > 0.999f or < -0.999f);
        var thing = new SceneObject("board");
        var camera = new SceneObject("camera");
        camera.Transform.Position = new(0, 0, -5);
        // The roll of 30 degrees makes the camera's up direction differ from the world's,
        // otherwise a board that ignores the camera's roll would pass too.
        camera.Transform.LocalAngles = new(0, 0, 30);
        BillBoardRotation(thing, camera, BillBoardType.LookAtSyncUp);
        Assert.True(Vector3.Distance(-Vector3.UnitZ, thing.Transform.Forward) < 0.001f);
        Assert.True(Vector3.Distance(camera.Transform.Up, thing.Transform.Up) < 0.001f);
    }

    /// <summary>
    /// The camera is 5 units away at (3, 0, -4), so LookAt gives (0.6, 0, -0.8). The parallel type
    /// ignores the camera's position, and turning about the X axis alone cannot follow the sideways
    /// offset, so both give (0, 0, -1).
    /// </summary>
    [Theory]
    [InlineData(BillBoardType.ParallelSyncUp, 0, 0, -1)]
    [InlineData(BillBoardType.LookAt, 0.6f, 0, -0.8f)]
    [InlineData(BillBoardType.LookAtAxisX, 0, 0, -1)]
    public void BillboardsFaceCameraAccordingToTheirType(BillBoardType type, float x, float y, float z)
    {
        var thing = new SceneObject("board");
        var camera = new SceneObject("camera");
        camera.Transform.Position = new(3, 0, -4);
        BillBoardRotation(thing, camera, type);
        Assert.True(Vector3.Distance(new(x, y, z), thing.Transform.Forward) < 0.001f);
    }

    [Fact]
    public void PrefabGeneratorCreatesCopiesOneAfterAnother()
    {
        // The template is a root object with the same name as its copies, so both counts have to
        // leave it out. One copy after 0.5 seconds and four after 3.5 fit one copy per second,
        // starting at once.
        var template = new SceneObject("copy", isActive: false);
        new SceneObject("source").Add(new PrefabGenerator { createThis = [template] });
        Run(0.5);
        Assert.Single(Scenes.Roots(), thing => thing.Name == "copy" && thing != template);
        Run(3);
        Assert.Equal(4, Scenes.Roots().Count(thing => thing.Name == "copy" && thing != template));
    }

    [Fact]
    public void ParticleRateRampsDownAndFinishedEffectIsDestroyed()
    {
        var root = new SceneObject("effect");
        var system = new SceneObject("stream", root).Add(new ParticleSystem { Rate = 100, Duration = 3, Loops = false, Life = 0.2f });
        system.Object.Add(new rampDownParticle { rampDownTime = 2 });
        var controller = root.Add(new ParticleController { AutoDestroy = true });
        Run(0.02);
        // The ramp begins near twice the configured rate of 100 and reaches 0 after its 2 seconds.
        Assert.InRange(system.Rate.Max, 190, 200);
        Run(2.1);
        Assert.Equal(0, system.Rate.Max);
        Assert.True(controller.Exists());
        // Emission lasts 3 seconds and the last particles live 0.2 more. The effect therefore
        // still exists at 2.12 seconds and is gone at 3.32.
        Run(1.2);
        Assert.False(controller.Exists());
    }

    [Fact]
    public void TextureScrollsOnlyOnItsOwnSurface()
    {
        var material = new Material("Effect") { Name = "water" };
        // The object stays inactive until the scroll data is added, so the scroller starts with
        // complete data.
        var renderer = new SceneObject("surface", isActive: false).Add(new MeshRenderer { SharedMaterial = material });
        var scroller = renderer.Object.Add(new UVScroller());
        scroller.MaterialScrollDatas.Add(new() { m_TargetMaterial = material, m_OffsetAnimeValue = new(0.5f, 0) });
        renderer.Object.Active = true;
        GameLoop.Step(1);
        Assert.Equal(0.5f, renderer.Material!.GetPlacement().Offset.X);
        // The offset grows by 0.5 per second and wraps from 1 to 0. The shared material keeps a
        // zero offset, because only the renderer's own material is moved.
        GameLoop.Step(1);
        Assert.Equal((0, Vector2.Zero), (renderer.Material!.GetPlacement().Offset.X, material.GetPlacement().Offset));
    }

    [Fact]
    public void WeaponLightDisappearsWithHiddenWeapon()
    {
        var hand = new SceneObject("hand");
        var weapon = new SceneObject("weapon", hand);
        var light = new SceneObject("efc", weapon);
        weapon.Add<ZeroScaleAction>().AddTargetObject(light);
        // Only the parent is scaled to zero. The weapon's own scale stays unchanged, so the
        // component has to consider inherited scale.
        hand.Transform.LocalScale = Vector3.Zero;
        GameLoop.Step();
        Assert.False(light.Active);
        hand.Transform.LocalScale = Vector3.One;
        GameLoop.Step();
        Assert.True(light.Active);
    }

    /// <summary>
    /// The values fit key points that last 1 and 2 seconds, a cycle of 3. Starting at 2.5 lies in
    /// the second one, and a second later a looping line is back at index 0. Without looping, the
    /// index becomes -1 after 3 seconds.
    /// </summary>
    [Theory]
    [InlineData(true, 2.5f, 1, 1, 0)]
    [InlineData(false, 0, 0, 3.1f, -1)]
    [InlineData(true, 0, 0, 1.1f, 1)]
    public void AnimationTimelineFollowsStartTimeAndLoopSetting(bool loops, float start, int first, float wait, int then)
    {
        var line = new SceneObject("line").Add(new SimpleAnimTimeLine { isLoop = loops, startTime = start, keyPoints = [new() { time = 1 }, new() { time = 2 }] });
        GameLoop.Step(0.001);
        Assert.Equal(first, line.currentPlayIndex);
        Run(wait);
        Assert.Equal(then, line.currentPlayIndex);
    }

    [Fact]
    public void ArenaEffectsFollowBattleTimetable()
    {
        var stage = new SceneObject("stage").Add(new Stage { waitingTimetable = [new(60), new(10)], playingTimetable = [new(100), new(50)] });
        // Sends the seconds one by one, as a running countdown would.
        void Tell(PvController.PvState state, params int[] seconds) => Array.ForEach(seconds, second => stage.UpdatePvState(state, second));
        Tell(PvController.PvState.Waiting, 90, 60, 59);
        Tell(PvController.PvState.Stundby, 5);
        Tell(PvController.PvState.Playing, 180, 100, 20);
        Tell(PvController.PvState.Non, 0);
        // An entry is reported once, when the countdown reaches its start, so 59 adds nothing
        // after 60. Standby goes on with the waiting timetable. Playing at 180 comes before the
        // first playing entry, so the last waiting entry is applied with 0 seconds left.
        Assert.Equal(["none", "60 at 60", "10 at 5", "10 at 0", "100 at 100", "50 at 20", "none"], stage.Done);
    }

    sealed record Entry(int StartTimeSeconds) : IPvpTimetableEntry;

    sealed class Stage : PvpTimetableEffect<Entry>
    {
        public readonly List<string> Done = [];
        public override void ChangeDefault() => Done.Add("none");
        public override void ChangeEntry(Entry entry, int remainingTimeSeconds) => Done.Add($"{entry.StartTimeSeconds} at {remainingTimeSeconds}");
    }
}
