/*
 * Checks how input from auto-play and from the player work together. The constructor puts a Pilot,
 * a scripted auto-play controller, in the place of the player's own one; the tests set its
 * direction, skill and use of portals, let time pass with Play and look at the character or at the
 * requests sent.
 */
using Morvik.AutoGuide;

/// <summary>Auto-play steers the character as long as the player does not.</summary>
public sealed class AutoPlayInputTests : PlayerTest
{
    readonly Pilot _pilot;

    public AutoPlayInputTests()
    {
        _pilot = own.Object.Add<Pilot>();
        // Setting the property by reflection also works when its setter is not public.
        typeof(PlayerController).GetProperty(nameof(own.autoGuideController))!.SetValue(own, _pilot);
    }

    sealed class Pilot : AutoGuidePlayerController
    {
        public Vector3 way;
        public SkillInstance? skill;
        public bool usesPortals;
        public int pauses;

        public override bool IsRunning => true;

        /// <summary>
        /// A zero direction means that auto-play gives no input, although it is still running.
        /// </summary>
        public override bool HasSimulateInput => way != Vector3.Zero;
        public override bool usePortal => usesPortals;
        public override Vector3 SimulateInputDirection => way;
        public override SkillInstance? SimulateInputSkill => skill;
        /// <summary>
        /// Only counts the calls, so the pilot keeps steering and the test can tell how often the
        /// player's input asked for a pause.
        /// </summary>
        public override void PauseAndRestart(float duration) => pauses++;
    }

    static SkillInstance Skill(SkillItemElement.SkillTrigger trigger) => new(new SkillItemElement { trigger = trigger });

    [Fact]
    public void AutoPlayMovesCharacterUntilPlayerTakesControl()
    {
        _pilot.way = Vector3.UnitX;
        Play(0.5);
        Assert.InRange(own.Transform.Position.X, 2, 3);
        _pilot.skill = Skill(SkillItemElement.SkillTrigger.JUMP);
        Play(Frame);
        Assert.True(own.isJumping);
        // The skill is offered for a single frame; if it stayed set, the character could start it
        // again during the following seconds.
        _pilot.skill = null;
        Play(1.5);
        _pilot.skill = Skill(SkillItemElement.SkillTrigger.STEP);
        Play(Frame);
        Assert.True(own.isStepping);
        _pilot.skill = null;
        Play(1);

        // The camera has turned in the direction in which auto-play leads the character.
        Assert.InRange(Camera.Main!.Transform.WorldAngles.Y, 10, 90);
        // With the camera turned back, the W key means the positive Z direction, which the next
        // checks rely on.
        own.playerCamera.Reposition(Quaternion.Identity);
        var place = own.Transform.Position;
        Hold(KeyCode.W, 0.5);
        Assert.InRange(own.Transform.Position.Z - place.Z, 2, 3);
        Assert.Equal(place.X, own.Transform.Position.X, 0.1f);
        Assert.Equal(25, _pilot.pauses);
    }

    // Each row holds whether auto-play wants to use the portal, and how often the character goes through it.
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AutoPlayUsesOnlyIntendedPortals(bool isMeant, int touches)
    {
        // At the speed measured above, at least 4 units per second, the character passes the
        // portal at X = 2 within the second of play.
        SceneManager.portalManager.AddNewPortal(1, 10101, 0, new(2, 0, 0));
        _pilot.way = Vector3.UnitX;
        _pilot.usesPortals = isMeant;
        Play(1);
        Assert.Equal(touches, Heard<PortalTouchRequestPacket>().Length);
        Assert.True(_pilot.IsRunning);
    }
}
