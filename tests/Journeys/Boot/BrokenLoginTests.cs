/// <summary>Players can enter the game even if the server fails once at any step of the login.</summary>
public sealed class BrokenLoginTests : FieldJourney
{
    /// <summary>
    /// The requests that are broken one at a time, each in a login of its own. For a request that
    /// the client does not send, the wait below would time out, as its failure would never happen.
    /// </summary>
    static readonly Type[] Steps =
    [
        typeof(AuthRequest), typeof(GetProcessMappingRequest), typeof(CharaChangeRequest), typeof(MobfieldInRequest),
        typeof(ChrInfoRequestPacket), typeof(ChrStatRequestPacket), typeof(PvpRoomDetailRequest), typeof(QuestAcceptListRequest), typeof(QuestClearListRequest),
        typeof(AchieveClearListRequest), typeof(FortInfoListRequest), typeof(ChatGroupJoinedListRequest), typeof(CharSpecialBonusInfoRequest),
    ];

    [Theory]
    [InlineData(Failure.Cut)]
    [InlineData(Failure.Silence)]
    [InlineData(Failure.Error)]
    public void PlayerCanLogInAfterFailureOfAnyLoginStep(Failure failure)
    {
        foreach (var step in Steps)
        {
            Messages.Clear();
            var isBroken = Break(step, failure);
            LogIn();
            // Waits for the failure as well as for an outcome, because IsOut could still hold from
            // before the login.
            Until(() => isBroken() && (IsPlaying || IsOut), $"{step}, or to a way on after it");
            // The client may recover by itself or give up. If it gives up, it must have shown a
            // message, and the next attempt must succeed, which Break allows because it fails only
            // one request.
            if (!IsPlaying)
            {
                Assert.True(Messages.Count > 0, $"{step} ends the login without a word.");
                EnterField();
            }
            LogOut();
        }
    }

    [Theory]
    [InlineData(typeof(GetProcessMappingRequest), Failure.Silence)]
    [InlineData(typeof(PvpRoomDetailRequest), Failure.Cut)]
    public void ConnectionLostDuringLoginStillLoadsSelectedCharacter(Type step, Failure failure)
    {
        var chosen = Chosen;
        // Torvan plays first, so that the client holds values of another character which a broken
        // login could leave in place.
        Chosen = Make("Torvan");
        EnterField();
        LogOut();
        Chosen = chosen;
        Break(step, failure);
        EnterField();
        // The client stores the character's ID in two variables. The second one decides whose settings are loaded.
        Assert.Equal((chosen.PlayerNo, chosen.PlayerNo), (Own.playerNo, Own.playerStatus.charaNo));
    }

    [Fact]
    public void ReconnectionKeepsCharacterAfterAnotherWasUsedElsewhere()
    {
        var other = Make("Torvan");
        EnterField();
        // The account now names the other character as the last one used. The relogin must still
        // bring back the one chosen here.
        OnServer!.Session.Account!.LastCharacter = other.PlayerNo;
        OnServer.Session.End();
        Until(() => !IsPlaying, "the lost line");
        Until(() => IsPlaying, "the field");
        Assert.Equal((Chosen.PlayerNo, Chosen.PlayerNo), (Own.playerNo, Server.World.Players.Single().Character.No));
    }

    [Fact]
    public void RepeatedlyLostConnectionReturnsToCharacterSelection()
    {
        EnterField();
        // Each loss follows a completed return to the field. After the fourth, the client must
        // stop reconnecting and offer the choice of characters.
        for (var losses = 0; losses < 4; losses++)
        {
            Until(() => IsPlaying, "the field again");
            OnServer!.Session.End();
            Until(() => !IsPlaying, "a lost line");
        }
        Until(() => IsOut, "the choice of characters", seconds: 30);
        EnterField();
    }

    [Fact]
    public void ClientErrorDuringLoginReturnsToTitleScreen()
    {
        EnterField();
        Net.StartTask(Net.TellOfFailure(Net.StartTask(Fault())));
        Until(() => Messages.Contains(StringTable.SystemUI3), "a word about it", seconds: 10);
        Until(() => IsOut && Scenes.Active.Name == "SceneTitle", "the title");
        EnterField();

        static System.Collections.IEnumerator Fault()
        {
            // Lets the coroutine start normally, so that the error comes in a later step.
            yield return null;
            throw new InvalidOperationException("A step of the login fails.");
        }
    }

    [Theory]
    [InlineData(7, "127.0.0.1")]
    [InlineData(0, "127.0.0.q")]
    public void DamagedServerListDoesNotPreventLogin(int wrongBit, string host)
    {
        // XOR damages the group number: with wrongBit 7, group 1 would become 6, while 0 leaves it
        // as it is and only the host is malformed. Every mapping request gets such an answer, in
        // the second login too.
        Server.Requests.Swallows = (session, request) =>
        {
            if (request is not GetProcessMappingRequest { server_group_no: var group })
                return false;
            session.Send(new GetProcessMappingResponse { first = new() { serverGroupNo = group ^ wrongBit, infoS = [new(group, host, Server.GamePort, true)] } });
            return true;
        };
        EnterField();
        LogOut();
        EnterField();
    }

    /// <summary>Ways in which a request can fail.</summary>
    public enum Failure
    {
        /// <summary>The server closes the connection instead of answering.</summary>
        Cut,

        /// <summary>The server does not answer the request.</summary>
        Silence,

        /// <summary>The server answers with an error.</summary>
        Error,
    }

    /// <summary>
    /// Makes the server fail the next request of the given type, and returns a function that tells
    /// whether this has happened. Later requests are answered normally. The handler replaces the
    /// one set before, so only one step can be broken at a time.
    /// </summary>
    Func<bool> Break(Type step, Failure failure)
    {
        var isOver = false;
        Server.Requests.Swallows = (session, request) =>
        {
            if (isOver || request.GetType() != step)
                return false;
            isOver = true;
            if (failure == Failure.Cut)
                session.End();
            else if (failure == Failure.Error)
                session.Send(new ErrorResponsePacket { requestPacketType = request.packetType });
            // For Silence nothing has been sent: returning true is enough to keep the server from
            // answering.
            return true;
        };
        return () => isOver;
    }
}
