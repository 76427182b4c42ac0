public class ChatTests : FieldTest
{
    string Said()
    {
        Step(2);
        var lines = server.Received.OfType<ChatRequestPacket>().Select(request => request.outMessage).ToArray();
        server.Received.Clear();
        return string.Join('|', lines);
    }

    static string Heard() => string.Join('|', GameSystem.inst.chatDatas.allLogDatas.Select(line => $"{line.name}: {line.message}"));

    [Fact]
    public void ChatRemovesColourCodesAndLimitsMessageRate()
    {
        CommonApi.ChatSay(ChatType.SAY, "[ff00aa]hi[-] [you]");
        CommonApi.ChatSay(ChatType.SAY, "again");
        CommonApi.ChatSay(ChatType.PARTY, "party");
        Assert.Equal("*hi* [you]|party", Said());
        GameLoop.Step(1.1);
        CommonApi.ChatSay(ChatType.SAY, "later");
        Assert.Equal("later", Said());
    }

    [Theory]
    [InlineData(0, "late")]
    [InlineData(30, "")]
    public void WorldChatMessageIsNotSentDuringCooldown(int wait, string said)
    {
        server.Answer<WorldRegionChatCoolTimeRequestPacket>(_ => new WorldRegionChatCoolTimeResponsePacket { remainigCoolTime = wait })
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket());
        CommonApi.ChatSay(ChatType.WORLD, "late");
        Step(5);
        Assert.Equal(said, Said());
    }

    [Fact]
    public void PlayerChatMessagesCannotContainMarkup()
    {
        Push(new ChatResponsePacket { inName = "Bob", inMessage = "<b>x", inChatType = ChatType.SAY, inCharacterNo = 5 },
            new ChatResponsePacket { inName = "", inMessage = "<b>news</b>", inChatType = ChatType.ANNOUNCE });
        Assert.Equal($"Bob: {Markup.Escape("<b>x")}|: <b>news</b>", Heard());
    }
}
