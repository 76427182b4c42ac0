namespace LocalServer;

public sealed class TalkTests : ServerTest
{
    [Theory]
    [InlineData(ChatType.SAY, 0, true)]
    [InlineData(ChatType.WHIS, 0, true)]
    [InlineData(ChatType.PARTY, 0, false)]
    public void ChatMessagesReachOnlyTheirReceivers(ChatType type, int offset, bool isHeard)
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        var listener = first.Create("Rowan");
        first.Enter(listener, channel: 1);
        second.Enter(second.Create("Linden"), channel: 1);
        first.Wait<MoveLightResponsePacket>();
        second.Send(new ChatRequestPacket(listener + offset, " ", "Hello", type));
        Assert.Equal("Linden", second.Wait<ChatResponsePacket>().inName);
        first.Ask("GetSrvTime");
        Assert.Equal(isHeard, first.Take<ChatResponsePacket>(line => line.inMessage == "Hello") != null);
    }

    [Fact]
    public void WhisperArrivesAfterMapChangeButIsRefusedForOfflinePlayer()
    {
        using var second = Peer.SignedIn(running);
        var (listener, account) = WhisperAfterRowan(second);
        using var back = Peer.SignedIn(running, account);
        back.Enter();
        Assert.Equal(("Linden", "Wait for me"), back.Wait<ChatResponsePacket>() is var line ? (line.inName, line.inMessage) : default);

        back.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        second.Send(new ChatRequestPacket(listener, " ", "Are you there?", ChatType.WHIS));
        Assert.Equal("notify_whisper_absent Rowan", second.Wait<CommandPacket>(news => news.command == "syschatlog").all_args);
        Assert.Null(second.Take<ChatResponsePacket>());
    }

    [Fact]
    public void WhisperToDisconnectedPlayerIsShownAtNextLogin()
    {
        using var second = Peer.SignedIn(running);
        var (_, account) = WhisperAfterRowan(second);
        Server.Step(61);
        using var back = Peer.SignedIn(running, account);
        back.Enter();
        Assert.Equal($"notify_friend_message {second.Entry.inCharacterNumber} Linden Wait for me", back.Wait<CommandPacket>(news => news.command == "syschatlog").all_args);
    }

    // Linden sends a private message to Rowan, who has just logged out.
    (int No, (string id, string token, string secret) Account) WhisperAfterRowan(Peer linden)
    {
        var rowan = Peer.SignedIn(running);
        var no = rowan.Create("Rowan");
        rowan.Enter(no);
        linden.Enter(linden.Create("Linden"));
        rowan.Dispose();
        running.Wait(() => Server.World.Find(no) is null ? running : null, "farewell");
        linden.Send(new ChatRequestPacket(no, " ", "Wait for me", ChatType.WHIS));
        linden.Wait<ChatResponsePacket>();
        return (no, rowan.Account);
    }

    [Fact]
    public void ChatCensorsWordsRespectsBlocksAndLimitsSpam()
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        var listener = first.Create("Rowan");
        var speaker = second.Create("Linden");
        first.Enter(listener);
        second.Enter(speaker);
        Whisper("so rude!\n<SYSTEM> hello");
        Assert.Equal("so ****!<SYSTEM> hello", first.Wait<ChatResponsePacket>().inMessage);

        first.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(speaker, true));
        Whisper("Still there?");
        Assert.Equal(2, Echoes());
        first.Ask("GetSrvTime");
        Assert.Null(first.Take<ChatResponsePacket>());

        for (var i = 0; i < 20; i++)
            Whisper("Buy my kites!");
        Assert.InRange(Echoes(), 1, 6);
        Server.Step(10);
        Whisper("Sorry.");
        Assert.Equal(1, Echoes());

        void Whisper(string text) => second.Send(new ChatRequestPacket(listener, " ", text, ChatType.WHIS));

        int Echoes()
        {
            second.Ask("GetSrvTime");
            return second.TakeAll().OfType<ChatResponsePacket>().Count();
        }
    }

    [Theory]
    [InlineData("1 0 0 0 forceeffect spark", true)]
    [InlineData("1 0 0 0 forceeffect spark kill", false)]
    [InlineData("1 0 0 0 kill 2", false)]
    public void ServerExecutesNoClientScriptsExceptVisualEffects(string script, bool isShown)
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        peer.Send(new DebugCommandRequestPacket("evalSkillScript", script));
        peer.Ask("GetSrvTime");
        Assert.Equal(isShown ? "spark 1 0 0" : null, peer.Take<CommandPacket>(command => command.command == "forceeffect")?.all_args);
    }

    [Fact]
    public void PlayerCannotFloodOthersWithVisualEffects()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        Assert.Equal(10, Show(100));
        Server.Step(3);
        Assert.Equal(3, Show(100));

        int Show(int effects)
        {
            for (var i = 0; i < effects; i++)
                peer.Send(new DebugCommandRequestPacket("evalSkillScript", "1 0 0 0 forceeffect spark"));
            peer.Ask("GetSrvTime");
            return peer.TakeAll().OfType<CommandPacket>().Count(command => command.command == "forceeffect");
        }
    }
}

public sealed class WorldTalkTests : TownTest
{
    [Fact]
    public void WorldChatHasCooldownThatItemCanSkip()
    {
        Assert.Equal((1, 0), (Say("Kites for sale!"), Say("Kites!")));
        Assert.InRange(Peer.Ask<WorldRegionChatCoolTimeResponsePacket>(new WorldRegionChatCoolTimeRequestPacket()).remainigCoolTime, 1, 30);
        Crash();
        Assert.Equal(0, Say("Kites!"));
        const int trumpet = 6039004;
        Become(Give(trumpet, 1), item => item.IsLocked = true);
        Assert.Equal(0, Say("Kites!"));
        Become(ItemOf(trumpet), item => item.IsLocked = false);
        Assert.Equal((1, 0, 0), (Say("Kites!"), Say("Kites!"), Count(trumpet, InventoryType.BAG)));
        running.Now += TimeSpan.FromSeconds(30);
        Assert.Equal(1, Say("Kites!"));
    }

    int Say(string text)
    {
        Peer.Send(new ChatRequestPacket(0, " ", text, ChatType.WORLD));
        Peer.Ask("GetSrvTime");
        return Peer.TakeAll().OfType<ChatResponsePacket>().Count();
    }
}
