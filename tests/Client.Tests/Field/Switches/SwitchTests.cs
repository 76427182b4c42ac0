/// <summary>
/// Checks map switches that are triggered when the player enters an area. Use loads the table rows
/// and selects the map, and Walk moves the player and returns the commands that the client sends.
/// Entering an area only sends a request; the action starts when the test answers as the server
/// with OnSwitch. A playing action ends when the switch named in its clear_value is triggered, or
/// when the player is moved far away.
/// </summary>
public sealed class SwitchTests : FieldTest
{
    const int Field = 5;

    /// <summary>
    /// The two values are opposite corners of a box from x to x + 2, 0 to 5 in height and 0 to 2
    /// along z. Walk uses z = 1, so only x decides whether the player is inside.
    /// </summary>
    static SwitchActionElement Row(int id, float x) => new()
    {
        id = id, map_no = Field, switch_condition = SwitchActionData.SwitchCondition.kArea, switch_value1 = $"{x + 2},5,0", switch_value2 = $"{x},0,2",
        action_type = SwitchActionData.ActionType.kMessage, action_value = "Hush", clear_condition = SwitchActionData.ClearCondition.kSwitch,
    };

    void Use(params SwitchActionElement[] rows)
    {
        // The rows have to be in the table before the map is selected. Requests received up to
        // then are dropped, so that Walk returns only new ones.
        GlobalResources.instance.switchActionData.Fill(rows);
        net.channelFieldNo = Field;
        SceneManager.switchConditionManager.SetMapNo(Field);
        server.Received.Clear();
    }

    /// <summary>
    /// The result is empty if nothing was sent. The received requests are removed, so each call
    /// reports only its own step.
    /// </summary>
    string Walk(float x)
    {
        own.Transform.Position = new(x, 0, 1);
        GameLoop.Step();
        var sent = server.Received.OfType<CommandRequestPacket>().Select(request => $"{request.command} {request.all_args}");
        var said = string.Join(", ", sent);
        server.Received.Clear();
        return said;
    }

    public override void Dispose()
    {
        // The table is shared by the whole game, so its rows must not remain for later tests.
        GlobalResources.instance.switchActionData.Clear();
        base.Dispose();
    }

    [Fact]
    public void MapAreaSwitchTriggersAgainOnlyAfterItsActionEnds()
    {
        var first = Row(1, 10);
        first.loop = true;
        first.clear_value = 2;
        // The third row has an incomplete area with only two numbers and no second corner. It must
        // not trigger at x = 0.
        Use(first, Row(2, 20), new() { id = 3, map_no = Field, switch_value1 = "0,0", switch_condition = SwitchActionData.SwitchCondition.kArea });
        Assert.Equal("", Walk(0));
        Assert.Equal("switch 1", Walk(12));
        // The player is still inside the same area, so the switch is not sent again.
        Assert.Equal("", Walk(11));

        net.DoCommand("OnSwitch", ["1"]);
        Assert.True(SceneManager.switchConditionManager.IsPlayingAction(1));
        Assert.Equal("switch 2", Walk(20));
        net.DoCommand("OnSwitch", ["2"]);
        GameLoop.Step();
        Assert.False(SceneManager.switchConditionManager.IsPlayingAction(1));
        Assert.Equal("switch 1", Walk(11));

        // The map's second switch is still on, because it was switched on earlier in this test.
        net.DoCommand("OnSwitch", ["1"]);
        Walk(0);
        Assert.True(SceneManager.switchConditionManager.IsPlayingAction(1));
        // That switch 2 is on does not end the new action. Entering its area again does, even
        // without an answer from the server.
        Walk(20);
        Assert.False(SceneManager.switchConditionManager.IsPlayingAction(1));
    }

    // A switch that players pass when they walk away stops the music. If the server moves the player elsewhere, the player does not pass
    // this switch, so the music has to stop by itself.
    [Fact]
    public void TeleportingFarAwayStopsMusicStartedByMapSwitch()
    {
        var music = Row(1, 10);
        music.clear_value = 2;
        Use(music, Row(2, 20));
        Walk(12);
        net.DoCommand("OnSwitch", ["1"]);
        own.OnWarped();
        // The player was reported as moved but is still in the area of the switch, so the music
        // continues. It stops only at x = 50.
        Assert.True(SceneManager.switchConditionManager.IsPlayingAction(1));
        own.Transform.Position = new(50, 0, 1);
        own.OnWarped();
        Assert.False(SceneManager.switchConditionManager.IsPlayingAction(1));
    }

    [Fact]
    public void MapSwitchesWorkWithMutedSound()
    {
        var sound = Row(2, 20);
        sound.loop = true;
        sound.action_type = SwitchActionData.ActionType.kSE;
        var first = Row(1, 10);
        first.clear_value = 2;
        Use(first, sound);
        SceneManager.soundManager.soundConfig.isMuteSe = true;
        Walk(12);
        net.DoCommand("OnSwitch", ["1"]);
        Assert.Equal("switch 2", Walk(20));
        net.DoCommand("OnSwitch", ["2"]);
        Assert.False(SceneManager.switchConditionManager.IsPlayingAction(1));
        Walk(0);
        // The sound is muted, but its action must still come to an end. Otherwise this looping
        // switch would not be sent a second time.
        Assert.Equal("switch 2", Walk(20));
    }
}
