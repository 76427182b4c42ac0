using static ServerApiResult;

/// <summary>Players can recommend the game to others, on a web page that the operators choose.</summary>
public sealed class SharingTests : FieldTest
{
    readonly TestMachine _machine = new();

    public SharingTests() => Device.Main = _machine;

    public override void Dispose()
    {
        base.Dispose();
        Device.Main = new();
        MorvikSetting.Instance = new();
    }

    static void Write(string text)
    {
        Settle();
        Part<InputField>(Scenes.FindComponent<ChatInputDialog>()!, "inputField").Text = text;
        Answer<ChatInputDialog>("yesButton");
    }

    [Fact]
    public void SharingGameIsRewardedOncePerDay()
    {
        server.Answer<TweetBuffWordingRequestPacket>(_ => new TweetBuffWordingResponsePacket { wording = "#kites" })
            .Answer<TweetBuffUseRequestPacket>(_ => new TweetBuffUseResponsePacket { result = GAMEAPIRESULT_OK });
        GameSystem.inst.chatDatas.SetRemarkType(ChatType.TWITTER);
        var window = new RemarkWindow();
        Assert.Null(window.StartWindow());

        MorvikSetting.Instance = new() { ForWindows = new() { ShareUrl = "https://example.org/post" } };
        window.StartWindow();
        Answer<OkDialog>("button");
        Write("Two & two");
        window.StartWindow();
        Answer<OkDialog>("button");
        Write("again");
        Assert.Equal(["https://example.org/post?text=Two%20%26%20two%20%23kites", "https://example.org/post?text=again%20%23kites"], _machine.Opened);
        Assert.Single(server.Received.OfType<TweetBuffUseRequestPacket>());
        Assert.Equal(new string('a', 119) + " " + new string('b', 20), RemarkWindow.GetPost(new string('a', 200), new string('b', 20)));
    }
}
