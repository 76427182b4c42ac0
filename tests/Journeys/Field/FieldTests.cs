/// <summary>
/// Covers the basic way of a player: entering, walking through a portal and logging out, and in a
/// second test losing the connection and coming back. Positions are compared between client and
/// server throughout, with limits that depend on whether the character has just moved.
/// </summary>
public sealed class FieldTests : FieldJourney
{
    const int Town = 10001, Meadow = 10101;

    [Fact]
    public void PlayerCanWalkToNextMapAndLogOut()
    {
        EnterField();
        Assert.Equal((Town, "Low Loom", "Wren"), (Net.channelFieldNo, SceneManager.inst.currentField!.field_jname, Own.playerName));

        Assert.Equal("010_BGM_TOWN", SoundManager.instance.bgmAudioSource.Clip?.Name);
        Assert.Contains(Scenes.FindComponents<SurroundSound>(), sound => sound.Get<AudioSource>()!.IsPlaying);

        var start = Own.Transform.Position;
        Press(KeyCode.S, 1);
        Assert.InRange(Vector3.Distance(start, Own.Transform.Position), 4, 6);
        // The server may be up to 3 behind just after walking; after the change of map only 1 is
        // allowed.
        Assert.InRange(Vector3.Distance(OnServer!.Position, Own.Transform.Position), 0, 3);

        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the other field");
        Assert.Equal(Meadow, OnServer.Field.No);
        Assert.InRange(Vector3.Distance(OnServer.Position, Own.Transform.Position), 0, 1);
        Until(() => SceneManager.mobManager.spownMonsterList.Any(monster => monster.avatarObject.Exists()), "monsters with their models");

        LogOut();
        Assert.Equal("SceneCharaSelect", Scenes.Active.Name);
        Assert.Null(OnServer);
        Assert.Empty(Messages);
    }

    [Fact]
    public void ReconnectedPlayerReturnsToSamePosition()
    {
        EnterField();
        Press(KeyCode.S, 2);
        // The server can only bring the character back to a place it knows, so it must have the
        // final position before the line is cut.
        Until(() => Vector3.Distance(OnServer!.Position, Own.Transform.Position) < 0.01f, "the server's knowledge of the place");
        var place = Own.Transform.Position;

        OnServer!.Session.End();
        // IsPlaying may still be true from before the loss; the message shows that the client has
        // noticed it.
        Until(() => Messages.Count > 0 && IsPlaying, "the field again");
        Assert.Equal([StringTable.SystemUI8], Messages);
        Assert.InRange(Vector3.Distance(place, Own.Transform.Position), 0, 0.2f);
        Assert.True(Camera.Main.Exists() && UIManager.MainUIVisible);
    }
}
