/*
 * Plays for five minutes of game time with random clicks and keys while Break disturbs the
 * server's handling of requests. After every 30 actions, GoOn suspends the disturbance and must
 * get the player back into a playable state in time. All random choices come from one seeded
 * generator, so an additional draw anywhere changes the rest of the run.
 */
using GELM;

/// <summary>
/// The player can always continue after random clicks, even if responses are lost, damaged or refused and connections break.
/// </summary>
public sealed class RandomPlayTests : FieldJourney
{
    const int Minutes = 5;

    /// <summary>Seconds within which the player must be able to continue.</summary>
    const double Patience = 100;

    static readonly KeyCode[] Ways = [KeyCode.W, KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.Space, KeyCode.Escape];

    readonly Random _chance = new(3);
    readonly List<string> _done = [];
    double _nextBreak;

    [Fact]
    public void PlayerCanContinueAfterRandomNetworkErrors()
    {
        EnterField();
        // Set only after entering the field, so the first login is undisturbed.
        Server.Requests.Swallows = Break;
        for (var end = Clock.Now + Minutes * 60; Clock.Now < end;)
        {
            for (var n = 0; n < 30; n++)
                Act();
            GoOn();
        }
        Assert.Empty(Logged.Where(line => line.Level == LogLevel.Error).Select(line => line.Text.Split('\n')[0]).Distinct());
    }

    bool Break(LocalServer.Session session, RequestPacket request)
    {
        // Pings and movements pass without using up the break that is due.
        if (Clock.Now < _nextBreak || request is PingRequestPacket or MoveDetailRequestPacket)
            return false;
        // The upper bound is exclusive, so the next break is due in 1 to 7 seconds.
        _nextBreak = Clock.Now + _chance.Next(1, 8);
        var how = _chance.Next(3);
        _done.Add($"{Clock.Now:0} {(how == 0 ? "the line breaks at" : how == 1 ? "nobody answers" : "refused:")} {request.packetType}");
        if (how == 0)
            session.End();
        else if (how == 2)
            session.Send(new ErrorResponsePacket { requestPacketType = request.packetType });
        // True keeps the request from being handled. If how is 1, nothing else happens and the
        // client waits in vain.
        return true;
    }

    void Act()
    {
        var buttons = Scenes.FindComponents<Button>().FindAll(button => button is { Interactable: true } && UIUtil.IsVisible(button));
        // About every fourth action is a key, and so is each one while no button can be clicked.
        if (_chance.Next(4) == 0 || buttons.Count == 0)
        {
            var key = Ways[_chance.Next(Ways.Length)];
            _done.Add($"{Clock.Now:0} {key}");
            Press(key, _chance.NextDouble());
            return;
        }
        var button = buttons[_chance.Next(buttons.Count)];
        _done.Add($"{Clock.Now:0} {button.Object.Name} of {button.Object.GetAbove<UIPanel>()?.Object.Name}");
        Click(button);
        Pass(_chance.NextDouble() * 2);
    }

    /// <summary>Closes open windows, and logs in again after a logout.</summary>
    void GoOn()
    {
        var end = Clock.Now + Patience;
        // No request is disturbed during recovery. Zero at the end makes the next break due at
        // once.
        _nextBreak = double.PositiveInfinity;
        while (!IsPlaying || ConnectingDialogControl.inst.exist || !UIManager.MainUIVisible)
        {
            Assert.True(Clock.Now < end, $"The player is stuck in {Scenes.Active.Name}.\n{string.Join('\n', _done.TakeLast(40))}");
            // After several lost connections in a row, the game logs the player out.
            if (Scenes.Active.Name is "SceneCharaSelect" or "SceneTitle" && !Net.isLoginWorking)
                LogIn();
            Press(KeyCode.Escape, 0.1);
            Pass(1);
        }
        _nextBreak = 0;
    }
}
