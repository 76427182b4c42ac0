/// <summary>
/// Checks what text commands pushed by the server do to the chat, the log and the state of
/// NetManager, and what the debug commands send back. Push wraps a word and its arguments in a
/// CommandPacket and runs one frame, after which the effect can be read. Chat lines are caught by
/// replacing the static hook NetManager.ShowChatLine, which Dispose restores together with the
/// shared string tables.
/// </summary>
public class ServerCommandTests : GameTest
{
    readonly List<string> _chat = [];
    /// <summary>
    /// Saved by the initializer, which runs before the constructor body replaces the static hook.
    /// </summary>
    readonly Action<string> _hook = NetManager.ShowChatLine;
    readonly FakeServer _server;
    readonly NetManager _net;

    public ServerCommandTests()
    {
        _server = new();
        _net = NetManager.inst;
        NetManager.ShowChatLine = _chat.Add;
        StringTable.SetStringTable(StringTable.TableData.PartyManagerUI4, "{0} left");
        StringTable.SetStringTable(StringTable.TableData.PartyManagerUI3, "You are out");
        StringTable.SystemUI45 = "Level {0}";
    }

    public override void Dispose()
    {
        NetManager.ShowChatLine = _hook;
        StringTable.WordingDataDictionary.Clear();
        base.Dispose();
    }

    void Push(string word, params object[] args)
    {
        _server.Push(new CommandPacket(word, args));
        GameLoop.Step();
    }

    [Fact]
    public void RepeatedNotificationsReloadWindowsOnceASecond()
    {
        var reloads = 0;
        NetManager.onNotified.Add(_ => reloads++);
        // 150 notifications in successive frames cause three reloads instead of 150. One that
        // arrives during the pause is not lost: the quiet frames below bring exactly one more
        // reload and then no others.
        for (var frame = 0; frame < 150; frame++)
            Push("syschatlog", "notify_party_leave", "Ann");
        Assert.Equal(3, reloads);
        for (var frame = 0; frame < 150; frame++)
            GameLoop.Step();
        Assert.Equal(4, reloads);
    }

    /// <summary>
    /// The arguments are one string here, split at blanks by the receiver. The area variant takes
    /// the name from its second argument. A word joiner after "&lt;" keeps a player name from
    /// acting as a markup tag. A missing name suppresses the line, while an unknown notification is
    /// shown with its own word.
    /// </summary>
    [Theory]
    [InlineData("notify_party_leave Ann", "Ann left")]
    [InlineData("notify_party_leave <b>Ann", "<\u2060b>Ann left")]
    [InlineData("notify_area_party_sece 7 Ann", "Ann left")]
    [InlineData("notify_party_expel", "You are out")]
    [InlineData("notify_guild_levelup 5", "Level 5")]
    [InlineData("notify_party_leave", null)]
    [InlineData("test_unheard_of", "UnknownSystemNotifyChat:test_unheard_of")]
    public void ServerNotificationsAppearInChat(string arguments, string? line)
    {
        Push("syschatlog", arguments);
        Assert.Equal(line is null ? [] : [line], _chat);
    }

    [Fact]
    public void ServerCommandsChangeConnectionState()
    {
        Push("setMapSpcFoSeCo", 1);
        Push("SetRecentChatLog", 5_000_000_000);
        Push("GuildRoomOpenCheck", "x");
        Assert.Equal((true, 5_000_000_000, false), (_net.mapSpcState.force_send_self_collision, _net.lastChatHistoryNo, _net.isGuildRoomOpen));
        // An unreadable argument leaves the state as it was: the flag set above stays true. The 0
        // that follows the 2 does not close the guild room again.
        Push("setMapSpcFoSeCo", "x");
        Push("GuildRoomOpenCheck", 2);
        Push("GuildRoomOpenCheck", 0);
        Assert.Equal((true, true), (_net.mapSpcState.force_send_self_collision, _net.isGuildRoomOpen));
    }

    [Fact]
    public void UnknownServerCommandIsLoggedOnce()
    {
        var lines = new List<string>();
        // Kept in a variable so that the same delegate can be removed from the static event before
        // the assertion may throw.
        Action<LogLine> collect = line => lines.Add(line.Text);
        Log.Written += collect;
        Push("test_unknown_word");
        Push("test_unknown_word");
        Log.Written -= collect;
        Assert.Contains("test_unknown_word", Assert.Single(lines));
    }

    [Fact]
    public void DebugScriptsIncludeOwnPlayerPosition()
    {
        GameCommandApi.RequestDebugEvalSkillCommand("forceeffect 5");
        // Nothing is sent before the player object and the seat number exist. Afterwards the
        // script is preceded by the seat and the position, as in "7 1 2.5 3", while the multicast
        // command carries its arguments alone.
        Assert.Empty(_server.Received);
        new SceneObject("MyPlayer").Transform.Position = new(1, 2.5f, 3);
        _net.m_seatNo = 7;
        GameCommandApi.RequestDebugEvalSkillCommand("forceeffect 5");
        GameCommandApi.RequestMulticastDebugCommand("say", 1);
        var sent = _server.Received.Cast<DebugCommandRequestPacket>().Select(request => $"{request.command}:{request.all_args}");
        Assert.Equal(["evalSkillScript:7 1 2.5 3 forceeffect 5", "multicastDebugCommand:say 1"], sent);
    }

    /// <summary>
    /// Only the part after the last slash is encoded. A character gives its lowest hex digit first
    /// and then the rest: "a" is 0x61 and becomes 16, and 0x123 becomes 312. A dash separates
    /// groups of two characters, with none at the end.
    /// </summary>
    [Theory]
    [InlineData("some/where/abc", "1626-36")]
    [InlineData("ab", "1626")]
    [InlineData("\u0123", "312")]
    [InlineData("", "")]
    public void ResourceNamesAreEncodedForServer(string path, string encoded) =>
        Assert.Equal(encoded, NetManager.EncodeResourceName(path));
}
