/*
 * Bakes short motion texts for a small skeleton and checks the poses, curves and errors that
 * result. The constructor writes the model m/m, Bake adds a motion file for it and builds both
 * with a ModelsStep, and From plays a baked motion on a created body to measure where its bones
 * are. Bake must therefore run before From. Only the curve test works without files, directly on a
 * Track.
 */
using ContentTool.Models;
using ContentTool.Tests.Models;

namespace ContentTool.Tests.Motions;

/// <summary>
/// xUnit does not run tests of the same collection at the same time.
/// </summary>
[Collection("engine")]
public sealed class MotionReaderTests : IDisposable
{
    readonly ContentFolder _content = new();

    /// <summary>
    /// The arm slopes outward by 45 degrees in this skeleton, and 'hang -45' states that, so that
    /// motions can count its angles from straight down.
    /// </summary>
    public MotionReaderTests() => _content.Write("models/m/m.clay", """
        bone master - 0 0 0
        bone Hips master 0 1 0
        bone LeftArm Hips .2 1.5 0 hang -45 mirror
        bone LeftHand LeftArm .5 1.2 0 hang -45 mirror
        """);

    public void Dispose() => _content.Dispose();

    MotionClip[] Bake(string text)
    {
        _content.Write("motions/m/m.motion", "bones m/m\n" + text);
        Assert.True(_content.Build(new ModelsStep()), _content.Log);
        return _content.Model("m/m").Motions;
    }

    /// <summary>Returns the position of a bone relative to another one at a point in time, in the game's coordinates.</summary>
    Vector3 From(string bone, string other, string motion, float time)
    {
        var body = _content.Model("m/m").Create(new Material("Character"));
        var animator = body.Get<Animator>()!;
        animator.Play(motion);
        // The time is set after Play, and the bones take up the pose only in Sample.
        animator[motion]!.Time = time;
        animator.Sample();
        return body.FindDeep(bone)!.Transform.Position - body.FindDeep(other)!.Transform.Position;
    }

    [Theory]
    [InlineData("0 0 0", 0, -1, 0)]
    [InlineData("-90 0 0", 0, 0, 1)]
    [InlineData("0 0 90", -1, 0, 0)]
    public void LimbAnglesCountFromStraightDown(string turn, float x, float y, float z)
    {
        Bake($"motion a 1\n0: LeftArm {turn}");
        // Only the direction counts, so the length of the arm is divided out. The single key at 0
        // still holds at 0.5.
        var hand = Vector3.Normalize(From("LeftHand", "LeftArm", "a", 0.5f));
        Assert.Equal(0, Vector3.Distance(new(x, y, z), hand), 0.01f);
    }

    [Fact]
    public void MirroredAnimationMovesOtherSideHalfCycleLater()
    {
        Bake("motion walk 1 loop mirror\n0: LeftArm -60 0 20, Hips @ .1 0 0\n.25: LeftArm 10 0 0");
        for (var time = 0f; time < 0.5f; time += 0.13f)
        {
            var left = From("LeftHand", "LeftArm", "walk", time);
            var right = From("RightHand", "RightArm", "walk", time + 0.5f);
            // The right arm must do half a cycle later what the left arm does now, with X
            // reversed. Both are measured from shoulder to hand, so the sideways movement of the
            // hips cancels out.
            Assert.Equal(0, Vector3.Distance(left, right with { X = -right.X }), 0.01f);
        }
    }

    [Fact]
    public void AnimationCurvesPassThroughKeysWithoutOvershoot()
    {
        var track = new ContentTool.Motions.Track();
        foreach (var (time, value) in new[] { (0f, 0f), (0.2f, 10f), (0.3f, 10f), (0.9f, -5f) })
            track.Add(time, new(value));
        foreach (var isLoop in new[] { false, true })
        {
            foreach (var (time, value) in track.Keys)
                Assert.Equal(value.X, track.At(time, 1, isLoop).X, 0.001f);
            // Two equal keys of 10 follow a steep rise here, where a plain smooth curve would
            // swing above 10. The loop also covers the way from the last key back to the first.
            for (var time = 0f; time < 1; time += 0.01f)
                Assert.InRange(track.At(time, 1, isLoop).X, -5.001f, 10.001f);
        }
    }

    [Fact]
    public void AnimationCanInheritFromAnotherAnimation()
    {
        // 'b' replaces the keys of LeftArm and takes those of RightArm from 'a'. It lasts only
        // half as long, yet RightArm must still end in the same turn.
        var clips = Bake("motion a 2\n0: LeftArm 10 0 0, RightArm 0 0 0\n2: RightArm 40 0 0\nmotion b 1 like a\n0: LeftArm 20 0 0");
        Assert.Equal(["a", "b"], clips.Select(c => c.Name));
        MotionTrack Arm(int clip, string name) => clips[clip].Tracks.First(t => t.Bone == name);
        Assert.NotEqual(Arm(0, "LeftArm").Turns[0], Arm(1, "LeftArm").Turns[0]);
        Assert.Equal(Arm(0, "RightArm").Turns[^1], Arm(1, "RightArm").Turns[^1]);
    }

    [Theory]
    [InlineData("stand", "0 0 0", 0)]
    [InlineData("stand", "0 .3 0", 0.3f)]
    [InlineData("fall", "0 -1 0", 0)]
    [InlineData("fall", "0 1 0", 1.41f)]
    public void LowerFootStaysOnGroundDuringAnimation(string footing, string move, float height)
    {
        // Replaces the skeleton from the constructor, so it has to be written before Bake builds
        // the model.
        _content.Write("models/m/m.clay", """
            bone master - 0 0 0
            bone Hips master 0 1 0
            bone LeftFoot Hips .1 0 0 mirror
            """);
        // Turning the hips by 60 degrees lowers one foot and raises the other. With 'stand', the
        // lower foot ends at the height of the move. With 'fall', a move of -1 still ends on the
        // ground, while a move up leaves the foot in the air.
        Bake($"motion a 1 {footing}\n0: Hips @ {move}, Hips 0 0 60");
        var body = _content.Model("m/m").Create(new Material("Character"));
        var animator = body.Get<Animator>()!;
        animator.Play("a");
        animator.Sample();
        var feet = new[] { "LeftFoot", "RightFoot" }.Min(foot => body.FindDeep(foot)!.Transform.Position.Y);
        Assert.Equal(height, feet, 0.01f);
    }

    [Theory]
    [InlineData("0: Hips 0 0 0", "(2): error: A key needs a motion above it.")]
    [InlineData("motion a 1\n0: Hip 0 0 0", "(3): error: There is no bone 'Hip'.")]
    [InlineData("motion a 1\n1.5: Hips 0 0 0", "(3): error: 1.5 lies outside the 1 seconds of 'a'.")]
    [InlineData("motion a 1\n.5: Hips 0 0 0\n.2: Hips 0 0 0", "(4): error: The keys of 'Hips' do not follow each other in time.")]
    [InlineData("motion a 1\n0: Hips 0 0, LeftArm 0 0 0", "(3): error: The third number should be a number, not 'LeftArm'.")]
    [InlineData("motion a 1 like b", "(2): error: There is no motion 'b' above.")]
    public void AnimationErrorsReportFileAndLine(string text, string message)
    {
        _content.Write("motions/m/m.motion", "bones m/m\n" + text);
        Assert.False(_content.Build(new ModelsStep()));
        // The file name and the message are joined, so the line number must belong to the motion
        // file, not to the model.
        Assert.Contains("motions/m/m.motion" + message, _content.Log);
    }
}
