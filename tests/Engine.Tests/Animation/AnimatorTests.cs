namespace Engine.Tests.Animation;

public class AnimatorTests : EngineTest
{
    /// <summary>Creates an animation that lifts a bone evenly to a given height.</summary>
    static MotionClip Rise(string name, float height, float length = 1, WrapMode wrap = WrapMode.Once, string bone = "Hips") =>
        new(name, length, wrap, new MotionTrack(bone) { Moves = [Vector3.Zero, new(0, height, 0)] });

    static Animator Make(params MotionClip[] clips)
    {
        var skeleton = new Skeleton(new("master", -1, default), new("Hips", 0, new(0, 0.5f, 0)), new("Head", 1, new(0, 1, 0)));
        var root = new Model("model") { Skeleton = skeleton }.Create(new("Character"));
        var animator = root.Add(new Animator { PlaysAutomatically = false });
        foreach (var clip in clips)
            animator.Add(clip);
        return animator;
    }

    static float Height(Animator animator, string bone = "Hips") => animator.Object.FindDeep(bone)!.Transform.Position.Y;

    static void Run(double seconds)
    {
        for (var i = 0; i < (int)Math.Round(seconds * 20); i++)
            GameLoop.Step(0.05);
    }

    [Theory]
    [InlineData(WrapMode.Once, 2.25f, 1, false)]
    [InlineData(WrapMode.Clamp, 2.25f, 1, true)]
    [InlineData(WrapMode.Loop, 2.25f, 0.25f, true)]
    [InlineData(WrapMode.PingPong, 1.25f, 0.75f, true)]
    [InlineData(WrapMode.PingPong, 2.25f, 0.25f, true)]
    public void AnimationEndsAccordingToWrapMode(WrapMode wrap, float seconds, float moved, bool isPlaying)
    {
        var animator = Make(Rise("rise", 1));
        animator["rise"]!.Wrap = wrap;
        animator.Play("rise");
        Run(seconds);
        Assert.Equal(0.5f + moved, Height(animator), 0.001f);
        Assert.Equal(isPlaying, animator.IsPlaying);
    }

    [Fact]
    public void PlayContinuesCurrentAnimationAndStopRewinds()
    {
        var animator = Make(Rise("rise", 1), Rise("other", 2));
        animator.Play("rise");
        Run(0.5);
        animator.Play("rise");
        animator.Play("missing");
        animator.Queue("missing");
        Assert.Equal(0.5f, animator["rise"]!.NormalizedTime, 0.001f);
        animator.Stop();
        animator.Play("rise");
        Assert.Equal(0, animator["rise"]!.Time);
        animator.Play("other");
        Assert.False(animator.IsPlayingClip("rise"));
    }

    [Fact]
    public void RepeatedAnimationKeepsItsSpeedForDays()
    {
        var animator = Make(Rise("rise", 1, wrap: WrapMode.Loop));
        animator.Play("rise");
        GameLoop.Step(TimeSpan.FromDays(10).TotalSeconds);
        for (var frame = 0; frame < 15; frame++)
            GameLoop.Step();
        Assert.Equal(0.75f, Height(animator), 0.001f);
    }

    [Fact]
    public void AnimationFadesIntoNextOne()
    {
        var animator = Make(Rise("low", 0, wrap: WrapMode.Loop), new("high", 1, WrapMode.Loop, new MotionTrack("Hips") { Moves = [Vector3.UnitY] }));
        animator.Play("low");
        Run(0.2);
        animator.CrossFade("high", 0.4f);
        Run(0.2);
        Assert.Equal(1, Height(animator), 0.001f);
        Run(0.2);
        Assert.Equal(1.5f, Height(animator), 0.001f);
        Assert.False(animator.IsPlayingClip("low"));
    }

    [Fact]
    public void QueuedAnimationWaitsForEndOfCurrentOne()
    {
        var animator = Make(Rise("dead", 1), Rise("down", 0, wrap: WrapMode.Clamp));
        animator.CrossFade("dead");
        animator.Queue("down", 0.2f);
        Assert.Equal(["dead", "down"], animator.States.Select(s => s.Name));
        Run(0.7);
        Assert.False(animator.IsPlayingClip("down"));
        Run(0.4);
        Assert.True(animator.IsPlayingClip("down"));
        Run(0.2);
        Assert.Equal(0.5f, Height(animator), 0.001f);
    }

    [Fact]
    public void AnimationPausesAtZeroSpeedOrWhenDisabled()
    {
        var animator = Make(Rise("rise", 1));
        animator.Play("rise");
        Run(0.25);
        foreach (var state in animator.States)
            state.Speed = 0;
        Run(1);
        Assert.Equal(0.75f, Height(animator), 0.001f);
        animator["rise"]!.Speed = 2;
        animator.Enabled = false;
        Run(1);
        Assert.Equal(0.75f, Height(animator), 0.001f);
        animator.Enabled = true;
        Run(0.25);
        Assert.Equal(1.25f, Height(animator), 0.001f);
    }

    [Fact]
    public void RootBoneMotionIsReportedWithoutMovingBody()
    {
        var animator = Make(Rise("leap", 4, bone: "master"));
        animator.Play("leap");
        Run(0.5);
        Assert.Equal(2, animator.Object.Find("master")!.Transform.LocalPosition.Y, 0.001f);
        Assert.Equal(0.5f, Height(animator));
        Assert.Equal(1, Height(animator, "Head"));
    }

    [Fact]
    public void BonesWithoutAnimationTrackReturnToRestPose()
    {
        var animator = Make(Rise("nod", 1, bone: "Head"), Rise("rise", 1));
        animator.Play("nod");
        Run(1);
        Assert.Equal(2, Height(animator, "Head"), 0.001f);
        animator.Play("rise");
        Run(0.05);
        Assert.Equal(1.05f, Height(animator, "Head"), 0.001f);
    }

    [Fact]
    public void SampleAppliesPoseAtOnceAndCopiedAnimatorPlaysSeparately()
    {
        var animator = Make(Rise("rise", 1, wrap: WrapMode.Loop));
        var copy = animator.Object.Clone().Get<Animator>()!;
        animator.Play("rise");
        animator["rise"]!.NormalizedTime = 0.5f;
        animator.Sample();
        Assert.Equal(1, Height(animator), 0.001f);
        Assert.Equal((0.5f, false), (Height(copy), copy.IsPlaying));
        copy.Play("rise");
        Run(0.25);
        Assert.Equal(0.75f, Height(copy), 0.001f);
    }

    [Fact]
    public void CopyMadeDuringAnimationKeepsRestPose()
    {
        var animator = Make(Rise("rise", 1, wrap: WrapMode.Clamp));
        animator.Play("rise");
        Run(1);
        var copy = animator.Object.Clone().Get<Animator>()!;
        copy.Play("rise");
        Run(0.5);
        Assert.Equal((1.5f, 1), (Height(animator), Height(copy)));
    }
}
