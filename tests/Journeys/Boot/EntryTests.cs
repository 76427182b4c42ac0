/*
 * Feeds the client prepared answers to its requests to log in or enter a map, and checks where it
 * ends up and what it tells the player. A handler on the server's requests gives these answers one
 * after the other, and then steps aside so that the server answers by itself. Check wraps this in
 * a whole login and logout, so that its cases do not affect each other.
 */
using static StringTable;

/// <summary>Tests how the client reacts to each answer that the server can give when a character enters a map.</summary>
public sealed class EntryTests : FieldJourney
{
    const int NoPlace = 1, Full = 3, OtherProcess = 6, Busy = 10, NotAllowed = 52, Unknown = 99;

    [Fact]
    public void MapEntryIsRetriedOrRefusedAccordingToServerResponse()
    {
        // The client bears three temporary refusals and gives up at the fourth, with a message
        // that fits the last one. It bears OtherProcess five times and gives up at the sixth. An
        // unknown answer or a full channel ends the entry at once, while NotAllowed still leads
        // into the field, with a notice.
        Check([NoPlace, NoPlace, NoPlace], isIn: true);
        Check([NoPlace, NoPlace, NoPlace, NoPlace], isIn: false, SystemUI6);
        Check([NoPlace, Busy, NoPlace, Busy], isIn: false, SystemUI7);
        Check([.. Enumerable.Repeat(OtherProcess, 5)], isIn: true);
        Check([.. Enumerable.Repeat(OtherProcess, 6)], isIn: false, SystemUI7);
        Check([Unknown], isIn: false, SystemUI7);
        Check([NotAllowed], isIn: true, GetStringTable(TableData.SystemUI49));
        Check([Full], isIn: false, GetStringTable(TableData.ChannelSelectUI9));
    }

    [Fact]
    public void ReconnectionSwitchesChannelWhenPreviousOneIsFull()
    {
        EnterField();
        var asked = new List<int>();
        Script([Full, Full, Full], asked);
        Net.ReloginStart();
        Until(() => Messages.Count > 0 && !Net.isLoginWorking, "the end of the login");
        // The relogin asks twice for channel 1 and then for 0. Only scripted attempts are
        // recorded, so a fourth one would not appear here.
        Assert.Equal([1, 1, 0], asked);
        Assert.Equal([GetStringTable(TableData.SystemUI49)], Messages);
    }

    [Fact]
    public void SecondLoginLogsOutFirstGameWithExplanation()
    {
        EnterField();
        var second = new Guest(Server, OnServer!, (condition, what) => Until(condition, what));
        Until(() => IsOut, "the choice of characters");
        // Leaves time for further messages, as exactly one is expected.
        Pass(5);
        Assert.Equal([LoggedInElsewhere], Messages);
        Assert.Equal(second.No, OnServer?.Character.No);
        second.Leave();
    }

    [Fact]
    public void AuthenticationRetriesTemporaryErrorsAndReportsResult()
    {
        const int success = 16, outdated = 1, closed = 3, badTiming = 4, oldToken = 5, wrongCountry = 6;
        (int[] answers, int code)[] cases =
        [
            ([badTiming, badTiming, badTiming], success), ([badTiming, badTiming, badTiming, badTiming], NetManager.AuthFailed),
            ([oldToken, badTiming], success), ([wrongCountry], NetManager.AuthFailed), ([closed], closed), ([outdated], outdated),
        ];
        foreach (var (answers, expected) in cases)
        {
            var asked = 0;
            var code = 0;
            Server.Requests.Swallows = (session, request) =>
            {
                // Once the list is used up, the server answers. Three times badTiming therefore
                // ends in success at the fourth request, while a fourth badTiming makes the client
                // give up.
                if (request is not AuthRequest || asked == answers.Length)
                    return false;
                session.Send(new AuthResponse { inResult = (byte)answers[asked++] });
                return true;
            };
            Net.StartAuth(result => code = result, null, isNoDialog: true);
            // A second login that starts during the first one has to wait for it.
            var second = 0;
            Net.StartAuth(result => second = result, null, isNoDialog: true);
            Until(() => code != 0 && second != 0, "the end of the authentication");
            // The second login is expected to fail in each case, even if the first succeeds. The
            // count shows that the client used up all prepared answers.
            Assert.Equal((expected, NetManager.AuthFailed, answers.Length, expected == success), (code, second, asked, Net.isAuthLogin));
            Net.EndAuth();
        }
    }

    void Check(int[] answers, bool isIn, params string[] messages)
    {
        Messages.Clear();
        var asked = new List<int>();
        Script(answers, asked);
        LogIn();
        // All answers must be used and all messages shown before the result is compared, since
        // IsOut could still hold from before the login.
        Until(() => asked.Count == answers.Length && Messages.Count == messages.Length && (IsPlaying || IsOut), "an end");
        Assert.Equal((isIn, string.Join('|', messages)), (IsPlaying, string.Join('|', Messages)));
        LogOut();
    }

    // Answers the next attempts to enter a map with the given results, one after the other. The server answers all later attempts itself.
    void Script(int[] answers, List<int> asked) => Server.Requests.Swallows = (session, request) =>
    {
        // The length of asked is also the position in answers, so the list must be empty at the
        // start.
        if (request is not MobfieldInRequest entry || asked.Count == answers.Length)
            return false;
        session.Send(new MobfieldInResponseV2 { inResult = answers[asked.Count], inFieldNumber = 10001, inPort = Server.GamePort });
        asked.Add(entry.world_channel);
        return true;
    };
}
